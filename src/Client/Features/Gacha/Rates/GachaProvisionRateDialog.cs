namespace Velmo;

/// <summary>How likely each card of a draw is, and what the draw is about.</summary>
public sealed class GachaProvisionRateDialog : Common1ButtonDialog
{
    [Part] private readonly CustomIndexToggleGroup tabGroup = null!;
    [Part] private readonly GachaProvisionRateContent gachaProvisionRateContent = null!;
    [Part] private readonly GachaExplanationContent gachaExplanationContent = null!;

    public void Setup(MasterGacha gacha) => new GachaDialogPages(gacha, gachaProvisionRateContent, gachaExplanationContent).Follow(tabGroup);
}
