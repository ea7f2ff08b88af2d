namespace Velmo;

/// <summary>Saves the challenge deck of a character.</summary>
public sealed class PutUserChallengeLiveSoloDeckAPI(UserChallengeLiveSoloDeck deck)
    : APICaller<UserChallengeLiveSoloDeck, UserChallengeLiveSoloDeckResponse>(Endpoints.PutUserChallengeLiveSoloDeckAPI, deck, deck.characterId);
