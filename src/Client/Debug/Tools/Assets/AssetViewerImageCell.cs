namespace Velmo;

/// <summary>A picture with its name.</summary>
public class AssetViewerImageCell : ListViewItem
{
    [Part] private readonly AssetPicture picture = null!;
    [Part] private readonly Text nameText = null!;

    protected virtual int MostLetters => 20;

    public AssetEntry Entry { get; private set; }

    public void Setup(AssetEntry entry)
    {
        if (Entry == entry) return;
        Entry = entry;
        nameText.Content = entry.Shorten(MostLetters);
        picture.Show(entry.Bundle, entry.File);
    }
}
