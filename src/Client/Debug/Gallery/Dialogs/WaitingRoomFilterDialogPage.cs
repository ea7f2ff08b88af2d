/*
 * Opens the filter dialog on newly made settings, for a live that is no challenge live.
 */
namespace Velmo;

public sealed class WaitingRoomFilterDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<WaitingRoomFilterDialog>()!.Setup(new(), isChallengeLive: false);
}
