namespace Velmo;

/// <summary>Starts a free live. No boosts are spent on it, and the areas and shops of the reply are not taken over.</summary>
public sealed class PostUserLiveAPI(int musicId, int musicDifficultyId, int deckId, int musicVocalId) : APICaller<UserLiveRequest, UserLive>(
    Endpoints.PostUserLiveAPI,
    new UserLiveRequest { musicId = musicId, musicDifficultyId = musicDifficultyId, musicVocalId = musicVocalId, deckId = deckId });
