namespace Velmo;

/// <summary>All numbers of a party that has just played.</summary>
public sealed class MultiLiveMemberScoreDetailDialogPage : MultiLiveResultPage
{
    protected override void OnPartyReady()
    {
        base.OnPartyReady();
        ScreenManager.Instance.Show1ButtonDialog<MultiLiveMemberScoreDetailDialog>()!.Setup(UserDataManager.Instance.MultiLiveBootData!, Answer);
    }
}
