using Kt;

namespace Velmo;

/// <summary>Fetches asset bundles in numbers. For now there is nothing to fetch, unless somebody plays the <see cref="Source"/>.</summary>
public sealed partial class AssetBundleManager : SingletonComponent<AssetBundleManager>
{
    /// <summary>Told how a download goes on, fails or ends.</summary>
    public delegate void DownloadEventHandler(DownloadInfo info);

    /// <summary>Answers each download with the number of files that it fetches. It gets the handlers for progress, end and error.</summary>
    public Func<IReadOnlyList<string>, DownloadEventHandler, DownloadEventHandler, DownloadEventHandler, int>? Source { get; set; }

    /// <summary>Fetches all bundles of some categories, and some more. Returns how many; none calls no handler.</summary>
    public int StartCategoryDownload(
        List<string> categoryNames, List<string> bundleNames,
        DownloadEventHandler onDownloadProgress, DownloadEventHandler onFinished, DownloadEventHandler onError, int parallelDLSize) =>
        Source?.Invoke([.. categoryNames, .. bundleNames], onDownloadProgress, onFinished, onError) ?? 0;

    /// <inheritdoc cref="StartCategoryDownload"/>
    public int StartBundleListDownload(
        List<string> bundleNames,
        DownloadEventHandler onDownloadProgress, DownloadEventHandler onFinished, DownloadEventHandler onError, int parallelDLSize) =>
        Source?.Invoke(bundleNames, onDownloadProgress, onFinished, onError) ?? 0;
}
