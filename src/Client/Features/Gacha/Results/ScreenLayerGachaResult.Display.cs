/*
 * Fills the result screen from the response and behaviour that SetData stored. InitializeDisplay
 * runs each time the screen is set up, before the cards are dealt, and decides by switching
 * thumbnails on or off which of them are dealt. It then sets up the button for another draw and
 * the ceiling items that came with this one.
 */
namespace Velmo;

/// <summary>What the screen shows of a draw.</summary>
public sealed partial class ScreenLayerGachaResult
{
    /// <summary>Made when a draw first needs them, and kept for the next.</summary>
    private readonly List<UIPartsCardThumbnailXL> cardThumbnails = [];

    [Part] private readonly TweenBase newReferenceTween = null!;
    [Part] private readonly SceneObject sendWaitingRoomDisplay = null!;
    [Part] private readonly CustomButton reSpinButton = null!;
    [Part] private readonly CustomText reSpinText = null!;
    [Part] private readonly CustomText reSpinCostResourceQuantityText = null!;
    [Part] private readonly CustomImage respinButtonIcon = null!;
    [Part] private readonly SceneObject gottenCeilItemRoot = null!;
    [Part] private readonly UITextureLoader gottenCeilItemTextureLoader = null!;
    [Part] private readonly CustomText gottenCeilItemNumText = null!;

    private void InitializeDisplay()
    {
        UserGachaSpinObtainPrize[] prizes = response.obtainPrizes ?? [];
        for (int i = 0; i < prizes.Length; i++) ShowCard(i, prizes[i]);
        // Thumbnails left from a bigger draw are hidden: after ten cards, a draw of one switches
        // off those with index 1 to 9. Otherwise they would be dealt too.
        for (int i = prizes.Length; i < cardThumbnails.Count; i++) cardThumbnails[i].SceneObject.SetActive(false);
        // Shown as soon as one of the cards is not new to the player.
        sendWaitingRoomDisplay.SetActive(prizes.Any(static it => !it.newFlg));
        ShowWayToDrawAgain();
        ShowCeilItems(response.obtainGachaCeilItems ?? []);
    }

    private void ShowCard(int index, UserGachaSpinObtainPrize prize)
    {
        // Adds at most one thumbnail, which is enough because the indexes come in order from 0.
        if (index == cardThumbnails.Count) cardThumbnails.Add(Templates.Create<UIPartsCardThumbnailXL>(cardRoot.SceneObject));
        UIPartsCardThumbnailXL card = cardThumbnails[index];
        card.SceneObject.SetActive(true);
        card.SetSize(UIPartsThumbnail.Size.XL);
        var data = new CardThumbnailViewDataBase(prize.card!);
        card.Setup(data, OnClickCard);
        // A card without master data glows as rarity 0.
        card.Glow(data.MasterCard?.rarity ?? 0);
        card.SetGettingResourceDisplay(newReferenceTween, prize.newFlg);
    }

    /// <summary>Not for what can be had once, nor after the last ticket.</summary>
    private void ShowWayToDrawAgain()
    {
        // The button that guarantees a high rarity once counts as single use only in a beginner's
        // draw; elsewhere it can be pressed again.
        bool isOnce = behaviour.Type == GachaBehaviorEnum.once_a_day
            || (behaviour.Type == GachaBehaviorEnum.over_rarity_4_once && Master.GetMasterGacha(behaviour.gachaId)?.Type == GachaTypeEnum.beginner);
        // Compares what is left now with the price: 4 tickets left at a price of 10 hide the
        // button. Crystals are not checked here, as Spin answers a shortage of them with its own
        // dialog.
        bool wasLast = behaviour.costResourceType == UserResource.RESOURCE_TYPE_GACHA_TICKET
            && GachaUtility.GetHaveGachaResourceQuantity(behaviour.costResourceType, behaviour.costResourceId) < behaviour.costResourceQuantity;
        reSpinButton.SceneObject.SetActive(!isOnce && !wasLast);
        reSpinText.SetWordingText("MSG_GACHA_SPIN_MORE", behaviour.spinCount);
        reSpinCostResourceQuantityText.Content = $"{behaviour.costResourceQuantity:N0}";
        respinButtonIcon.SpriteName = GachaUtility.GetResourceIconName(behaviour.costResourceType);
    }

    private void ShowCeilItems(UserResource[] items)
    {
        gottenCeilItemRoot.SetActive(items.Length > 0);
        if (items.Length == 0) return;
        // Adds up all entries, so 10 and 5 show as "+15", while the picture is that of the one
        // item belonging to the draw.
        gottenCeilItemNumText.Content = $"+{items.Sum(static it => it.quantity):N0}";
        MasterGachaCeilItem? item = Master.GetMasterGachaCeilItemByGachaId(behaviour.gachaId);
        // Without master data for the item the picture is hidden and an error logged, but the
        // number stays.
        gottenCeilItemTextureLoader.SceneObject.SetActive(item is not null);
        if (item is not null) gottenCeilItemTextureLoader.Load(AssetBundleNames.GetGachaItemThumbnailName(), item.assetbundleName ?? "");
        else LogUtility.LogError("MasterGachaCeilItemが見つからない. gachaId.{0}", behaviour.gachaId);
    }
}
