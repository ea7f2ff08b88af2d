/*
 * Brings bundles into the cache one request at a time, through a queue that a single routine
 * empties. Download appends a request and starts the routine when none is running; DownloadMain
 * takes the first one, and Fetch hands it to AssetBundleManager and waits for the outcome. A
 * request for the bundle alone is finished here, while one that also wants a file stays at
 * Downloded for its load device to take on. The queue holds what still waits, so aborting does not
 * touch the bundle being fetched.
 */
using System.Collections;

namespace Velmo;

public sealed partial class AssetManager
{
    private const int DOWNLOAD_RETRY_MAX = 3;
    private const float SecondsBeforeRetry = 0.5f;

    private readonly List<BundleElement> downloadQueue = [];
    private Routine? downloading;
    private ScreenLayerNetworkIndicator? indicator;

    public bool IsDownloading => downloading is { IsDone: false };

    /// <summary>Brings a bundle into the cache and opens nothing.</summary>
    /// <param name="onFinished">Called inside the call when there is nothing to fetch.</param>
    public void DownloadAssetBundle(string bundleName, bool showDLIndicator, Action<BundleElement>? onFinished)
    {
        var element = new BundleElement(bundleName, "", doCache: false, onFinished) { IsDownloadAlone = true };
        // CheckNeedsDownload is also false for a name that the server's catalogue lacks, so
        // Success on this path says only that nothing had to be fetched.
        if (AssetBundleManager.Instance.CheckNeedsDownload(bundleName)) Download(element, showDLIndicator);
        else element.Finish(BundleElementLoadStatus.Success);
    }

    /// <summary>The same for those who await it.</summary>
    /// <returns>Whether the bundle is in the cache now.</returns>
    public async Task<bool> DownloadAssetBundle(string bundleName, bool showDLIndicator)
    {
        BundleElement? fetched = null;
        // The callback may run before this call returns; then the loop below does not wait even
        // one frame.
        DownloadAssetBundle(bundleName, showDLIndicator, element => fetched = element);
        while (fetched is null) await Frames.Next();
        return fetched.LoadStatus == BundleElementLoadStatus.Success;
    }

    /// <summary>Gives up the first request that still waits for the download of a bundle; one that is under way goes on.</summary>
    public void AbortDownload(string bundleName)
    {
        if (downloadQueue.Find(element => element.BundleName == bundleName) is not { } waiting) return;
        downloadQueue.Remove(waiting);
        // A request that also wants a file remains in its load device's queue, where the Abort
        // status makes the device skip it.
        waiting.Finish(BundleElementLoadStatus.Abort);
    }

    public void AbortDownloadAll() => GiveUp(downloadQueue);

    private void Download(BundleElement element, bool showDLIndicator)
    {
        // Must be set before the request reaches a load device, which holds it back only as long
        // as it reads Downloading.
        element.LoadStatus = BundleElementLoadStatus.Downloading;
        downloadQueue.Add(element);
        // One indicator serves the whole run of the queue: the first request that wants it shows
        // it, and DownloadMain releases it after the last.
        if (showDLIndicator && ScreenManager.ExistsInstance) indicator ??= ScreenManager.Instance.ShowNetworkIndicatorScreen(this);
        if (!IsDownloading) downloading = StartRoutine(DownloadMain());
    }

    private IEnumerator DownloadMain()
    {
        while (downloadQueue.Count > 0)
        {
            BundleElement element = downloadQueue[0];
            downloadQueue.RemoveAt(0);
            indicator?.UpdateDownloadProgress(0);
            // Another request may have brought the bundle meanwhile.
            if (AssetBundleManager.Instance.CheckNeedsDownload(element.BundleName)) yield return Fetch(element);
            else element.LoadStatus = BundleElementLoadStatus.Downloded;

            // One that has arrived may be further by now: a load device waits for it too.
            if (element.LoadStatus == BundleElementLoadStatus.Error)
            {
                LogUtility.LogError("[DownloadMain]DownloadError  bundleName:{0}", element.BundleName);
                // Fetch has already set this status, but the asker hears of it only through
                // Finish; the load device skips a failed request without telling anybody.
                element.Finish(BundleElementLoadStatus.Error);
            }
            else if (element.IsDownloadAlone)
            {
                element.Finish(BundleElementLoadStatus.Success);
            }
        }

        if (indicator is not null && ScreenManager.ExistsInstance) ScreenManager.Instance.ReleaseNetworkIndicatorScreen(this);
        indicator = null;
    }

    private IEnumerator Fetch(BundleElement element)
    {
        int retryCount = 0;
        bool isOver = false;
        int count = AssetBundleManager.Instance.StartBundleListDownload(
            [element.BundleName], info => indicator?.UpdateDownloadProgress(info.SingleProgress), Finish, Retry);
        // With a count of 0 there is no outcome to wait for, and the bundle is taken as arrived.
        if (count == 0) element.LoadStatus = BundleElementLoadStatus.Downloded;
        while (count > 0 && !isOver) yield return null;

        void Finish(AssetBundleManager.DownloadInfo info)
        {
            bool hasArrived = info.ResultCode == AssetBundleManager.DownloadResultCode.Success;
            element.LoadStatus = hasArrived ? BundleElementLoadStatus.Downloded : BundleElementLoadStatus.Error;
            isOver = true;
        }

        void Retry(AssetBundleManager.DownloadInfo info)
        {
            retryCount++;
            LogUtility.LogError("OnDownloadError  retry:{0}", retryCount);
            // The count lasts for one Fetch: errors 1, 2 and 3 each set Retry after half a second,
            // the fourth sets Cancel at once.
            if (retryCount > DOWNLOAD_RETRY_MAX) info.ErrorAction = AssetBundleManager.DownloadErrorAction.Cancel;
            else SystemUtility.DelayCall(this, () => info.ErrorAction = AssetBundleManager.DownloadErrorAction.Retry, SecondsBeforeRetry);
        }
    }
}
