namespace Velmo;

/// <summary>Ten cards that the player can pay.</summary>
public sealed class UseCurrencyDialogPage : GachaDialogPage
{
    protected override void Open(ScreenManager manager) =>
        GachaUtility.ShowUseCurrencyDialog(3000, 4250, Gacha, Gacha.gachaBehaviors!.MaxBy(static it => it.spinCount)!, static () => { });
}
