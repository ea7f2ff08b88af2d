/*
 * Fills the song's names, jacket and credits, offers the version at its price and starts a preview
 * of it. A toggle switches between the pages, and the way the cell was pressed decides which one
 * comes first.
 */
namespace Velmo;

/// <summary>Asks before a version of a song is bought, and lets it be heard.</summary>
public sealed class AnotherVocalPurchaseConfirmDialog : ShopPurchaseDialogBase
{
    [Part] private readonly UIPartsThumbnail itemImage = null!;
    [Part] private readonly CustomText itemNameText = null!;
    [Part] private readonly CustomText vocalText = null!;
    [Part] private readonly CustomText composer = null!;
    [Part] private readonly CustomText lyricist = null!;
    [Part] private readonly CustomText arranger = null!;
    [Part] private readonly UserResourcePriceRow price = null!;
    [Part] private readonly CustomIndexToggleGroup toggle = null!;
    [Part] private readonly SceneObject[] pages = null!;
    [Part] private readonly SongPreview preview = null!;

    /// <param name="isLongTap">Begins with who has made the song.</param>
    public void Setup(AnotherVocalShopCell cell, bool isLongTap) => Setup(cell.Data, isLongTap);

    public void Setup(AnotherVocalShopCellViewData item, bool isLongTap)
    {
        MasterMusic song = item.MusicAll.music!;
        // The title is escaped so that markup characters in it are shown as plain text.
        itemNameText.Content = TextMarkup.Escape(song.title ?? "");
        vocalText.Content = item.SingerNames;
        (composer.Content, lyricist.Content, arranger.Content) = (song.composer ?? "", song.lyricist ?? "", song.arranger ?? "");
        itemImage.Load(AssetBundleNames.GetMusicJacketThumbnailName(), song.assetbundleName!);
        // A missing cost list counts as an empty one, and the price row's result goes on to Offer
        // with the item.
        Offer(item, price.Setup((item.MasterShopItem.costs ?? []).Select(static it => it.cost!)));
        toggle.OnSelectedIndexChanged += ShowPage;
        // Index 1 is the page with the credits, for a long press; an ordinary tap begins at 0.
        toggle.InitializeSelectIndex(isLongTap ? 1 : 0);
        preview.Play(item.MusicVocal);
    }

    private void ShowPage(int index)
    {
        // Every page is set on each change, so at most one is active, and an index outside the
        // array hides them all.
        for (int i = 0; i < pages.Length; i++) pages[i].SetActive(i == index);
    }
}
