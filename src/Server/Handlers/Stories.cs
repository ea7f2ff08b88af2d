namespace Velmo.Server;

/// <summary>Counts stories that were read to their end without skipping.</summary>
internal static class Stories
{
    public static void AddTo(ApiRoutes routes) => routes.On(Endpoints.PatchUserHonorMissionStorySkipAPI, Finish);

    private static UserHonorMissionStorySkipResponse Finish(ApiCall call, UserHonorMissionStorySkipRequest request)
    {
        if (request.isNoSkipped && IsNew(call.Player.Data, call.Text("storyType"), (int)call.Id("episodeId")))
            call.Progress.Count(nameof(HonorMissionType.read_story_no_skip));
        return new UserHonorMissionStorySkipResponse { obtainedResources = [] };
    }

    /// <summary>Marks the episode as read without skipping.</summary>
    /// <returns>False when it was before, or when the player has no such episode.</returns>
    private static bool IsNew(UserDataAll data, string type, int id)
    {
        if (type == nameof(StoryType.card_story))
        {
            UserCardEpisode? own = data.userCards!.SelectMany(card => card.episodes ?? []).FirstOrDefault(own => own.cardEpisodeId == id);
            bool isNew = own is { isNotSkipped: false };
            if (isNew) own!.isNotSkipped = true;
            return isNew;
        }

        UserEpisodeStatus? status = data.userUnitEpisodeStatuses!.Concat(data.userSpecialEpisodeStatuses!)
            .FirstOrDefault(own => own.storyType == type && own.episodeId == id);
        bool isFirst = status is { isNotSkipped: false };
        if (isFirst) status!.isNotSkipped = true;
        return isFirst;
    }
}
