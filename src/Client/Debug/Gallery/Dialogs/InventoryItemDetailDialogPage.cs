namespace Velmo;

/// <summary>The first thing in the town's squares.</summary>
public sealed class InventoryItemDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<InventoryItemDetailDialog>()!.AreaItemSetup(MasterDataManager.Instance.GetMasterAreaItemLevel(1)![0]);
}
