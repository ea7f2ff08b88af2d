namespace Velmo;

/// <summary>Opens challenge lives for the player's first character.</summary>
public sealed class PostUserChallengeLiveCharacterAPI(int characterId)
    : APICaller<EmptyRequest, UserChallengeLiveCharacterResponse>(Endpoints.PostUserChallengeLiveCharacterAPI, null, characterId);
