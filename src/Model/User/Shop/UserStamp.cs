namespace Velmo;

/// <summary>A stamp that the player holds.</summary>
[MessagePackObject(true)]
public sealed class UserStamp
{
    public long userId;
    public int stampId;
    public ulong obtainedAt;
}
