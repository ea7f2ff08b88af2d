namespace Velmo;

/// <summary>Gives surplus copies of cards away for something else.</summary>
public sealed class PutUserCardExchangeAPI(UserCardExchangeRequest request)
    : APICaller<UserCardExchangeRequest, UserCardExchangeResponse>(Endpoints.PutUserCardExchangeAPI, request);
