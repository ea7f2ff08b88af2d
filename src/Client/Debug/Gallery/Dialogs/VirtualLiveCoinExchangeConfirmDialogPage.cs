/*
 * Opens the exchange question on two fixed amounts of 5,000; only the virtual coins come from the
 * player's data.
 */
namespace Velmo;

/// <summary>More crystals than the player has.</summary>
public sealed class VirtualLiveCoinExchangeConfirmDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<VirtualLiveCoinExchangeConfirmDialog>()!.SetUp(5_000, 5_000, UserDataManager.Instance.CurrentVirtualCoin);
}
