/*
 * Shows one way to pay, with its price and what the player holds, and remembers whether that is
 * enough. The dialog calls SetUp on its coin cell and its crystal cell, then reads IsEnough to
 * preselect one and to enable its button.
 */
using System.Globalization;

namespace Velmo;

/// <summary>One way to pay.</summary>
public sealed class VirtualLiveShopExchangeConfirmCell : Component
{
    [Part] private readonly CustomText descriptionText = null!;
    [Part] private readonly CustomText costText = null!;
    [Part] private readonly CustomText haveText = null!;
    [Part] private readonly CustomImage costImage = null!;
    [Part] private readonly CustomImage haveImage = null!;
    [Part] private readonly CustomText havePaidJewelText = null!;

    public enum CostType
    {
        VirtualCoin = 0,
        Jewel = 1,
    }

    /// <summary>
    /// False until SetUp has run, and as old as that call: a changed balance needs another.
    /// </summary>
    public bool IsEnough { get; private set; }

    public void SetUp(CostType costType, int costNum)
    {
        UserDataManager user = UserDataManager.Instance;
        UserGamedata.ChargedCurrency? jewels = user.information?.userGamedata?.chargedCurrency;
        bool isJewel = costType == CostType.Jewel;
        // Crystals count by their Total here, while a price in paid crystals is measured by the
        // paid ones alone.
        int held = isJewel ? jewels?.Total ?? 0 : user.CurrentVirtualCoin;
        IsEnough = held >= costNum;
        descriptionText.SetWordingText(isJewel ? "MSG_EXCHANGE_JEWEL" : "MSG_EXCHANGE_VIRTUAL_COIN");
        costImage.SpriteName = haveImage.SpriteName = isJewel ? "icon_crystal" : "icon_virtualCoin";
        costText.Content = costNum.ToString("N0", CultureInfo.InvariantCulture);
        haveText.Content = VirtualLiveShopExchangeConfirmDialog.Held(held, costNum);
        // A missing balance compares as false, so the line is hidden for it as for 0.
        havePaidJewelText.SceneObject.SetActive(isJewel && jewels?.paid > 0);
        havePaidJewelText.SetWordingText("MSG_PAID_OF_THEM", jewels?.paid ?? 0);
    }
}
