/*
 * Fills the one-button window shown after a purchase with the song's jacket, title, singers and
 * credits, then plays a sound. The overload that takes a cell passes on the cell's data and image
 * texture.
 */
namespace Velmo;

/// <summary>The version is the player's.</summary>
public sealed class AnotherVocalShopResultDialog : Common1ButtonDialog
{
    [Part] private readonly CustomRawImage itemImage = null!;
    [Part] private readonly CustomText itemNameText = null!;
    [Part] private readonly CustomText vocalText = null!;
    [Part] private readonly CustomText composer = null!;
    [Part] private readonly CustomText lyricist = null!;
    [Part] private readonly CustomText arranger = null!;

    public void SetupMusic(AnotherVocalShopCell cell) => SetupMusic(cell.Data, cell.ImageTexture);

    public void SetupMusic(AnotherVocalShopCellViewData item, Texture? jacket)
    {
        // ListGoods drops items whose song has no music record, which is what the null-forgiving
        // read relies on.
        MasterMusic song = item.MusicAll.music!;
        itemNameText.Content = TextMarkup.Escape(song.title ?? "");
        itemImage.Texture = jacket;
        vocalText.Content = item.SingerNames;
        (composer.Content, lyricist.Content, arranger.Content) = (song.composer ?? "", song.lyricist ?? "", song.arranger ?? "");
        SoundManager.Instance.PlaySEOneShot("SE_BUY");
    }
}
