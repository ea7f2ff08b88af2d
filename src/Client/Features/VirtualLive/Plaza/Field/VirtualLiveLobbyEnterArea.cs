namespace Velmo;

/// <summary>The floor of the ring, from where one goes into the hall.</summary>
public sealed class VirtualLiveLobbyEnterArea : Component
{
    private const float WaterHeight = 3;

    public float Radius { get; set; } = SquareThing.FloorRadius;

    /// <summary>Whether the ring is open.</summary>
    public bool IsActive { get; set; }

    /// <summary>Whether a look meets the water that stands over the open ring.</summary>
    public bool IsSeen(Vector3 from, Vector3 way)
    {
        Vector3 there = Transform.Position - from;
        float ahead = (there.X * way.X + there.Z * way.Z) / (way.X * way.X + way.Z * way.Z);
        Vector3 off = way * ahead - there;
        return IsActive && ahead > 0 && off.Y is >= 0 and <= WaterHeight && new Vector2(off.X, off.Z).Length() <= Radius;
    }

    public bool JudgeEnterArea(Transform? avatar)
    {
        if (avatar is not null) return IsActive && Vector3.Distance(avatar.Position, Transform.Position) <= Radius;
        LogUtility.LogError("Player transform is null.");
        return false;
    }
}
