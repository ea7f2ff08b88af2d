namespace Velmo;

/// <summary>Asks in which channel the audience chats.</summary>
public sealed class GetUserVirtualLiveChannelAPI(int virtualLiveId)
    : APICaller<EmptyRequest, UserVirtualLiveChannelResponse>(Endpoints.GetUserVirtualLiveChannelAPI, null, virtualLiveId);
