/*
 * Stores a unit story's episode and shows it to the story menus through IMasterStoryEpisode.
 * UnitType is parsed from its string on each read, whereas UnitEpisodeCategory is parsed once, in
 * OnAfterDeserialize, and then kept.
 */
using Kt;

namespace Velmo;

/// <summary>An episode of a unit's story.</summary>
[MessagePackObject(true)]
public sealed class MasterUnitStoryEpisode : IMasterStoryEpisode, IAfterRead
{
    public int id;
    public string? unit;
    public string? unitEpisodeCategory;
    public int chapterNo;
    public int episodeNo;
    public string? episodeNoLabel;
    public string? title;
    public string? assetbundleName;
    public string? scenarioId;
    public int releaseConditionId;

    /// <summary>Episodes of vokari's story ask for this condition too.</summary>
    public int andReleaseConditionId;

    public int[]? rewardResourceBoxIds;

    [IgnoreMember]
    public UnitType UnitType => TextUtility.StringToEnum<UnitType>(unit);

    /// <summary>The list in vokari's story that the episode belongs to.</summary>
    [IgnoreMember]
    public UnitEpisodeCategoryType UnitEpisodeCategory { get; set; }

    int IMasterStoryEpisode.Id => id;
    int IMasterStoryEpisode.ChapterNo => chapterNo;
    int IMasterStoryEpisode.EpisodeNo => episodeNo;
    string? IMasterStoryEpisode.Title => title;
    string? IMasterStoryEpisode.AssetbundleName => assetbundleName;
    string? IMasterStoryEpisode.ScenarioId => scenarioId;
    int IMasterStoryEpisode.ReleaseConditionId => releaseConditionId;
    StoryType IMasterStoryEpisode.StoryType => StoryType.unit_story;
    int[]? IMasterStoryEpisode.RewardResourceBoxIds => rewardResourceBoxIds;

    /// <summary>
    /// The category isn't in the file, so it has to be derived again after a read. Until this runs,
    /// it holds the enum's zero value; code that builds an episode by hand must call this or set
    /// the category itself.
    /// </summary>
    public void OnAfterDeserialize() => UnitEpisodeCategory = unitEpisodeCategory.TryGetEnum<UnitEpisodeCategoryType>();
}
