namespace Velmo;

/// <summary>Draws cards.</summary>
public sealed class PutUserGachaAPI(UserGachaRequest request) : APICaller<EmptyRequest, UserGachaResponse>(
    Endpoints.PutUserGachaAPI, null, request.gachaId, request.gachaBehaviorId);
