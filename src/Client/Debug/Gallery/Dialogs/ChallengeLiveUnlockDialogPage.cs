namespace Velmo;

/// <summary>Room for one more card beside the favourite.</summary>
public sealed class ChallengeLiveUnlockDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<ChallengeLiveUnlockDialog>()!.Setup(1, unlockSupportMember: true);
}
