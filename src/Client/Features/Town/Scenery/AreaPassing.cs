namespace Velmo;

/// <summary>Comes by from time to time: a tram, a train, a balloon. Half way it may wait for a while.</summary>
public sealed class AreaPassing : Component
{
    private const float FadeTime = 0.3f;

    private Vector3 start;

    /// <summary>From where it begins to where it is gone.</summary>
    public Vector2 Way { get; set; }

    /// <summary>On its way, without the wait.</summary>
    public float Seconds { get; set; } = 12;

    public float Halt { get; set; }

    /// <summary>Until it comes again.</summary>
    public float Pause { get; set; } = 10;

    /// <summary>Makes room for something that is to be looked at, and comes back after it.</summary>
    public void Show(bool isVisible)
    {
        ColorFader fader = this.GetComponent<ColorFader>() ?? SceneObject.AddComponent<ColorFader>();
        fader.IncludeChildren = true;
        fader.Rebuild();
        fader.PlayAlpha(isVisible ? 1 : 0, 0, FadeTime, null);
    }

    protected override void OnFirstFrame()
    {
        start = Transform.LocalPosition;
        // It looks to where it goes.
        if (Way.X < 0) Transform.LocalScale *= new Vector3(-1, 1, 1);
    }

    protected override void OnUpdate()
    {
        // Whoever comes into the area finds it there.
        float half = Seconds / 2, time = (float)((Time.Now + half) % (Seconds + Halt + Pause));
        float share = Halt == 0 ? time / Seconds : time < half ? Slow(time / half) / 2 : time < half + Halt ? 0.5f : 1 - Slow(1 - (time - half - Halt) / half) / 2;
        bool isMoving = Halt == 0 || time < half || time > half + Halt;
        float shake = isMoving ? 1.2f * MathF.Sin(time * 21) : 0;
        Transform.LocalPosition = start + new Vector3(Way * Math.Min(share, 1), 0) + new Vector3(0, shake, 0);
    }

    /// <summary>Fast at first, at rest in the end.</summary>
    private static float Slow(float share) => 1 - (1 - share) * (1 - share);
}
