/*
 * Shows an offer with its price, either in paid crystals alone or in coins and crystals. Setup
 * lets the base fill the cell first and then adds to it.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Something on offer, with its price. A long press tells more.</summary>
public sealed partial class VirtualLiveShopCell : AvatarCell
{
    [Part] private readonly SceneObject paidJewelObject = null!;
    [Part] private readonly SceneObject coinOrJewelObject = null!;
    [Part] private readonly CustomText paidJewelCostText = null!;
    [Part] private readonly CustomText coinCostText = null!;
    [Part] private readonly CustomText jewelCostText = null!;

    public override void Setup(AvatarThing data, TweenRotation newIconMaster)
    {
        base.Setup(data, newIconMaster);
        // The &= can only take the mark away, so it has to come after the base.
        IsNew &= !data.IsTicked; // What is the player's is no news.
        // Cast without a test: other data than an offer throws here.
        var offer = (ViewData)data;
        paidJewelObject.SetActive(offer.IsCostPaidJewel);
        coinOrJewelObject.SetActive(!offer.IsCostPaidJewel);
        MasterVirtualShopItem item = offer.MasterVirtualShopItem;
        (paidJewelCostText.Content, coinCostText.Content, jewelCostText.Content) = (Number(item.costPaidJewel), Number(item.costVirtualCoin), Number(item.costJewel));
    }

    protected override void OnLongPress() => ScreenManager.Instance.Show1ButtonDialog<CommonDetailDialog>()?.Setup(Data.Resource);

    /// <summary>
    /// A cost that is not set reads 0, and 12000 reads 12,000 whatever the system's language.
    /// </summary>
    private static string Number(int? cost) => (cost ?? 0).ToString("N0", CultureInfo.InvariantCulture);
}
