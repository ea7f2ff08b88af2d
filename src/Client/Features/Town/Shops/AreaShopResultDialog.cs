/*
 * Shows what was bought or raised, with the change of level and a taller window when it was an
 * upgrade.
 */
namespace Velmo;

/// <summary>Something for the town is the player's, or has reached its next level.</summary>
public sealed class AreaShopResultDialog : Common1ButtonDialog
{
    private const float ExchangeResultHeight = 614, UpgradeResultHeight = 770, Width = 1120;

    [Part] private readonly CustomRawImage itemImage = null!;
    [Part] private readonly CustomText itemNameText = null!;
    [Part] private readonly UIPartsNumberChanger numberChanger = null!;

    public void SetupAreaItem(AreaShopCellViewData item, Texture? image)
    {
        itemImage.Texture = image;
        itemNameText.Content = item.MasterAreaItem.name ?? "";
        numberChanger.SceneObject.SetActive(item.IsUpgrade);
        int level = item.MasterAreaItemLevel.level;
        // The level is the one just reached: 4 shows 3 to 4. After a purchase this runs too, but
        // the changer is hidden.
        numberChanger.SetUp(level - 1, level);
        ChangeWindowSize(Width, item.IsUpgrade ? UpgradeResultHeight : ExchangeResultHeight, 0, 0);
    }
}
