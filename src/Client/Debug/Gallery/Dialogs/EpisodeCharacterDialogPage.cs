namespace Velmo;

/// <summary>Everybody in the first episode of a unit's story.</summary>
public sealed class EpisodeCharacterDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<EpisodeCharacterDialog>()!.Setup(
        StoryType.unit_story, MasterDataManager.Instance.GetMasterUnitStory(nameof(UnitType.mastnine))!.chapters![0].episodes![0].id);
}
