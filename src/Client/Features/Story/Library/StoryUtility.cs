namespace Velmo;

/// <summary>What the menus of stories share.</summary>
public static class StoryUtility
{
    /// <summary>The episodes that wait to be read for the first time.</summary>
    public static IEnumerable<int> FindNews(Dictionary<int, UserEpisodeStatus>? statuses) =>
        from status in statuses?.Values ?? Enumerable.Empty<UserEpisodeStatus>()
        where status.Status == EpisodeStatus.unreleased
        select status.episodeId;

    public static string GetTitle(MasterSpecialStory story) => WordingManager.Get($"WORD_{story.assetbundleName?.ToUpperInvariant()}_STORY_TITLE");

    /// <summary>What reading an episode for the first time earns.</summary>
    public static UserResource[] FindRewards(IMasterStoryEpisode? episode) =>
    [
        .. from id in episode?.RewardResourceBoxIds ?? []
           let box = MasterDataManager.Instance.GetMasterResourceBox(MasterResourceBox.PURPOSE_EPISODE_REWARD, id)
           where box is not null
           from detail in box.details ?? []
           select new UserResource(detail),
    ];
}
