/*
 * Shows the currency before and after a draw; it only displays, and neither checks nor spends
 * anything.
 */
namespace Velmo;

/// <summary>Asks before a draw, and tells what will be left.</summary>
public sealed class UseCurrencyDialog : Common2ButtonDialog
{
    [Part] private readonly UIPartsNumberChanger numberChanger = null!;
    [Part] private readonly CustomImage resourceIcon = null!;
    [Part] private readonly CustomText haveResourceText = null!;

    public void SetUp(int useCurrency, int nowCurrency, string haveResourceText, string iconSpriteName)
    {
        // With 1,000 held and a price of 300, the number after is 700.
        numberChanger.SetUpChangeAfterColorFormat(nowCurrency, nowCurrency - useCurrency);
        // The parameter hides the field of the same name, hence "this".
        this.haveResourceText.Content = haveResourceText;
        resourceIcon.SpriteName = iconSpriteName;
    }
}
