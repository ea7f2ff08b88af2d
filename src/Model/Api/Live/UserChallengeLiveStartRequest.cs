namespace Velmo;

/// <summary>Starts a challenge live. A slot of the deck may be empty.</summary>
[MessagePackObject(true)]
public sealed class UserChallengeLiveStartRequest
{
    public int characterId;
    public int musicId;
    public int musicDifficultyId;
    public int musicVocalId;
    public int? leader;
    public int? support1;
    public int? support2;
    public int? support3;
    public int? support4;
}
