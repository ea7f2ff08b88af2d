namespace Velmo;

/// <summary>A gauge for few steps: each is a note on the string that leads to the prize, behind one, next, or to come.</summary>
public sealed class MissionPath : UIPartsGauge
{
    /// <summary>From the first step up to the prize: where it lies, and its size.</summary>
    private static readonly Vector3[] Way =
        [new(176, -456, 104), new(78, -402, 90), new(0, -350, 78), new(-68, -300, 72), new(-104, -244, 60), new(-98, -198, 52), new(-12, -165, 46)];

    private static readonly Vector2 Prize = new(30, -20);

    [Part] private readonly SceneObject steps = null!;
    [Part] private readonly Line way = null!;

    public override void Setup(int now, int max)
    {
        base.Setup(now, max);
        GameObjectUtility.DestroyInTransform(steps.Transform);
        for (int i = 0; i < max; i++) Templates.Create<MissionStep>(steps).Show(i + 1, i.CompareTo(now), At(max > 1 ? (float)i / (max - 1) : 0));
    }

    protected override void OnCreated() => way.Points = [.. Way.Select(static step => new Vector2(step.X, step.Y)), Prize];

    private static Vector3 At(float share)
    {
        float place = share * (Way.Length - 1);
        int from = Math.Min((int)place, Way.Length - 2);
        return Vector3.Lerp(Way[from], Way[from + 1], place - from);
    }
}
