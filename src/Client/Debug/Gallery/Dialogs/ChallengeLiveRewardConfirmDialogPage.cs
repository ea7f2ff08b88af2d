namespace Velmo;

/// <summary>The scores that pay with the favourite, some of them reached.</summary>
public sealed class ChallengeLiveRewardConfirmDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<ChallengeLiveRewardConfirmDialog>()!.Setup(1);
}
