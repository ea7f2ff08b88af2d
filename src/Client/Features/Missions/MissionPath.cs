namespace Velmo;

/// <summary>A gauge of steps: each is a note on the string that leads to the prize, behind one, next, or to come. Of many, those around the next are seen.</summary>
public sealed class MissionPath : UIPartsGauge
{
    /// <summary>From the first step up to the prize: where it lies, and its size.</summary>
    private static readonly Vector3[] Way =
        [new(206, -466, 100), new(102, -412, 88), new(12, -360, 76), new(-60, -304, 68), new(-88, -240, 58), new(-70, -180, 50), new(0, -142, 44)];

    private static readonly Vector2 Prize = new(30, -20);

    /// <summary>Steps behind the player that stay in sight.</summary>
    private const int Behind = 2;

    [Part] private readonly SceneObject steps = null!;
    [Part] private readonly Line way = null!;

    public override void Setup(int now, int max)
    {
        base.Setup(now, max);
        GameObjectUtility.DestroyInTransform(steps.Transform);
        int shown = Math.Min(max, Way.Length), first = Math.Clamp(now - Behind, 0, max - shown);
        for (int i = 0; i < shown; i++) Templates.Create<MissionStep>(steps).Show(first + i + 1, (first + i).CompareTo(now), At(shown > 1 ? (float)i / (shown - 1) : 0));
    }

    protected override void OnCreated() => way.Points = [.. Way.Select(static step => new Vector2(step.X, step.Y)), Prize];

    private static Vector3 At(float share)
    {
        float place = share * (Way.Length - 1);
        int from = Math.Min((int)place, Way.Length - 2);
        return Vector3.Lerp(Way[from], Way[from + 1], place - from);
    }
}
