using Velmo.Multiplay;

namespace Velmo;

/// <summary>Walks somebody over the ground: round people, and along what stands in the way.</summary>
public sealed class NavMeshAgent : Component
{
    private readonly Vector2[] others = new Vector2[VirtualLiveMultiplayConst.MAX_PLAYER];
    private Walker? walker;

    /// <summary>Where everybody walks now. Without any there is nothing to run into.</summary>
    public static Fields? Ground { get; set; }

    /// <summary>How high the ground lies at a place.</summary>
    public static Func<Vector2, float> HeightAt { get; set; } = static _ => 0;

    /// <summary>Metres a second.</summary>
    public float Speed { get; set; }

    /// <summary>Degrees a second.</summary>
    public float AngularSpeed { get; set; }

    /// <summary>How hard it brakes before the end of its way.</summary>
    public float Acceleration { get; set; }

    public float Radius { get; set; }

    /// <summary>Setting it begins to walk. What cannot be reached becomes the nearest place that can.</summary>
    public Vector3 Destination
    {
        get => Lift(walker?.Goal ?? Flat(Transform.Position));
        set
        {
            if (FindWalker() is not { } found || !float.IsFinite(value.X + value.Z)) return;
            if (Vector2.Distance(found.Goal, Flat(value)) > 0.01f || !found.IsWalking) found.GoTo(Flat(value));
        }
    }

    /// <summary>The next corner of its way.</summary>
    public Vector3 SteeringTarget => Lift(walker?.Corner ?? Flat(Transform.Position));

    public bool IsWalking => walker is { IsWalking: true };

    /// <summary>A step on its way.</summary>
    public void Walk(float seconds)
    {
        if (FindWalker() is not { IsWalking: true } found) return;
        float left = Vector2.Distance(found.Place, found.Goal), braking = MathF.Sqrt(2 * Acceleration * left) + 0.2f;
        found.Walk(seconds, MathF.Min(Speed, braking), FindOthers());
        Transform.Position = Lift(found.Place);
    }

    public void Stand() => walker?.Stand();

    /// <summary>Moves by so much, or as far as that leads along what stands there.</summary>
    public void Move(Vector3 step)
    {
        if (FindWalker() is not { } found)
        {
            Transform.Position += step;
            return;
        }

        found.Stand();
        found.Push(Flat(step), FindOthers());
        Transform.Position = Lift(found.Place);
    }

    protected override void OnDisabled() => Stand();

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Z);

    private static Vector3 Lift(Vector2 place) => new(place.X, HeightAt(place), place.Y);

    private Walker? FindWalker()
    {
        if (Ground is not { } ground) return walker = null;
        if (walker?.Ground != ground) walker = new Walker(ground);
        walker.Place = Flat(Transform.Position);
        return walker;
    }

    private ReadOnlySpan<Vector2> FindOthers()
    {
        int count = 0;
        if (VirtualLivePlayerManager.Instance.OrNone() is { } manager)
        {
            foreach (IVirtualLivePlayer player in manager.Players)
                if (!player.IsMine && count < others.Length) others[count++] = Flat(player.Transform.Position);
        }

        return others.AsSpan(0, count);
    }
}
