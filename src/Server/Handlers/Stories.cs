/*
 * Takes an episode through its states: Pay turns an unreleased one into a released one, Read makes
 * it already read and gives its rewards, and Finish notes that nothing was skipped.
 * OwnEpisode.Find supplies the episode, so the same steps serve every kind of story. The stored
 * status guards against paying or being rewarded twice.
 */
namespace Velmo.Server;

/// <summary>Episodes that are paid for, read, and read to their end without skipping. What is done already is not done again, and succeeds.</summary>
internal static class Stories
{
    public static void AddTo(ApiRoutes routes)
    {
        routes.OnPaying(Endpoints.PostUserStoryCostAPI, Pay);
        routes.OnPaying(Endpoints.PostUserStoryAPI, Read);
        routes.On(Endpoints.PatchUserHonorMissionStorySkipAPI, Finish);
    }

    private static UserStoryCostResponse Pay(ApiCall call)
    {
        var episode = OwnEpisode.Find(call);
        // The empty list tells the game that this call has cost nothing.
        if (episode.Status is EpisodeStatus.released or EpisodeStatus.already_read) return new UserStoryCostResponse { consumedResources = [] };
        if (episode.Status != EpisodeStatus.unreleased || episode.Price.Length == 0) throw Refusal.BadRequest("This episode cannot be bought");
        // Paid before the status changes, so if Pay throws, the episode stays unreleased.
        call.Belongings.Pay(episode.Price);
        episode.Status = EpisodeStatus.released;
        return new UserStoryCostResponse { consumedResources = episode.Price };
    }

    private static UserStoryResponse Read(ApiCall call)
    {
        var episode = OwnEpisode.Find(call);
        if (episode.Status == EpisodeStatus.already_read) return new UserStoryResponse { obtainedResources = [] };
        if (episode.Status == EpisodeStatus.can_not_read) throw Refusal.BadRequest("This episode is closed");
        // An unreleased episode without a price may be read at once, with no call to Pay.
        if (episode.Status == EpisodeStatus.unreleased && episode.Price.Length > 0) throw Refusal.BadRequest("This episode has not been paid for");

        episode.Status = EpisodeStatus.already_read;
        UserResource[] gained = [.. episode.Boxes.SelectMany(box => Boxes.Open(call.Content.Lookup, MasterResourceBox.PURPOSE_EPISODE_REWARD, box))];
        call.Belongings.Give(gained);
        episode.Tell(call.Progress);
        // Follows Tell, so that this reading has been reported by the time episodes are opened.
        call.Progress.OpenEpisodes();
        return new UserStoryResponse { obtainedResources = gained };
    }

    /// <summary>Only what counts as read can have been read to its end.</summary>
    private static UserHonorMissionStorySkipResponse Finish(ApiCall call, UserHonorMissionStorySkipRequest request)
    {
        var episode = OwnEpisode.Find(call);
        // The flag is still false only the first time, so a repeated call counts nothing and
        // succeeds all the same.
        if (request.isNoSkipped && episode is { Status: EpisodeStatus.already_read, IsNotSkipped: false })
        {
            episode.IsNotSkipped = true;
            call.Progress.Count(nameof(HonorMissionType.read_story_no_skip));
        }

        return new UserHonorMissionStorySkipResponse { obtainedResources = [] };
    }
}
