namespace Velmo;

/// <summary>The first episode of a unit's story.</summary>
public sealed class StoryUnlockDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager
        .Show1ButtonDialog<StoryUnlockDialog>()!.Setup(MasterDataManager.Instance.GetMasterUnitStory(nameof(UnitType.tockthread))!.chapters![0].episodes![0]);
}
