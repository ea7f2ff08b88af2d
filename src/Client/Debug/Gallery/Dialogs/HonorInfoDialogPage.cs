namespace Velmo;

/// <summary>A title that is hard to win.</summary>
public sealed class HonorInfoDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        HonorInfoDialog.Show(MasterDataManager.Instance.GetMasterHonor(4)!, 1, HonorInfoDialog.ViewType.UnlockInfo);
}
