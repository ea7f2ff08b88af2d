namespace Velmo;

/// <summary>Sets how far a live mission is.</summary>
public sealed class DebugUserLiveMissionAPI(DebugUserLiveMissionRequest request)
    : APICaller<DebugUserLiveMissionRequest, SuiteUserCommonResponse>(Endpoints.DebugUserLiveMissionAPI, request);
