namespace Velmo;

public sealed partial class AssetBundleManager
{
    private DownloadRun? currentRun;

    /// <summary>Told how a download goes on, fails or ends.</summary>
    public delegate void DownloadEventHandler(DownloadInfo info);

    public bool IsDownloading => currentRun is not null;

    /// <summary>
    /// Plays a download instead of the server: answers with the number of files, and gets the names and the handlers for progress, end and
    /// error.
    /// </summary>
    public Func<IReadOnlyList<string>, DownloadEventHandler, DownloadEventHandler, DownloadEventHandler, int>? Source { get; set; }

    /// <summary>
    /// Fetches all bundles of some categories, and some more. Returns how many; none calls no handler. A download that is under way ends
    /// first.
    /// </summary>
    /// <param name="onError">Sets <see cref="DownloadInfo.ErrorAction"/>, at once or later: until then nothing goes on.</param>
    /// <param name="parallelDLSize">How many bundles travel at once.</param>
    public int StartCategoryDownload(
        List<string> categoryNames, List<string> bundleNames,
        DownloadEventHandler onDownloadProgress, DownloadEventHandler onFinished, DownloadEventHandler onError, int parallelDLSize = 1)
    {
        if (Source is not null) return Source([.. categoryNames, .. bundleNames], onDownloadProgress, onFinished, onError);
        int count = InitCategoryDownloadInfo(categoryNames, bundleNames);
        if (count < 0) onFinished(new DownloadInfo { ResultCode = DownloadResultCode.ExceptionError });
        if (count <= 0) return 0;
        StartRoutine(new DownloadRun(this, lastPlan!, Math.Max(1, parallelDLSize), onDownloadProgress, onFinished, onError).Run());
        return count;
    }

    /// <inheritdoc cref="StartCategoryDownload"/>
    public int StartBundleListDownload(
        List<string> bundleNames,
        DownloadEventHandler onDownloadProgress, DownloadEventHandler onFinished, DownloadEventHandler onError, int parallelDLSize = 1) =>
        StartCategoryDownload([], bundleNames, onDownloadProgress, onFinished, onError, parallelDLSize);

    /// <summary>Ends the present download without a word. What has arrived whole stays.</summary>
    public void StopDownloadRoutine() => currentRun?.Abort();
}
