namespace Velmo;

/// <summary>A chapter of a unit's story, the newest episode first.</summary>
public sealed class StorySelectableUnitStory(MasterUnitStory story, MasterUnitStoryChapter chapter) : StorySelectableBase
{
    public override string Title => chapter.title ?? "";

    public override string TitleImageBundleName => chapter.assetbundleName ?? "";

    public override string BackgroundImageBundleName => chapter.assetbundleName ?? "";

    public override Color ShadowColor => ColorOf(story.UnitType);

    public override StorySelectCell.ViewData[] CreateStoryList() => List(static _ => true);

    /// <summary>The visits of the voices from the radio tower to one unit.</summary>
    public override StorySelectCell.ViewData[] CreateStoryList(UnitEpisodeCategoryType episodeCategoryType) =>
        List(episode => episode.UnitEpisodeCategory == episodeCategoryType && episode.UnitType == UnitType.vokari);

    public override void Unload() => Unload(chapter.assetbundleName);

    private StorySelectCell.ViewData[] List(Func<MasterUnitStoryEpisode, bool> isWanted) =>
    [
        .. from episode in chapter.episodes ?? []
           where isWanted(episode) && UserDataManager.Instance.GetUnitEpisodeStatus(episode.id) is not null
           orderby episode.episodeNo descending
           select new StorySelectCell.ViewData
           {
               StorySelectType = StorySelectType,
               StoryEpisode = episode,
               EpisodeImageBundleName = chapter.assetbundleName ?? "",
               ScenarioBundleName = AssetBundleNames.GetUnitStoryScenarioBundleName(chapter.assetbundleName),
               ScenarioVoiceBundleName = AssetBundleNames.GetUnitStoryVoiceBundleName(episode.scenarioId),
               Extension =
               {
                   IsMultipleConditions = episode.UnitType == UnitType.vokari,
                   EpisodeNoLabel = episode.episodeNoLabel ?? "",
                   AndReleaseConditionId = episode.andReleaseConditionId,
               },
           },
    ];
}
