namespace Velmo;

/// <summary>Joins the multi live that the room's master has started.</summary>
[MessagePackObject(true)]
public sealed class UserMultiLiveRequest
{
    public string? photonRoomName;
    public bool privateFlg;
    public int multiLiveLobbyId;
    public int musicId;
    public int deckId;
    public int musicDifficultyId;
    public int musicVocalId;
    public int boostCount;
}
