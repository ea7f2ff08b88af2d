/*
 * Starts a live through PostUserLiveAPI, which answers with a UserLive.
 */
namespace Velmo;

/// <summary>Starts a free live.</summary>
[MessagePackObject(true)]
public sealed class UserLiveRequest
{
    public int musicId;
    public int musicDifficultyId;
    public int musicVocalId;
    public int deckId;
    public int boostCount;
}
