namespace Velmo;

/// <summary>Lists the notices about known problems.</summary>
public sealed class GetInformationAPI() : APICaller<EmptyRequest, InformationResponse>(Endpoints.GetInformationAPI);
