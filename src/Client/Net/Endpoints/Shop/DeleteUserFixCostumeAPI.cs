namespace Velmo;

/// <summary>Lets a character wear what each music video asks for.</summary>
public sealed class DeleteUserFixCostumeAPI(int characterId)
    : APICaller<EmptyRequest, SuiteUserCommonResponse>(Endpoints.DeleteUserFixCostumeAPI, null, characterId);
