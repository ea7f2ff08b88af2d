namespace Velmo;

/// <summary>What the power of a deck is made of.</summary>
public sealed class TotalPowerDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<TotalPowerDetailDialog>()!.Initialize(new TotalPowerDetailDialog.ViewData(198_340, 12_480, 3_960, 80));
}
