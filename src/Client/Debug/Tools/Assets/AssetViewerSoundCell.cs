/*
 * Names a sound bundle in a list cell, without its "sound/" part.
 */
namespace Velmo;

/// <summary>A bundle of sounds.</summary>
public sealed class AssetViewerSoundCell : ListViewItem
{
    [Part] private readonly Text nameText = null!;

    public void Setup(AssetEntry entry) => nameText.WriteShort(entry.Bundle.Replace("sound/", ""));
}
