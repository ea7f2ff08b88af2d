namespace Velmo;

/// <summary>Exchanges materials for others.</summary>
public sealed class PutUserMaterialExchangeAPI(int materialExchangeId)
    : APICaller<EmptyRequest, SuiteUserCommonResponse>(Endpoints.PutUserMaterialExchangeAPI, null, materialExchangeId);
