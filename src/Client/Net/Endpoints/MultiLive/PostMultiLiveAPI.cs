namespace Velmo;

/// <summary>Starts a live with others, for the one whose room it is.</summary>
public sealed class PostMultiLiveAPI(MultiLiveRequest request) : APICaller<MultiLiveRequest, MultiLiveResponse>(Endpoints.PostMultiLiveAPI, request);
