/*
 * Runs the loading screen's download in two steps that share one status and one retry count.
 * StartDownload fetches the background's bundles, and StartMainDownload follows, since the second
 * list may depend on what the first brought. Fetch drives both steps and sends failures to
 * OnDownloadError, which tries again by itself or asks the player.
 */
using System.Collections;
using DownloadInfo = Velmo.AssetBundleManager.DownloadInfo;

namespace Velmo;

/// <summary>First what the background needs, then everything else. After two failures the player is asked.</summary>
public sealed partial class ScreenLayerLiveLoading
{
    private const int RetryCountMax = 2, ParallelTransfers = 4;
    private const float RetryWaitTime = 2;

    /// <summary>
    /// Failures of both steps and all their transfers are counted together.
    /// </summary>
    private int retryCount;

    /// <summary>Not in the frame in which the screen is made: each takes its time, and something moves already.</summary>
    private IEnumerator StartDownload()
    {
        status = Status.Downloading;
        yield return null;
        Fetch(BootAssetUtility.GetPreDownloadAssetBundleNameList(bootData), static _ => { }, StartMainDownload);
    }

    private void StartMainDownload()
    {
        UpdateProgress(0);
        // This Finish is the one of the class, not the local function inside Fetch.
        Fetch(BootAssetUtility.GetDownloadAssetBundleNameList(bootData), OnMainDownloadProgress, Finish);
    }

    /// <summary>Where nothing is missing nobody calls back, and the way goes on at once.</summary>
    private void Fetch(List<string> names, AssetBundleManager.DownloadEventHandler onProgress, Action onFinished)
    {
        if (AssetBundleManager.Instance.StartBundleListDownload(names, onProgress, Finish, OnDownloadError, ParallelTransfers) == 0) onFinished();

        void Finish(DownloadInfo info)
        {
            // Any other result ends here without going on; errors are dealt with in
            // OnDownloadError.
            if (info.ResultCode == AssetBundleManager.DownloadResultCode.Success) onFinished();
        }
    }

    private void OnMainDownloadProgress(DownloadInfo info)
    {
        // Keeps the bar from running backwards.
        if (info.AllProgress >= currentProgress) UpdateProgress(info.AllProgress);
    }

    private void OnDownloadError(DownloadInfo info)
    {
        // Several transfers run at once, so more errors may come after the player has given up.
        if (status == Status.Error) return;
        // The first and second failure each wait two seconds and try again; the third opens the
        // dialog.
        if (++retryCount <= RetryCountMax) StartRoutine(RetryLater(info));
        else
        {
            ScreenManager.Instance.Show2ButtonDialog<Common2ButtonDialog>(
                "WORD_ERROR", "MSG_DOWNLOAD_ERROR", "WORD_RETRY", "WORD_CANCEL", () => Retry(info), () => FinishDownloadError(info),
                DialogSize.Small, DisplayLayerType.Layer_Overlay);
        }
    }

    /// <summary>
    /// The answer goes back to the download through the info that reported the error.
    /// </summary>
    private static void Retry(DownloadInfo info) => info.ErrorAction = AssetBundleManager.DownloadErrorAction.Retry;

    private static IEnumerator RetryLater(DownloadInfo info)
    {
        yield return Wait.Seconds(RetryWaitTime);
        Retry(info);
    }

    private void FinishDownloadError(DownloadInfo info)
    {
        // Set before the stop, so that errors reported from then on open no further dialog.
        status = Status.Error;
        info.ErrorAction = AssetBundleManager.DownloadErrorAction.Cancel;
        AssetBundleManager.Instance.StopDownloadRoutine();
        ReturnScreen(OnFinishedDownloadError);
    }
}
