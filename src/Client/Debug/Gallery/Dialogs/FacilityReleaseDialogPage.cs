/*
 * Opens the facility release dialog for the attribute area shop, which is chosen by the enum value
 * alone.
 */
namespace Velmo;

/// <summary>The market has opened.</summary>
public sealed class FacilityReleaseDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<FacilityReleaseDialog>()!.Setup(FacilityReleaseDialog.FacilityType.AttributeAreaShop);
}
