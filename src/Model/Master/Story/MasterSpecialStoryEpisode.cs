/*
 * Stores a special story's episode and shows it to the story menus through IMasterStoryEpisode.
 * The members are implemented explicitly, so they are reached only through the interface.
 */
namespace Velmo;

/// <summary>An episode of a special story.</summary>
[MessagePackObject(true)]
public sealed class MasterSpecialStoryEpisode : IMasterStoryEpisode
{
    public int id;
    public int specialStoryId;
    public int episodeNo;
    public string? title;
    public string? assetbundleName;
    public string? scenarioId;
    public int releaseConditionId;
    public int[]? rewardResourceBoxIds;

    int IMasterStoryEpisode.Id => id;
    /// <summary>
    /// Special stories have no chapters, so their episodes all count as chapter 1.
    /// </summary>
    int IMasterStoryEpisode.ChapterNo => 1;
    int IMasterStoryEpisode.EpisodeNo => episodeNo;
    string? IMasterStoryEpisode.Title => title;
    string? IMasterStoryEpisode.AssetbundleName => assetbundleName;
    string? IMasterStoryEpisode.ScenarioId => scenarioId;
    int IMasterStoryEpisode.ReleaseConditionId => releaseConditionId;
    /// <summary>
    /// Fixed by the class, not read from the row.
    /// </summary>
    StoryType IMasterStoryEpisode.StoryType => StoryType.special_story;
    int[]? IMasterStoryEpisode.RewardResourceBoxIds => rewardResourceBoxIds;
}
