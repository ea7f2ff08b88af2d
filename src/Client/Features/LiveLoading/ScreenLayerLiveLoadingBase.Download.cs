using System.Collections;
using DownloadInfo = Velmo.AssetBundleManager.DownloadInfo;

namespace Velmo;

/// <summary>First what the background needs, then everything else. After two failures the player is asked.</summary>
public abstract partial class ScreenLayerLiveLoadingBase
{
    private const int RetryCountMax = 2, ParallelTransfers = 4;
    private const float RetryWaitTime = 2;

    private BootDataBase? bootData;
    private Status status;
    private int retryCount;
    private float beforeAllProgress;

    private enum Status
    {
        None = 0,
        Downloading = 1,
        Success = 2,
        Error = 3,
    }

    /// <summary>The player has given up.</summary>
    public Action? OnFinishedDownloadError { get; set; }

    /// <summary>From 0 to 1, never less than before.</summary>
    protected abstract void OnDownloadProgress(float progress);

    protected abstract void OnDownloaded();

    protected virtual void OnDownloadGivenUp() => OnFinishedDownloadError?.Invoke();

    protected void StartDownload(BootDataBase? bootData)
    {
        this.bootData = bootData;
        status = Status.Downloading;
        (retryCount, beforeAllProgress) = (0, 0);
        StartRoutine(StartPreDownload());
    }

    /// <summary>
    /// Not in the frame in which the screen is made: each takes its time, and something moves already. The bar waits for the rest, but a party hears that
    /// this player still loads.
    /// </summary>
    private IEnumerator StartPreDownload()
    {
        yield return null;
        Fetch(BootAssetUtility.GetPreDownloadAssetBundleNameList(bootData), _ => OnDownloadProgress(0), StartMainDownload);
    }

    private void StartMainDownload() => Fetch(BootAssetUtility.GetDownloadAssetBundleNameList(bootData), OnMainDownloadProgress, () =>
    {
        status = Status.Success;
        OnDownloaded();
    });

    /// <summary>Where nothing is missing nobody calls back, and the way goes on at once.</summary>
    private void Fetch(List<string> names, AssetBundleManager.DownloadEventHandler onProgress, Action onFinished)
    {
        if (AssetBundleManager.Instance.StartBundleListDownload(names, onProgress, Finish, OnDownloadError, ParallelTransfers) == 0) onFinished();

        void Finish(DownloadInfo info)
        {
            if (info.ResultCode == AssetBundleManager.DownloadResultCode.Success) onFinished();
        }
    }

    private void OnMainDownloadProgress(DownloadInfo info)
    {
        if (info.AllProgress < beforeAllProgress) return;
        beforeAllProgress = info.AllProgress;
        OnDownloadProgress(beforeAllProgress);
    }

    private void OnDownloadError(DownloadInfo info)
    {
        if (status == Status.Error) return;
        if (++retryCount <= RetryCountMax) StartRoutine(RetryLater(info));
        else
        {
            ScreenManager.Instance.Show2ButtonDialog<Common2ButtonDialog>(
                "WORD_ERROR", "MSG_DOWNLOAD_ERROR", "WORD_RETRY", "WORD_CANCEL", () => Retry(info), () => GiveUp(info),
                DialogSize.Small, DisplayLayerType.Layer_Overlay);
        }
    }

    private static void Retry(DownloadInfo info) => info.ErrorAction = AssetBundleManager.DownloadErrorAction.Retry;

    private static IEnumerator RetryLater(DownloadInfo info)
    {
        yield return Wait.Seconds(RetryWaitTime);
        Retry(info);
    }

    private void GiveUp(DownloadInfo info)
    {
        status = Status.Error;
        info.ErrorAction = AssetBundleManager.DownloadErrorAction.Cancel;
        AssetBundleManager.Instance.StopDownloadRoutine();
        OnDownloadGivenUp();
    }
}
