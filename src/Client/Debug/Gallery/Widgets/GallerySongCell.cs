/*
 * Fills a list row with the song that FindSong gives for its index, so a list longer than the
 * songs repeats them.
 */
using System.Globalization;

namespace Velmo;

/// <summary>A song in a list.</summary>
public sealed class GallerySongCell : ListViewItem
{
    [Part] private readonly UIPartsThumbnail jacket = null!;
    [Part] private readonly Text title = null!;
    [Part] private readonly Text artist = null!;
    [Part] private readonly Text level = null!;

    public override void SetData(int index)
    {
        base.SetData(index);
        MasterMusic song = SignedInPage.FindSong(index);
        jacket.Load("thumbnail/music_jacket", song.assetbundleName!);
        title.Content = song.title!;
        artist.Content = song.composer!;
        // The level is made up from the index, not read from the song: index 5 gives 35 % 28 = 7,
        // so 12.
        level.Content = (5 + index * 7 % 28).ToString(CultureInfo.InvariantCulture);
    }
}
