/*
 * Shows a thing with its effect and price, and asks whether to buy it or raise its level. Setup
 * stores isUpgrade, on which titles, levels and OnBought depend, and fills the view through
 * ShowItem. ShowPrice then does two things at once: it shows the costs and works out whether the
 * player can pay, which Setup passes on to Offer.
 */
namespace Velmo;

/// <summary>Asks before something for the town is bought or raised by a level.</summary>
public sealed class AreaShopDetailDialog : ShopPurchaseDialogBase
{
    private const float Width = 1120, WithoutMaterials = 690;

    [Part] private readonly CustomRawImage itemImage = null!;
    [Part] private readonly CustomText itemNameText = null!;
    [Part] private readonly CustomText effectText = null!;
    [Part] private readonly AreaItemTargetView target = null!;
    [Part] private readonly CustomText levelText = null!;
    [Part] private readonly CustomText coinRequireText = null!;
    [Part] private readonly CustomText coinHaveText = null!;
    [Part] private readonly UserResourcePriceRow price = null!;
    [Part] private readonly SceneObject nextLevelContainer = null!;
    [Part] private readonly CustomText nextLevelText = null!;
    [Part] private readonly CustomButton infoButton = null!;
    private bool isUpgrade;

    protected override AfterErrorDetectionType OnFailure => AfterErrorDetectionType.RetryCancel;

    protected override bool IsUpgrade => isUpgrade;

    public void Setup(AreaShopCellViewData item, Texture? texture)
    {
        // Comes first, as ShowItem below reads the field.
        isUpgrade = item.IsUpgrade;
        itemImage.Texture = texture;
        header!.TitleKey = isUpgrade ? "WORD_LEVELUP_ITEM" : "WORD_PURCHASE_ITEM";
        SetWording(positiveButtonLabel, isUpgrade ? "WORD_LEVEL_UP" : "WORD_PURCHASE_ITEM");
        ShowItem(item);
        Offer(item, ShowPrice(item.MasterShopItem.costs ?? []));
    }

    public void OnClickInfoButton() => ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
        "WORD_AREA_ITEM_EFFECT", "MSG_AREA_ITEM_EFFECT", "WORD_OK", null, DialogSize.Medium);

    /// <summary>The town knows of it before it is put up there.</summary>
    protected override void OnBought()
    {
        // An upgrade skips this step. A purchase hands the areas on to the town, provided that the
        // list is known and the town's layer exists.
        if (!isUpgrade && UserDataManager.Instance.AreaList is { } areas)
            ScreenManager.Instance.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area)?.AreaController.CreateAreaResponseData(areas);
    }

    private void ShowItem(AreaShopCellViewData item)
    {
        int level = item.MasterAreaItemLevel.level;
        itemNameText.Content = item.MasterAreaItem.name ?? "";
        effectText.Content = item.MasterAreaItemLevel.sentence ?? "";
        target.Show(item.MasterAreaItemLevel);
        // The data hold the level that one gets, so an upgrade to 3 shows 2 here and 3 as the
        // next; a purchase shows its own level and hides the next.
        levelText.Content = $"{(isUpgrade ? level - 1 : level)}";
        nextLevelText.Content = $"{level}";
        nextLevelContainer.SetActive(isUpgrade);

        // Guests sing with every unit, which takes some words.
        infoButton.SceneObject.SetActive(item.MasterAreaItemLevel.targetUnit == MasterAreaItemLevel.TARGET_UNIT_VOKARI);
    }

    /// <returns>Whether the player can pay. What costs no coins cannot be bought here.</returns>
    private bool ShowPrice(MasterShopItemCost[] costs)
    {
        // A key that is missing from a lookup gives an empty sequence, so both parts can be read
        // without a check.
        ILookup<bool, UserResource> parts = costs.Select(static it => it.cost!).ToLookup(static cost => cost.resourceType == UserResource.RESOURCE_TYPE_COIN);
        bool isCovered = price.Setup(parts[false]), hasMaterials = parts[false].Any();
        price.SceneObject.SetActive(hasMaterials);
        if (!hasMaterials) ChangeWindowSize(Width, WithoutMaterials, 0, 0);
        int coins = UserResourceFactory.GetHaveQuantity(0, UserResource.RESOURCE_TYPE_COIN);
        // If several coin costs are listed, the last one counts.
        UserResource? coinCost = parts[true].LastOrDefault();
        if (coinCost is null) LogUtility.LogError("coin is not registerd.");
        // Having exactly enough will do: at a cost of 500, 500 coins pass and 499 do not.
        bool isShort = coinCost is not null && coins < coinCost.quantity;
        coinRequireText.Content = coinCost is null ? "" : $"{coinCost.quantity:N0}";
        coinHaveText.Content = $"<color={(isShort ? ColorUtility.FONT_COLOR_CODE_PINK : ColorUtility.FONT_COLOR_CODE_BLACK)}>{coins:N0}</color>";
        // Materials and coins must both suffice; one cannot make up for the other.
        return isCovered && coinCost is not null && !isShort;
    }
}
