/*
 * Shows a song before purchase: credits, versions, difficulties, price and a playing preview.
 * Setup fills everything, and the base class's Offer receives the item together with the answer
 * whether the player can pay. The toggle group switches between the page objects, of which
 * ShowPage leaves one active.
 */
namespace Velmo;

/// <summary>A record in one's hands: what it sounds like, how hard it is, who is on it, and what it costs.</summary>
public sealed class MusicShopDetailDialog : ShopPurchaseDialogBase
{
    private const float CELL_WIDTH = 200;

    [Part] private readonly UIPartsThumbnail itemImage = null!;
    [Part] private readonly CustomText itemNameText = null!;
    [Part] private readonly CustomText lyricistText = null!;
    [Part] private readonly CustomText composerText = null!;
    [Part] private readonly CustomText arrangerText = null!;
    [Part] private readonly CustomText crystalHaveText = null!;
    [Part] private readonly CustomText crystalRequireText = null!;
    [Part] private readonly RectTransform itemLayout = null!;
    [Part] private readonly CustomIndexToggleGroup indexToggleGroup = null!;
    [Part] private readonly SceneObject[] pageObjects = null!;
    [Part] private readonly SceneObject versionInfoRoot = null!;
    [Part] private readonly SceneObject mvObject = null!;
    [Part] private readonly SongPreview preview = null!;

    public void Setup(MusicShopCellViewData item)
    {
        // Needs an item whose music is set; the shop's ListGoods drops songs without it.
        MasterMusic song = item.MusicAll.music!;
        itemNameText.Content = TextMarkup.Escape(song.title ?? "");
        (lyricistText.Content, composerText.Content, arrangerText.Content) = (song.lyricist ?? "", song.composer ?? "", song.arranger ?? "");
        itemImage.Load(AssetBundleNames.GetMusicJacketThumbnailName(), song.assetbundleName!);
        foreach (MasterMusicVocal vocal in item.MusicAll.musicVocals ?? []) Templates.Create<MusicShopDetailVersionInfoCell>(versionInfoRoot).Setup(vocal);
        mvObject.SetActive(item.MusicAll.haveMV);
        ShowDifficulties(item.MusicAll.musicDifficulties ?? []);
        // ShowPrice runs first, as an argument: it fills the price texts and returns whether the
        // song cards suffice.
        Offer(item, ShowPrice(item.Price));
        // Subscribed before the index is initialized, so that a change raised by that call already
        // reaches ShowPage.
        indexToggleGroup.OnSelectedIndexChanged += ShowPage;
        indexToggleGroup.InitializeSelectIndex(0);
        // The version to play depends on the default music type in the locally stored settings.
        preview.Play(MusicUtility.GetMasterMusicVocal(item.MusicAll, ApplicationLocalSettings.LoadFromStorage().DefaultMusicType));
    }

    private void ShowDifficulties(MasterMusicDifficulty[] charts)
    {
        // The row is made as wide as its cells: 5 charts give 5 * 200 = 1000. The height stays.
        itemLayout.Size = itemLayout.Size with { X = charts.Length * CELL_WIDTH };
        // Lowest play level first, whatever order the master data has.
        foreach (MasterMusicDifficulty chart in charts.OrderBy(static it => it.playLevel))
            Templates.Create<UIPartsMusicLevelUnit>(itemLayout.SceneObject).Setup(chart.musicDifficulty ?? "", chart.playLevel);
    }

    private bool ShowPrice(int? price)
    {
        if (price is null) LogUtility.LogError("必要クリスタルが見つからなかった");
        int held = UserResourceFactory.GetHaveQuantity(MasterMaterial.SONG_CARD, UserResource.RESOURCE_TYPE_MATERIAL);
        // A comparison with null is false, so a song without a price cannot be paid for, although
        // the texts below show 0.
        bool canPay = held >= price;
        crystalHaveText.Content = $"<color={(canPay ? ColorUtility.FONT_COLOR_CODE_BLACK : ColorUtility.FONT_COLOR_CODE_PINK)}>{held:N0}</color>";
        crystalRequireText.Content = $"{price ?? 0}";
        MessageBodyText!.SetWordingText(
            "MSG_MUSIC_SHOP_PURCHASE", WordingManager.Get("WORD_MUSIC_CARD"), $"<color={ColorUtility.FONT_COLOR_CODE_PINK}>{price ?? 0}</color>");
        return canPay;
    }

    /// <summary>
    /// Page objects and toggles are matched by position. An index outside the array turns all pages
    /// off.
    /// </summary>
    private void ShowPage(int index)
    {
        for (int i = 0; i < pageObjects.Length; i++) pageObjects[i].SetActive(i == index);
    }
}
