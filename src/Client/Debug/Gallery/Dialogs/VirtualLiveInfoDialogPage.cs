/*
 * Opens the dialog on whichever concert the master data map yields first; an empty map throws.
 */
namespace Velmo;

/// <summary>The first concert.</summary>
public sealed class VirtualLiveInfoDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<VirtualLiveInfoDialog>()!.Setup(MasterDataManager.Instance.GetMasterVirtualLiveMap()!.Values.First());
}
