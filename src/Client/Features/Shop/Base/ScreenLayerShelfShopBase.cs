namespace Velmo;

/// <summary>A shop with a room of its own, somebody behind the counter, and shelves. What lies there, and in which order, is said by each shop.</summary>
public abstract class ScreenLayerShelfShopBase<TItem> : ScreenLayerAreaShopBase
    where TItem : ShopCellViewData
{
    [Part] protected readonly TweenRotation newBadgeMaster = null!;
    [Part] private readonly SceneObject noneInfo = null!;
    [Part] private readonly UITextureLoader room = null!;
    [Part] private readonly Shopkeeper keeper = null!;
    private ReadHistoryData readHistory = null!;
    private TItem[] goods = [];
    private TItem[] viewDataList = [];

    /// <summary>The picture behind the counter.</summary>
    public string Backdrop { get; set; } = "";

    /// <summary>What is said to whoever comes in.</summary>
    public string Welcome { get; set; } = "";

    /// <summary>What is said to whoever taps the person behind the counter.</summary>
    public string Chat { get; set; } = "";

    /// <summary>The help for whoever is here for the first time.</summary>
    protected virtual string HelpType => "";

    public void OnClickKeeper() => keeper.Speak("w-happy-point01", "face_wink", WordingManager.Get(Chat));

    protected abstract IEnumerable<TItem> ListGoods();

    /// <summary>Those that are shown now, in their order.</summary>
    protected abstract IEnumerable<TItem> Choose(TItem[] all);

    /// <summary>Comes after the shelves were filled.</summary>
    protected virtual void OnShown(TItem[] shown) { }

    protected abstract void SetupCell(ListViewItem cell, TItem item);

    protected abstract void OnPurchaseItem(ShopCell cell);

    protected override void OnCreated()
    {
        base.OnCreated();
        listView.OnInstantiate = cell => ((ShopCell)cell).OnPurchase = OnPurchaseItem;
    }

    /// <summary>The room is there before it grows.</summary>
    protected override void OnBoot()
    {
        base.OnBoot();
        room.Load(AssetBundleNames.GetScenarioBackgroundName(Backdrop), Backdrop, _ => ScreenBootDone(), _ => ScreenBootDone());
    }

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        readHistory = ReadHistoryData.LoadFromStorage();
        RefreshViewData();
        keeper.Come(() => keeper.Speak("w-happy-wave01", "face_joy", WordingManager.Get(Welcome)));
        if (HelpType.Length > 0) TutorialUtility.ShowTutorialSlideByType(HelpType);
    }

    /// <summary>Whatever was shown last is new no more.</summary>
    protected override void OnWillExit()
    {
        readHistory.ShopItemIds!.UnionWith(viewDataList.Select(static item => item.MasterShopItem.id));
        ReadHistoryData.SaveToStorage(readHistory);
        base.OnWillExit();
    }

    protected override void OnExited()
    {
        keeper.Go();
        room.Unload();
    }

    /// <summary>A choice of songs shows the same pictures, and lets them go itself.</summary>
    protected static void ReleaseJackets()
    {
        if (Manager.GetNextUIScreenType() is not (MenuScreenType.FreeLiveMusicSelect or MenuScreenType.ChallengeLiveMusicSelect))
            AssetManager.Instance.Dispose(AssetBundleNames.GetMusicJacketThumbnailName(), true);
    }

    /// <summary>The player has seen what they have bought.</summary>
    protected void FinishPurchase()
    {
        RefreshViewData();
        ScreenLayerInsertNoti.Tell();
    }

    /// <summary>Reads again what the player can have. The list stays where it is.</summary>
    protected void RefreshViewData()
    {
        userShop = UserDataManager.Instance.GetShop(shopId);
        goods = [.. ListGoods()];
        ShowGoods();
    }

    /// <summary>Another tab, filter or order.</summary>
    protected void RefreshList()
    {
        ShowGoods();
        listView.SetContentPosition(default);
    }

    /// <summary>The items of the player's record that are on sale now, with what one gets.</summary>
    protected IEnumerable<(MasterShopItem Item, UserShopItem Own, ResourceBoxDetail Goods)> ListOwnOffers() =>
        from own in userShop?.userShopItems ?? []
        let item = MasterDataManager.Instance.GetMasterShopItem(shopId, own.shopItemId)
        where item is not null
        let found = ShopCellViewData.FindGoods(item)
        where found is not null
        select (item, own, found);

    private void ShowGoods()
    {
        viewDataList = [.. Choose(goods)];
        foreach (TItem item in viewDataList) item.IsNew = !item.IsSoldOut && !readHistory.ShopItemIds!.Contains(item.MasterShopItem.id);
        noneInfo.SetActive(viewDataList.Length == 0);
        listView.Fill<ListViewItem, TItem>(viewDataList, SetupCell, isSnap: false);
        OnShown(viewDataList);
    }
}
