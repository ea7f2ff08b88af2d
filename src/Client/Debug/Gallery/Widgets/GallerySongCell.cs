using System.Globalization;

namespace Velmo;

/// <summary>A song in a list.</summary>
public sealed class GallerySongCell : ListViewItem
{
    private static readonly string[] Jackets = ["jacket_ferry", "jacket_antenna", "jacket_gear"];

    [Part] private readonly UIPartsThumbnail jacket = null!;
    [Part] private readonly Text title = null!;
    [Part] private readonly Text artist = null!;
    [Part] private readonly Text level = null!;

    public override void SetData(int index)
    {
        base.SetData(index);
        jacket.Load("thumbnail/music_jacket", Jackets[index % Jackets.Length]);
        title.Content = string.Create(CultureInfo.InvariantCulture, $"Song {index + 1}");
        artist.Content = WordingManager.Get($"WORD_UNIT_{(UnitType)(1 + index % 6)}".ToUpperInvariant());
        level.Content = (5 + index * 7 % 28).ToString(CultureInfo.InvariantCulture);
    }
}
