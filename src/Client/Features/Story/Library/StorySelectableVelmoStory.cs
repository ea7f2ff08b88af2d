namespace Velmo;

/// <summary>The voices from the radio tower visit all others: an entry for each unit.</summary>
public sealed class StorySelectableVelmoStory(MasterUnitStory story, MasterUnitStoryChapter chapter) : StorySelectableBase
{
    public override string Title => chapter.title ?? "";

    public override string TitleImageBundleName => chapter.assetbundleName ?? "";

    public override string BackgroundImageBundleName => chapter.assetbundleName ?? "";

    public override Color ShadowColor => ColorOf(story.UnitType);

    public override StorySelectCell.ViewData[] CreateStoryList() =>
    [
        .. from category in Enum.GetValues<UnitEpisodeCategoryType>()
           where category is not (UnitEpisodeCategoryType.none or UnitEpisodeCategoryType.vokari)
           select new StorySelectCell.ViewData
           {
               StorySelectType = StorySelectType,
               EpisodeImageBundleName = chapter.assetbundleName ?? "",
               ScenarioBundleName = AssetBundleNames.GetUnitStoryScenarioBundleName(chapter.assetbundleName),
               Extension =
               {
                   EpisodeCategoryType = category,
                   StoryTitle = WordingManager.Get($"WORD_VOKARI_{category.ToString().ToUpperInvariant()}_STORY_TITLE"),
                   StoryColor = ColorOf(Enum.Parse<UnitType>(category.ToString())),
               },
           },
    ];

    public override void Unload() => Unload(chapter.assetbundleName);
}
