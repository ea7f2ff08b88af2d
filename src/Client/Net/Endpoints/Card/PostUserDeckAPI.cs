namespace Velmo;

/// <summary>Makes a deck.</summary>
public sealed class PostUserDeckAPI(UserDeck? userDeck)
    : APICaller<UserDeckRequest, UserDeckResponse>(Endpoints.PostUserDeckAPI, UserDeckRequests.Of(userDeck), userDeck?.deckId ?? 0);
