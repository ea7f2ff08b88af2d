namespace Velmo;

/// <summary>Chooses the deck that plays by itself.</summary>
public sealed class PatchUserMainDeckAPI(UserMainDeckGameData userGamedata) : APICaller<UserMainDeckAPIRequest, UserMainDeckAPIResponse>(
    Endpoints.PatchUserMainDeckAPI, new UserMainDeckAPIRequest { userGamedata = userGamedata });
