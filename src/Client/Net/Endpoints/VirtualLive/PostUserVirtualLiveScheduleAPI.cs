namespace Velmo;

/// <summary>Enters a show.</summary>
public sealed class PostUserVirtualLiveScheduleAPI(PostUserVirtualLiveScheduleRequest request, int virtualLiveId, int virtualLiveScheduleId)
    : APICaller<PostUserVirtualLiveScheduleRequest, SuiteUserCommonResponse>(
        Endpoints.PostUserVirtualLiveScheduleAPI, request, virtualLiveId, virtualLiveScheduleId);
