namespace Velmo;

/// <summary>A virtual live that has rewarded the player.</summary>
[MessagePackObject(true)]
public sealed class UserVirtualLiveReward
{
    public long userId;
    public int virtualLiveId;
}
