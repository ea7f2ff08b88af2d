/*
 * Adds a thumbnail to the basic tab, loaded from the bundle and file that its entry names.
 */
namespace Velmo.UI;

/// <summary>A tab with a picture.</summary>
public sealed class UIPartsTabListImageCell : UIPartsTabListCellBase
{
    [Part] private readonly UIPartsThumbnail thumbnail = null!;

    public override void Setup(ViewData data, Action<ViewData>? onSelect)
    {
        base.Setup(data, onSelect);
        // An entry of another kind is still set up by the base and can be clicked, but the
        // thumbnail is left as it was.
        if (data is ImageViewData it) thumbnail.Load(it.AssetBundleName, it.AssetBundleFileName);
    }

    public class ImageViewData(int id, string assetBundleName, string assetBundleFileName) : ViewData(id)
    {
        public string AssetBundleName { get; } = assetBundleName;

        public string AssetBundleFileName { get; } = assetBundleFileName;
    }
}
