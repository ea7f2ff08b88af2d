/*
 * Shows one thing on a shop's list and passes on what the player decides about it. Setup fills the
 * view and keeps the data, so it has to run before a click. OnClickCell opens the lock dialog or
 * the detail dialog, and OK in the latter ends in OnUpgrade or OnPurchase, depending on the level
 * on offer.
 */
namespace Velmo;

/// <summary>Something for the town on its shop's stall: what it does, and for whom.</summary>
public sealed class AreaShopCell : ListViewItem
{
    [Part] private readonly UITextureLoader imageLoader = null!;
    [Part] private readonly CustomRawImage itemImage = null!;
    [Part] private readonly CustomText itemNameText = null!;
    [Part] private readonly CustomText levelText = null!;
    [Part] private readonly CustomText effectText = null!;
    [Part] private readonly AreaItemTargetView target = null!;
    [Part] private readonly PriceTags price = null!;
    [Part] private readonly SceneObject lockObject = null!;
    [Part] private readonly SceneObject soldOutObject = null!;
    [Part] private readonly CustomButton button = null!;

    /// <summary>It was bought.</summary>
    public Action<AreaShopCell>? OnPurchase { get; set; }

    /// <summary>It has reached its next level.</summary>
    public Action<AreaShopCell>? OnUpgrade { get; set; }

    public AreaShopCellViewData Data { get; private set; } = null!;

    public Texture? ImageTexture => itemImage.Texture;

    public void Setup(AreaShopCellViewData viewData)
    {
        Data = viewData;
        itemNameText.Content = viewData.MasterAreaItem.name ?? "";
        // A thing of level 2 or above that can still be had is announced as the next level; once
        // sold out, its level is simply stated.
        levelText.SetWordingText(viewData is { IsUpgrade: true, IsSoldOut: false } ? "MSG_AREA_ITEM_NEXT_LEVEL" : "MSG_AREA_ITEM_LEVEL", viewData.MasterAreaItemLevel.level);
        effectText.Content = viewData.Effect;
        target.Show(viewData.MasterAreaItemLevel);
        // Coins alone are shown here; ShowPrice in the detail dialog handles the other costs, too.
        // When sold out, the sequence is empty and no price is passed.
        price.Setup((viewData.MasterShopItem.costs ?? []).Select(static it => it.cost).OfType<UserResource>().Where(it => it.resourceType == UserResource.RESOURCE_TYPE_COIN && !viewData.IsSoldOut));
        lockObject.SetActive(viewData.IsLocked);
        soldOutObject.SetActive(viewData.IsSoldOut);
        // A locked thing stays clickable, as the click explains what is missing.
        button.Enabled = !viewData.IsSoldOut;
        imageLoader.Load("thumbnail/areaitem", viewData.MasterAreaItem.assetbundleName!, null, null);
    }

    public void OnClickCell()
    {
        if (Data.IsLocked) ScreenManager.Instance.Show1ButtonDialog<AreaShopLockDialog>()?.Setup(Data.MasterAreaItem, ImageTexture, Data.MasterShopItem.releaseConditionId);
        else ScreenManager.Instance.Show2ButtonDialog<AreaShopDetailDialog>(OnClickDetailOK)?.Setup(Data, ImageTexture);
    }

    private void OnClickDetailOK()
    {
        if (Data.IsUpgrade) OnUpgrade?.Invoke(this);
        else OnPurchase?.Invoke(this);
    }
}
