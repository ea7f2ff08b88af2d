/*
 * Opens the dialog on login bonus boxes looked up in the master data.
 */
namespace Velmo;

/// <summary>The boxes of the first days.</summary>
public sealed class ResourceBoxReceiveDialogPage : DialogPage
{
    /// <summary>
    /// OfType drops any null that a lookup gives, so fewer than five boxes may arrive.
    /// </summary>
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<ResourceBoxReceiveDialog>()?.Setup(
    [
        .. Enumerable.Range(1, 5).Select(static id => MasterDataManager.Instance.GetMasterResourceBox(MasterResourceBox.PURPOSE_LOGIN_BONUS, id))
            .OfType<MasterResourceBox>(),
    ]);
}
