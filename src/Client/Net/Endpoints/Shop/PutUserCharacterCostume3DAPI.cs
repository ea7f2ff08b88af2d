namespace Velmo;

/// <summary>Dresses a character for the lives of a unit.</summary>
public sealed class PutUserCharacterCostume3DAPI(int characterId, string unit, UserCharacterCostume3DRequest request)
    : APICaller<UserCharacterCostume3DRequest, SuiteUserCommonResponse>(
        Endpoints.PutUserCharacterCostume3DAPI, request, characterId, unit.ToUpperInvariant());
