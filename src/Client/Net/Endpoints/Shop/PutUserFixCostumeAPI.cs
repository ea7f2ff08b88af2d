namespace Velmo;

/// <summary>Lets a character wear the costume of one unit in all music videos.</summary>
public sealed class PutUserFixCostumeAPI(UserFixCostumeRequest request, int characterId)
    : APICaller<UserFixCostumeRequest, SuiteUserCommonResponse>(Endpoints.PutUserFixCostumeAPI, request, characterId);
