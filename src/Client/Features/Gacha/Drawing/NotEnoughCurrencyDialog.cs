/*
 * Says how much currency a draw still lacks, for callers that have found the player short of it.
 */
namespace Velmo;

/// <summary>Tells what is missing for a draw.</summary>
public sealed class NotEnoughCurrencyDialog : Common2ButtonDialog
{
    [Part] private readonly UIPartsNumberChanger numberChanger = null!;
    [Part] private readonly CustomImage resourceIcon = null!;

    public void SetUp(int useCurrency, int nowCurrency, string iconSpriteName, string name)
    {
        // The shortfall fills the dialog's own wording: 300 needed and 120 held gives 180.
        MessageBodyText?.SetWordingText(MessageBodyText.WordingKey, $"{useCurrency - nowCurrency:N0}", name);
        // Nothing is spent, so before and after are the same number.
        numberChanger.SetUp(nowCurrency, nowCurrency);
        numberChanger.HideAfterDisplay();
        resourceIcon.SpriteName = iconSpriteName;
        ShowOnlyWayOut();
    }
}
