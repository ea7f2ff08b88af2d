/*
 * Opens the unit choice for game character 21, who is looked up in master data.
 */
namespace Velmo;

/// <summary>A guest with all units.</summary>
public sealed class LiveCostumeUnitSelectDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<LiveCostumeUnitSelectDialog>()!.Setup(MasterDataManager.Instance.GetMasterGameCharacter(21)!);
}
