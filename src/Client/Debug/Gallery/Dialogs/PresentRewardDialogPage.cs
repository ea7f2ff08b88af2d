namespace Velmo;

/// <summary>All of the player's presents at once.</summary>
public sealed class PresentRewardDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<PresentRewardDialog>()?.Setup(UserDataManager.Instance.PresentList ?? []);
}
