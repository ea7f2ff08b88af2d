/*
 * Fills in the song's title and jacket and the version's vocal information, then starts the
 * preview of that version. It offers no purchase and has no price.
 */
namespace Velmo;

/// <summary>Tells who sings a version, and lets it be heard.</summary>
public sealed class AnotherVocalShopDetailDialog : Common1ButtonDialog
{
    [Part] private readonly UIPartsThumbnail itemImage = null!;
    [Part] private readonly CustomText itemNameText = null!;
    [Part] private readonly CustomText vocalText = null!;
    [Part] private readonly SongPreview preview = null!;

    public void Setup(AnotherVocalShopCellViewData item)
    {
        MasterMusic song = item.MusicAll.music!;
        // Markup characters in a title are escaped, and a missing title becomes an empty text.
        itemNameText.Content = TextMarkup.Escape(song.title ?? "");
        vocalText.Content = MusicUtility.GetVocalInfoStr(item.MusicVocal, addVo: true);
        itemImage.Load(AssetBundleNames.GetMusicJacketThumbnailName(), song.assetbundleName!);
        preview.Play(item.MusicVocal);
    }
}
