/*
 * Fills a header panel with the player's crystals and, for a draw that has a ceiling item, with
 * the count of that item. Setup picks the item, fills what depends on the draw, slides the second
 * panel in or out, and then has UpdateInfo write the amounts. Later changes of the item's count
 * come through an event of the player's data, which is held from OnCreated to OnDestroyed.
 */
namespace Velmo;

/// <summary>The player's crystals, and how far the way to a sure card has come.</summary>
public sealed class GachaHeaderExtension : HeaderExtensionBase
{
    /// <summary>How far the panel of the ceiling items goes on behind the other one.</summary>
    private const float Overlap = 42;

    [Part] private readonly LayoutGroup purse = null!;
    [Part] private readonly CustomText currencyTotalText = null!;
    [Part] private readonly CustomText currencyPaidChargeText = null!;
    [Part] private readonly RectTransform ceilItemPlace = null!;
    [Part] private readonly TweenPosition ceilItemRoot = null!;
    [Part] private readonly UITextureLoader ceilItemTextureLoader = null!;
    [Part] private readonly CustomText ceilItemNumText = null!;
    [Part] private readonly CustomText ceilItemGoalText = null!;
    [Part] private readonly CustomButton exchangeButton = null!;
    private MasterGachaCeilItem? masterCeilItem;
    /// <summary>
    /// Where the panel is heading, not what can be seen: it is false already while the panel still
    /// slides away.
    /// </summary>
    private bool isCeilItemShown;

    public override string PrefabPath => HeaderExtensionNames.GACHA_PREFAB_NAME;

    private static UserDataManager Player => UserDataManager.Instance;

    /// <param name="gachaId">0 while no draw is open.</param>
    public void Setup(int gachaId)
    {
        masterCeilItem = MasterDataManager.Instance.GetMasterGachaCeilItemByGachaId(gachaId);
        if (masterCeilItem is not null) ShowCeilItem(masterCeilItem);
        // Moves only when an item appears or disappears. Between two draws that both have one, the
        // panel stays and just its contents change.
        if (isCeilItemShown != (masterCeilItem is not null)) MoveCeilItem();
        UpdateInfo();
    }

    public override void UpdateInfo()
    {
        UserGamedata.ChargedCurrency? crystals = Player.information?.userGamedata?.chargedCurrency;
        currencyTotalText.Content = $"{crystals?.Total ?? 0:N0}";
        currencyPaidChargeText.SceneObject.SetActive(crystals?.paid > 0);
        currencyPaidChargeText.SetWordingText("MSG_GACHA_PAID", crystals?.paid ?? 0);
        // The width read on the next line depends on the texts set above, so the layout has to be
        // rebuilt first. With a purse 300 wide, X becomes 42 - 300 = -258.
        purse.Rebuild();
        ceilItemPlace.AnchoredPosition = ceilItemPlace.AnchoredPosition with { X = Overlap - ((RectTransform)purse.Transform).Size.X };
        UpdateCeilItem();
    }

    public void OnClickExchange()
    {
        ScreenManager.Instance.BootArgObject = masterCeilItem!.gachaId;
        ScreenManager.Instance.PushUIScreen(MenuScreenType.GachaItemExchange);
    }

    protected override void OnCreated() => Player.OnUpdateGachaCeilItem += OnUpdateGachaCeilItem;

    protected override void OnDestroyed()
    {
        // Player goes through the manager's instance, so it is asked for only while that exists.
        if (UserDataManager.ExistsInstance) Player.OnUpdateGachaCeilItem -= OnUpdateGachaCeilItem;
    }

    private void ShowCeilItem(MasterGachaCeilItem item)
    {
        ceilItemTextureLoader.Load(AssetBundleNames.GetGachaItemThumbnailName(), item.assetbundleName ?? "");
        int price = GachaUtility.GetCeilPrice(item.gachaId);
        // A price of 0 means that no open list sells anything for this draw's items, so the button
        // is off and the text is the one for later.
        exchangeButton.Enabled = price > 0;
        ceilItemGoalText.SetWordingText(price > 0 ? "MSG_GACHA_CEIL_GOAL" : "MSG_GACHA_CEIL_LATER", price);
    }

    /// <summary>It comes by itself when it is switched on; one that is still going turns round.</summary>
    private void MoveCeilItem()
    {
        isCeilItemShown = !isCeilItemShown;
        // A callback left from a slide out that was interrupted would otherwise switch the panel
        // off after it has turned round to come in.
        ceilItemRoot.ClearCallback();
        if (!ceilItemRoot.SceneObject.ActiveSelf) ceilItemRoot.SceneObject.SetActive(true);
        else if (isCeilItemShown) ceilItemRoot.Play(TweenBase.PlayDirection.Forward);
        else
        {
            ceilItemRoot.SetCallback(static it => it.SceneObject.SetActive(false));
            ceilItemRoot.Play(TweenBase.PlayDirection.Back);
        }
    }

    private void OnUpdateGachaCeilItem(UserGachaCeilItem[] items) => UpdateCeilItem();

    private void UpdateCeilItem()
    {
        // A player without an entry for the item has 0 of it.
        if (masterCeilItem is not null) ceilItemNumText.Content = $"{Player.GetGachaCeilItem(masterCeilItem.id)?.quantity ?? 0:N0}";
    }
}
