namespace Velmo.Multiplay;

/// <summary>Where the room stands, as screens read it.</summary>
public sealed class MultiLiveRoomInfo
{
    public int MemberCount { get; set; }

    public int MusicId { get; set; }

    public int[]? ShuffleMusicIds { get; set; }

    public string? ShuffleChosenUserId { get; set; }

    public MultiLiveRoomProperty.RoomStepType CurrentStep { get; set; }

    /// <summary>Who had chosen the last song stays known.</summary>
    public void Reset()
    {
        ShuffleMusicIds = null;
        MemberCount = 0;
        MusicId = -1;
        CurrentStep = MultiLiveRoomProperty.RoomStepType.Entrance;
    }
}
