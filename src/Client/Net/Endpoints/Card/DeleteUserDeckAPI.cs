namespace Velmo;

/// <summary>Deletes a deck.</summary>
public sealed class DeleteUserDeckAPI(int deckId) : APICaller<EmptyRequest, UserDeckResponse>(Endpoints.DeleteUserDeckAPI, null, deckId);
