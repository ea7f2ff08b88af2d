using Kt;

namespace Velmo;

/// <summary>Whether the player is in a virtual live or done with it.</summary>
[MessagePackObject(true)]
public sealed class UserVirtualLiveStatus
{
    public long userId;
    public string? photonRoomName;
    public int virtualLiveId;
    public string? liveStatus;
    public long startAt;
    public long endAt;

    [IgnoreMember]
    public LiveStatus LiveStatus => TextUtility.StringToEnum<LiveStatus>(liveStatus);
}
