namespace Velmo;

/// <summary>A release condition that the player has met.</summary>
[MessagePackObject(true)]
public sealed class UserReleaseCondition
{
    public long userId;
    public int releaseConditionId;
}
