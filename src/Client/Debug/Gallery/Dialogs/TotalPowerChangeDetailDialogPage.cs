namespace Velmo;

/// <summary>How another card changes the power of a deck.</summary>
public sealed class TotalPowerChangeDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        var now = new TotalPowerDetailDialog.ViewData(198_340, 12_480, 3_960, 80);
        manager.Show1ButtonDialog<TotalPowerChangeDetailDialog>()!.Initialize(now, now with { CardBaseTotalPower = 201_110, AreaItemBonus = 12_010 });
    }
}
