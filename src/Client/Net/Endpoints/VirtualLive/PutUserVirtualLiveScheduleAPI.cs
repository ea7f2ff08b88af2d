namespace Velmo;

/// <summary>Tells the server what the player does in a show: cheering, or leaving at its end.</summary>
public sealed class PutUserVirtualLiveScheduleAPI(
    UserVirtualLiveUpdateRequest request, PutUserVirtualLiveScheduleAPI.Type type, int virtualLiveId, int virtualLiveScheduleId)
    : APICaller<UserVirtualLiveUpdateRequest, UserVirtualLiveUpdateResponse>(
        Endpoints.PutUserVirtualLiveScheduleAPI, request, virtualLiveId, virtualLiveScheduleId, type)
{
    /// <summary>The names travel.</summary>
    public enum Type
    {
        end = 0,
        add_cheer_point = 1,
    }
}
