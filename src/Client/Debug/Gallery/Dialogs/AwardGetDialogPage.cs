/*
 * Shows the award dialog for honor 1, whose name is read from master data, so that record must
 * exist.
 */
namespace Velmo;

/// <summary>An award.</summary>
public sealed class AwardGetDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<AwardGetDialog>()!.Initialize(new(1, MasterDataManager.Instance.GetMasterHonor(1)!.name!));
}
