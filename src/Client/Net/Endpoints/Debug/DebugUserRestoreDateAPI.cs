namespace Velmo;

/// <summary>Gives the player the true time back.</summary>
public sealed class DebugUserRestoreDateAPI() : APICaller<EmptyRequest, EmptyResponse>(Endpoints.DebugUserRestoreDateAPI);
