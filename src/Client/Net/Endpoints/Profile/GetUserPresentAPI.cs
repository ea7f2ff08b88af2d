namespace Velmo;

/// <summary>Reads the present box.</summary>
public sealed class GetUserPresentAPI() : APICaller<EmptyRequest, UserPresentResponse>(Endpoints.GetUserPresentAPI);
