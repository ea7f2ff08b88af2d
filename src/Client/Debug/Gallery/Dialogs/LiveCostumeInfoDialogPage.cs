/*
 * Shows the costume info for the default costume of the first body design listed for character 4.
 */
namespace Velmo;

/// <summary>Who made a costume.</summary>
public sealed class LiveCostumeInfoDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<LiveCostumeInfoDialog>()!.Setup(CostumesPage.DesignsOf(4, MasterCostume3D.PART_TYPE_BODY)[0].DefautCostume);
}
