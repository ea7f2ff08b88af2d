/*
 * Fills a two-button dialog with the price and the outcome of turning crystals into coins. SetUp
 * compares the crystals held with the price once, and that one result decides the warning, the
 * window's height and whether the positive button can be pressed.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Asks before crystals become stage coins.</summary>
public sealed class VirtualLiveCoinExchangeConfirmDialog : Common2ButtonDialog
{
    private const float WindowWidth = 1120, HeightWithWarning = 638, Height = 582;

    [Part] private readonly UIPartsNumberChanger coinChanger = null!;
    [Part] private readonly CustomText useJewelText = null!;
    [Part] private readonly CustomText haveJewelText = null!;
    [Part] private readonly SceneObject notEnouchJewelObj = null!;

    /// <param name="coins">What the player has of them now.</param>
    public void SetUp(int useJewel, int getCoin, int coins)
    {
        // Whatever is missing on the way to the balance makes it 0, so any price above 0 is then
        // too much.
        int held = UserDataManager.Instance.information?.userGamedata?.chargedCurrency?.Total ?? 0;
        bool isEnough = held >= useJewel;
        // With 300 coins and 500 to come it goes from 300 to 800.
        coinChanger.SetUpChangeAfterColorFormat(coins, coins + getCoin);
        useJewelText.Content = useJewel.ToString("N0", CultureInfo.InvariantCulture);
        haveJewelText.Content = held.ToString("N0", CultureInfo.InvariantCulture);
        MessageBodyText!.SetWordingText("MSG_EXCHANGE_JEWEL_TO_VIRTUAL_COIN", ColorUtility.FONT_COLOR_CODE_PINK, useJewel, getCoin);
        notEnouchJewelObj.SetActive(!isEnough);
        ChangeWindowSize(WindowWidth, isEnough ? Height : HeightWithWarning, 0, 0);
        positiveButton.Enabled = isEnough;
    }
}
