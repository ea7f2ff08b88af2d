/*
 * Shows what was bought and plays the purchase sound during Setup. The design's name comes from
 * the shop item, the colour's name from the costume part, and a missing name becomes an empty
 * text.
 */
namespace Velmo;

/// <summary>The tailor has sewn it.</summary>
public sealed class CostumeShopResultDialog : Common1ButtonDialog
{
    [Part] private readonly OutfitThumbnails outfit = null!;
    [Part] private readonly CustomText costumeNameText = null!;
    [Part] private readonly CustomText colorNameText = null!;

    public void Setup(MasterCostume3DShopItem shopItem, MasterCostume3D costume3D)
    {
        (costumeNameText.Content, colorNameText.Content) = (shopItem.name ?? "", costume3D.colorName ?? "");
        outfit.Setup(shopItem.bodyCostume3dId, shopItem.headCostume3dId);
        SoundManager.Instance.PlaySEOneShot("SE_BUY");
    }
}
