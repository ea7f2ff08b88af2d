/*
 * Shows a cue's name with one of two icons, stop while it plays and play otherwise, so the icon
 * tells what a tap will do.
 */
namespace Velmo;

/// <summary>A sound that can be heard.</summary>
public sealed class AssetViewerSoundPlayCell : ListViewItem
{
    [Part] private readonly Text nameText = null!;
    [Part] private readonly SceneObject playIcon = null!;
    [Part] private readonly SceneObject stopIcon = null!;

    public void Setup(string cueName, bool isPlaying)
    {
        nameText.WriteShort(cueName);
        playIcon.SetActive(!isPlaying);
        stopIcon.SetActive(isPlaying);
    }
}
