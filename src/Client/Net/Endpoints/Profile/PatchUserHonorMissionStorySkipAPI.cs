namespace Velmo;

/// <summary>Tells whether the player has read an episode to its end without skipping.</summary>
public sealed class PatchUserHonorMissionStorySkipAPI(StoryType type, int episodeId, bool isNoSkip)
    : APICaller<UserHonorMissionStorySkipRequest, UserHonorMissionStorySkipResponse>(
        Endpoints.PatchUserHonorMissionStorySkipAPI,
        new UserHonorMissionStorySkipRequest
        {
            userId = UserDataManager.Instance.GamedataId,
            honorMissionType = type.ToString(),
            episodeId = episodeId,
            isNoSkipped = isNoSkip,
        },
        type,
        episodeId);
