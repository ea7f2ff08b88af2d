namespace Velmo;

/// <summary>Starts a multi live for the whole room; the room's master sends it.</summary>
[MessagePackObject(true)]
public sealed class MultiLiveRequest
{
    public int multiLiveLobbyId;
    public string? photonRoomName;
    public bool privateFlg;
    public int musicId;
    public long userId;
    public int musicDifficultyId;
    public int musicVocalId;
    public int boostCount;
    public int deckId;

    /// <summary>The players by seat; 0 for an empty one.</summary>
    public long userId1;

    public long userId2;
    public long userId3;
    public long userId4;
    public long userId5;

    /// <summary>The song that each seat chose.</summary>
    public int selectedMusicId1;

    public int selectedMusicId2;
    public int selectedMusicId3;
    public int selectedMusicId4;
    public int selectedMusicId5;
}
