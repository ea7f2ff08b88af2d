/*
 * Shows one asset's name with either its picture or a placeholder, as the page demands. Setup
 * fills the cell, and OnDisabled lets go of the picture.
 */
namespace Velmo;

/// <summary>A picture with its name.</summary>
public class AssetViewerImageCell : ListViewItem
{
    [Part] private readonly AssetPicture picture = null!;
    [Part] private readonly SceneObject placeholder = null!;
    [Part] private readonly Text nameText = null!;
    private (AssetEntry Entry, PageData? Page) shown;

    public void Setup(AssetEntry entry, PageData page)
    {
        // The same entry and page again would only reload the picture.
        if (shown == (entry, page)) return;
        shown = (entry, page);
        nameText.WriteShort(entry.Name);
        placeholder.SetActive(page.IsSimpleThumbnail);
        if (page.IsSimpleThumbnail) picture.Clear();
        else picture.Show(entry.Bundle, page.FileOf(entry));
    }

    /// <summary>Nobody sees it any more: another page holds its own pictures.</summary>
    protected override void OnDisabled()
    {
        // Without this, Setup with the same entry would return early and leave the cleared picture
        // blank.
        shown = default;
        picture.Clear();
    }
}
