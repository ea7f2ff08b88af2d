/*
 * Opens the jewel confirmation with the master jewel behaviour that is looked up under the boost
 * recovery key.
 */
namespace Velmo;

public sealed class BoostRecoveryMethodJewelConfirmDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<BoostRecoveryMethodJewelConfirmDialog>()!
        .Setup(MasterDataManager.Instance.GetMasterJewelBehavior(MasterJewelBehavior.BOOST_RECOVERY));
}
