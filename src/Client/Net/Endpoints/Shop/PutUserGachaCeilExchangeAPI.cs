namespace Velmo;

/// <summary>Exchanges what many draws have gathered.</summary>
public sealed class PutUserGachaCeilExchangeAPI(UserGachaCeilExchangeRequest request)
    : APICaller<UserGachaCeilExchangeRequest, UserGachaCeilExchangeResponse>(Endpoints.PutUserGachaCeilExchangeAPI, request);
