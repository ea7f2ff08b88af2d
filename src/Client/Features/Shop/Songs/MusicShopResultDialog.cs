/*
 * Shows the title and jacket of a song just bought and plays the purchase sound; the caller hands
 * over the jacket as an already loaded texture.
 */
namespace Velmo;

/// <summary>The song is the player's.</summary>
public sealed class MusicShopResultDialog : Common1ButtonDialog
{
    [Part] private readonly CustomRawImage itemImage = null!;
    [Part] private readonly CustomText itemNameText = null!;

    public void Setup(MasterMusicAll song, Texture? jacket)
    {
        itemNameText.Content = TextMarkup.Escape(song.music?.title ?? "");
        itemImage.Texture = jacket;
        SoundManager.Instance.PlaySEOneShot("SE_BUY");
    }
}
