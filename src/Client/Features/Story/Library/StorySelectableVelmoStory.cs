namespace Velmo;

/// <summary>The voices from the radio tower visit all others: an entry for each unit, which leads to a list of its own.</summary>
public sealed class StorySelectableVelmoStory(MasterUnitStory story, MasterUnitStoryChapter chapter) : StorySelectableUnitStory(story, chapter)
{
    public override StorySelectCell.ViewData[] CreateStoryList() =>
    [
        .. from category in Enum.GetValues<UnitEpisodeCategoryType>()
           where category is not (UnitEpisodeCategoryType.none or UnitEpisodeCategoryType.vokari)
           select new StorySelectCell.ViewData
           {
               StorySelectType = StorySelectType,
               EpisodeImageBundleName = AssetBundleName,
               ScenarioBundleName = AssetBundleNames.GetUnitStoryScenarioBundleName(AssetBundleName),
               Extension =
               {
                   EpisodeCategoryType = category,
                   StoryTitle = WordingManager.Get($"WORD_VOKARI_{category.ToString().ToUpperInvariant()}_STORY_TITLE"),
                   StoryColor = ColorOf(Enum.Parse<UnitType>(category.ToString())),
               },
           },
    ];
}
