namespace Velmo;

/// <summary>Ten cards that cost more than the player has.</summary>
public sealed class NotEnoughCurrencyDialogPage : GachaDialogPage
{
    protected override void Open(ScreenManager manager) =>
        GachaUtility.ShowNotEnoughCurrencyDialog(3000, 1250, Gacha.gachaBehaviors!.MaxBy(static it => it.spinCount)!);
}
