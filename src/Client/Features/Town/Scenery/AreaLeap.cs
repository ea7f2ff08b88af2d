namespace Velmo;

/// <summary>Jumps out of the water now and then, in an arc, and is gone.</summary>
public sealed class AreaLeap : Component
{
    private const float AirTime = 1.3f;

    private Vector3 start;
    private float size;

    /// <summary>How far it gets, to the right.</summary>
    public float Way { get; set; } = 180;

    /// <summary>From one jump to the next.</summary>
    public float Seconds { get; set; } = 8;

    protected override void OnFirstFrame() => (start, size) = (Transform.LocalPosition, Transform.LocalScale.Y);

    protected override void OnUpdate()
    {
        double jumps = Time.Now / Seconds;
        float share = (float)(jumps % 1) * Seconds / AirTime;
        bool isUp = share < 1;
        // It comes up somewhere else each time.
        float place = 420 * MathF.Sin((float)(Math.Floor(jumps) % 97) * 2.4f);
        Transform.LocalScale = isUp ? new Vector3(size * MathF.Min(1, 6 * MathF.Min(share, 1 - share))) : Vector3.Zero;
        if (!isUp) return;
        Transform.LocalPosition = start + new Vector3(place + Way * share, Way * 1.6f * share * (1 - share), 0);
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.9f - 1.8f * share);
    }
}
