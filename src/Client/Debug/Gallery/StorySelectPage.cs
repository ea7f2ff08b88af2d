/*
 * Opens the story select screen at the first chapter of a unit's story; StorySelectVisitsPage uses
 * the static Open for another unit.
 */
namespace Velmo;

/// <summary>The episodes of a unit's story.</summary>
public sealed class StorySelectPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => Open(nameof(UnitType.mastnine));

    internal static void Open(string unit)
    {
        // The screen must be there before its layer is asked for.
        Open(MenuScreenType.StorySelect);
        MasterUnitStory story = MasterDataManager.Instance.GetMasterUnitStory(unit)!;
        ScreenManager.Instance.GetLayerComponent<ScreenLayerStorySelect>(MenuScreenType.StorySelect)!.SetupUnitStory(story, story.chapters![0]);
    }
}
