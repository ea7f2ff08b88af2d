/*
 * Shows a tip's text and picture, and gives the picture's bundle back. Setup remembers the tip
 * because Unload finds the bundle through it, so Unload belongs after Setup and covers only the
 * latest tip.
 */
namespace Velmo;

/// <summary>Fills the time of a download with a comic or a tip.</summary>
public sealed class LoadingView : Component
{
    private const string ComicBundle = "comic/one_frame", TipBundle = "tips/image";

    [Part] private readonly Text? title = null;
    [Part] private readonly Text? description = null;
    [Part] private readonly UITextureLoader? imageLoader = null;
    private MasterTip? masterTip;

    public void Setup(MasterTip tip)
    {
        masterTip = tip;
        bool isComic = tip.GetViewType() == MasterTip.ViewType.TYPE_COMIC;
        if (isComic && title is not null) title.Content = tip.title ?? "";
        if (!isComic && description is not null) description.Content = tip.description ?? "";
        if (BundleOf(tip) is { } bundle) imageLoader?.LoadSync(bundle, tip.assetbundleName ?? "");
    }

    public void Unload()
    {
        if (masterTip is not null && BundleOf(masterTip) is { } bundle) AssetManager.Instance.Dispose(bundle, true);
    }

    /// <summary>
    /// Null means a tip without a picture: Setup loads nothing for it, and Unload has nothing to
    /// dispose.
    /// </summary>
    private static string? BundleOf(MasterTip tip) => tip.GetViewType() switch
    {
        MasterTip.ViewType.TYPE_COMIC => ComicBundle,
        MasterTip.ViewType.TYPE_IMAGE_TIPS => TipBundle,
        _ => null,
    };
}
