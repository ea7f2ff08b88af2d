namespace Velmo.Multiplay;

/// <summary>What the whole party has reached, put together from what each member published.</summary>
[MessagePackObject(true)]
public sealed class MultiLiveRoomResult
{
    public UserMultiLiveClearRequest? result;
}
