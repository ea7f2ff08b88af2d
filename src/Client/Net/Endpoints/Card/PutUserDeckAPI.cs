namespace Velmo;

/// <summary>Changes a deck.</summary>
public sealed class PutUserDeckAPI(UserDeck? userDeck)
    : APICaller<UserDeckRequest, UserDeckResponse>(Endpoints.PutUserDeckAPI, UserDeckRequests.Of(userDeck), userDeck?.deckId ?? 0);
