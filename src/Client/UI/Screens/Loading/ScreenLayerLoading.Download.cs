using System.Collections;
using DownloadInfo = Velmo.AssetBundleManager.DownloadInfo;

namespace Velmo;

/// <summary>Leads a download: shows how far it is, tries again by itself, and tells its owner how it ended.</summary>
public sealed partial class ScreenLayerLoading
{
    private const int retryCountMax = 3;
    private const float retryWaitTime = 2;
    private const int ParallelTransfers = 4;

    /// <summary>Frames a second while there is little to see and much to load.</summary>
    private const int LowFrameRate = 30, FullFrameRate = 60;

    /// <summary>A few files are there sooner than this. Nobody sees a screen flash up for them.</summary>
    private const float Patience = 0.5f, AppearTime = 0.25f;

    private readonly DownloadInfo resetInfo = new();
    [Part] private readonly CanvasGroup contents = null!;
    [Part] private readonly UIPartsGauge gauge = null!;
    [Part] private readonly Text? progressText = null;
    [Part] private readonly SceneObject progressContent = null!;
    [Part] private readonly SceneObject indicatorContent = null!;
    [Part] private readonly SceneObject waitingContent = null!;
    private DownloadType downloadType;
    private List<string> downloadCategories = [];
    private List<string> downloadBundleNameList = [];
    private Action<DownloadInfo>? onDownloadFinished;
    private Action<DownloadInfo>? onDownloadError;
    private int retryCount;
    private float beforeAllProgress;
    private bool isDownloading;

    public enum DownloadType
    {
        Category = 0,
        FileList = 1,

        /// <summary>Nothing to load; it only fills the time.</summary>
        Dummy = 2,
    }

    public enum DownloadStatus
    {
        Ready = 0,
        Downloading = 1,

        /// <summary>The download has ended. Whether well, tells its result.</summary>
        SuccessFinish = 2,
        ErrorFinish = 3,
    }

    public DownloadStatus CurrentDownloadStatus { get; private set; }

    /// <summary>Prepares the download of whole categories, in whose time the singers introduce themselves.</summary>
    public void SetupCategoryDownload(
        List<string> categories, List<string> addBundleNameList, Action<DownloadInfo>? onFinished, Action<DownloadInfo>? onError) =>
        Setup(DownloadType.Category, categories, addBundleNameList, onFinished, onError);

    public void SetupFileListDownload(List<string> addBundleNameList, Action<DownloadInfo>? onFinished, Action<DownloadInfo>? onError) =>
        Setup(DownloadType.FileList, [], addBundleNameList, onFinished, onError);

    /// <summary>Fills the time without a download.</summary>
    public void SetupLoading()
    {
        Prepare(DownloadType.Dummy);
        ShowProgress(resetInfo);
        ShowView();
    }

    public void StartDownload()
    {
        Screen.StaysAwake = true;
        Screen.TargetFrameRate = LowFrameRate;
        CurrentDownloadStatus = DownloadStatus.Ready;
        isDownloading = true;
        if (downloadType == DownloadType.FileList)
        {
            if (state < State.Starting) AppearLater();
            ShowView();
            indicatorContent.SetActive(true);
            EndIfEmpty(AssetBundleManager.Instance.StartBundleListDownload(downloadBundleNameList, ShowProgress, Finish, OnError, ParallelTransfers));
        }
        else if (downloadType == DownloadType.Category)
        {
            HideViews();
            characterIntroductionRoot.SceneObject.SetActive(true);
            characterIntroductionRoot.Setup();
            EndIfEmpty(AssetBundleManager.Instance.StartCategoryDownload(
                downloadCategories, downloadBundleNameList, ShowCategoryProgress, Finish, OnError, ParallelTransfers));
        }
    }

    public IEnumerator WaitForFinished()
    {
        while (CurrentDownloadStatus is not (DownloadStatus.SuccessFinish or DownloadStatus.ErrorFinish)) yield return null;
    }

    /// <summary>Lets the screen sleep again, and the picture move as usual.</summary>
    public void ResetSystemSettings()
    {
        isDownloading = false;
        Screen.StaysAwake = false;
        Screen.TargetFrameRate = FullFrameRate;
    }

    private void Setup(
        DownloadType type, List<string> categories, List<string> bundles, Action<DownloadInfo>? onFinished, Action<DownloadInfo>? onError)
    {
        (downloadCategories, downloadBundleNameList) = (categories, bundles);
        (onDownloadFinished, onDownloadError) = (onFinished, onError);
        currentTip = null;
        InitViewType = LoadingViewType.None;
        Prepare(type);
        HideViews();
        ShowProgress(resetInfo);
    }

    private void AppearLater()
    {
        contents.Alpha = 0;
        contents.FadeTo(1, AppearTime).After(Patience);
    }

    private void Prepare(DownloadType type)
    {
        Motion.KillAll(contents);
        contents.Alpha = 1;
        downloadType = type;
        progressContent.SetActive(type == DownloadType.FileList); // The singers bring a gauge of their own, and without a download there is nothing to count.
        waitingContent.SetActive(type == DownloadType.Dummy);
        CurrentDownloadStatus = DownloadStatus.Ready;
        retryCount = 0;
        beforeAllProgress = 0;
    }

    /// <summary>Nothing to fetch calls no handler: then all is there already.</summary>
    private void EndIfEmpty(int fileCount)
    {
        if (fileCount == 0 && isDownloading)
            Finish(new DownloadInfo { AllProgress = 1, ResultCode = AssetBundleManager.DownloadResultCode.Success });
    }

    /// <summary>The number never goes back.</summary>
    private void ShowProgress(DownloadInfo info)
    {
        if (progressText is null || info.AllProgress < beforeAllProgress) return;
        beforeAllProgress = info.AllProgress;
        gauge.Setup(info.AllProgress, 1);
        progressText.Content = $"{(int)(info.AllProgress * 100)}%";
    }

    private void ShowCategoryProgress(DownloadInfo info)
    {
        if (info.AllProgress < beforeAllProgress) return;
        // The end is reported more than once.
        if (info.AllProgress == 1 && beforeAllProgress < 1) SoundManager.Instance.PlaySEOneShot("SE_UI_DOWNLOAD_END");
        beforeAllProgress = info.AllProgress;
        characterIntroductionRoot.UpdateProgressGauge(info.AllProgress, 1);
    }

    private void Finish(DownloadInfo info)
    {
        ResetSystemSettings();
        CurrentDownloadStatus = DownloadStatus.SuccessFinish;
        SystemUtility.SafeCallback(onDownloadFinished, info);
    }

    private void OnError(DownloadInfo info)
    {
        if (++retryCount <= retryCountMax)
        {
            StartRoutine(RetryLater(info));
            return;
        }

        ResetSystemSettings();
        CurrentDownloadStatus = DownloadStatus.ErrorFinish;
        SystemUtility.SafeCallback(onDownloadError, info);
    }

    private static IEnumerator RetryLater(DownloadInfo info)
    {
        yield return SystemUtility.WaitForSeconds(retryWaitTime);
        info.ErrorAction = AssetBundleManager.DownloadErrorAction.Retry;
    }
}
