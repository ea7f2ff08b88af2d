/*
 * Offers one chapter of a unit's story, with its title, pictures, colour and episodes. Both forms
 * of CreateStoryList go through List and differ only in the filter that they pass.
 * StorySelectableVelmoStory replaces the form without a category and inherits the other, which
 * gives the episodes behind each of its entries.
 */
namespace Velmo;

/// <summary>A chapter of a unit's story, the newest episode first.</summary>
public class StorySelectableUnitStory(MasterUnitStory story, MasterUnitStoryChapter chapter) : StorySelectableBase
{
    public override string Title => chapter.title ?? "";

    public override string TitleImageBundleName => AssetBundleName;

    public override string BackgroundImageBundleName => AssetBundleName;

    public override Color ShadowColor => ColorOf(story.UnitType);

    /// <summary>Names all that is drawn and told of the chapter.</summary>
    protected string AssetBundleName { get; } = chapter.assetbundleName ?? "";

    public override StorySelectCell.ViewData[] CreateStoryList() => List(static _ => true);

    /// <summary>The visits of the voices from the radio tower to one unit.</summary>
    public override StorySelectCell.ViewData[] CreateStoryList(UnitEpisodeCategoryType episodeCategoryType) =>
        List(episode => episode.UnitEpisodeCategory == episodeCategoryType && episode.UnitType == UnitType.vokari);

    /// <summary>
    /// The argument picks the static overload of the base, which does the disposal, so this does
    /// not call itself.
    /// </summary>
    public override void Unload() => Unload(AssetBundleName);

    /// <summary>
    /// Keeps the wanted episodes that have a status record, whatever that status is, with the
    /// highest episodeNo first. Missing episodes give an empty array. IsMultipleConditions becomes
    /// true only if the second condition is found and its type is not none; StorySelectCell uses it
    /// to decide which condition to name.
    /// </summary>
    private StorySelectCell.ViewData[] List(Func<MasterUnitStoryEpisode, bool> isWanted) =>
    [
        .. from episode in chapter.episodes ?? []
           where isWanted(episode) && UserDataManager.Instance.GetUnitEpisodeStatus(episode.id) is not null
           orderby episode.episodeNo descending
           select new StorySelectCell.ViewData
           {
               StorySelectType = StorySelectType,
               StoryEpisode = episode,
               EpisodeImageBundleName = AssetBundleName,
               ScenarioBundleName = AssetBundleNames.GetUnitStoryScenarioBundleName(AssetBundleName),
               ScenarioVoiceBundleName = AssetBundleNames.GetUnitStoryVoiceBundleName(episode.scenarioId),
               Extension =
               {
                   IsMultipleConditions = MasterDataManager.Instance.GetMasterReleaseCondition(episode.andReleaseConditionId) is { ReleaseConditionType: not ReleaseConditionType.none },
                   EpisodeNoLabel = episode.episodeNoLabel ?? "",
                   AndReleaseConditionId = episode.andReleaseConditionId,
               },
           },
    ];
}
