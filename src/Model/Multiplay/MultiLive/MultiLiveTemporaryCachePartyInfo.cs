namespace Velmo.Multiplay;

/// <summary>The party of the live that is going on, kept on this device.</summary>
[MessagePackObject(true)]
public sealed class MultiLiveTemporaryCachePartyInfo
{
    public string? RoomId;
    public string? LiveId;
    public MultiLivePartyInfo? MultiLivePartyInfo;
}
