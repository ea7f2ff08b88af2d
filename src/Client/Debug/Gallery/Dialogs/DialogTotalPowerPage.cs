namespace Velmo;

/// <summary>What the power of a deck is made of; behind it, how that changes.</summary>
public sealed class DialogTotalPowerPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        var now = new TotalPowerDetailDialog.ViewData(198_340, 12_480, 3_960, 80);
        manager.Show1ButtonDialog<TotalPowerChangeDetailDialog>()!
            .Initialize(now, now with { CardBaseTotalPower = 201_110, AreaItemBonus = 12_010 });
        manager.Show1ButtonDialog<TotalPowerDetailDialog>()!.Initialize(now);
    }
}
