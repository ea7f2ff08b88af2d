namespace Velmo;

/// <summary>The chat channel of the player's room.</summary>
[MessagePackObject(true)]
public sealed class UserVirtualLiveChannelResponse
{
    public int virtualLiveId;
    public int channelNo;
    public int roomCount;
}
