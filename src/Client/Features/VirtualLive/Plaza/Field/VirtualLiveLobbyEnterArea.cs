namespace Velmo;

/// <summary>The floor of the ring, from where one goes into the hall.</summary>
public sealed class VirtualLiveLobbyEnterArea : Component
{
    public float Radius { get; set; } = 1.2f;

    /// <summary>Whether the ring is open.</summary>
    public bool IsActive { get; set; }

    public bool JudgeEnterArea(Transform? avatar)
    {
        if (avatar is not null) return IsActive && Vector3.Distance(avatar.Position, Transform.Position) <= Radius;
        LogUtility.LogError("Player transform is null.");
        return false;
    }
}
