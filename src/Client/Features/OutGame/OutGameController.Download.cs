/*
 * Runs the download on the way into the menus, as a chain in which each finished step starts the
 * next. The resource list comes first, then the news banners, then a plan made from the categories
 * and extra bundles, and last the download on the loading screen. With nothing to fetch, or after
 * success, FinishDownload hands over to ProcessAfterDownload. Failures lead to a dialog: back to
 * the title, or a choice between retry and title while the download is running.
 */
namespace Velmo;

/// <summary>Fetches the catalogue, the banners of the news, and whatever the menus need and this machine lacks.</summary>
public sealed partial class OutGameController
{
    private static readonly string[] Categories = ["StartApp", "Tutorial", "OnDemand"];

    private static readonly string[] ExtraBundles =
        ["live_pv/sp/gacha/main", "live_pv/sp/gacha/model/stage", "live_pv/sp/gacha/effect", "live_pv/sp/gacha/model/character"];

    private void OnFinishDownloadResourceList(HttpResult result)
    {
        // The banners' result is ignored, so the way in goes on even when they could not be
        // fetched.
        if (result.HttpStatus != HttpResult.Status.Success) ShowWayToTitle();
        else AssetManager.Instance.DownloadAssetBundle("news/banner", true, _ => Guard(DownloadStartApp));
    }

    private void DownloadStartApp()
    {
        List<string> categories = [.. Categories];
        if (ApplicationLocalSettings.LoadFromStorage().IsAdditionalVoice) categories.Add("AdditionalVoice");
        List<string> bundles = [.. ExtraBundles.Where(AssetBundleManager.Instance.ExistsBundleFile)];
        int count = AssetBundleManager.Instance.InitCategoryDownloadInfo(categories, bundles);
        // DownloadStartApp runs inside Guard, so this exception ends in the dialog that leads to
        // the title.
        if (count < 0) throw new InvalidDataException("The download could not be planned");
        if (count == 0)
        {
            FinishDownload();
            return;
        }

        PlayTitleMusic();
        if (BootData.IsConfirmDownload) AdditionalDownloadConfirmDialog.Ask(() => StartDownload(categories, bundles), RequestTitle);
        else StartDownload(categories, bundles);

        // BootData outlives the scene, so the question is asked once and a later pass starts its
        // download without it.
        BootData.IsConfirmDownload = false;
    }

    private void StartDownload(List<string> categories, List<string> bundles)
    {
        loadingScreen!.SetupCategoryDownload(categories, bundles, OnFinishDownload, OnErrorDownload);
        loadingScreen.StartDownload();
    }

    private void OnFinishDownload(AssetBundleManager.DownloadInfo info)
    {
        if (info.ResultCode == AssetBundleManager.DownloadResultCode.Success) Guard(FinishDownload);
        else ShowWayToTitle();
    }

    private void FinishDownload()
    {
        // OnFinishOutGameStartSystemAPI tests this flag: once cleared, the next entry with the
        // same BootData goes straight to ProcessAfterDownload.
        BootData.IsDownloadStartApp = false;
        ProcessAfterDownload();
    }

    private static void OnErrorDownload(AssetBundleManager.DownloadInfo info)
    {
        string messageKey = info.ResultCode == AssetBundleManager.DownloadResultCode.StorageError ? "MSG_DISK_FULL" : "MSG_DOWNLOAD_ERROR";
        ScreenManager.Instance.Show2ButtonDialog<Common2ButtonDialog>(
            "WORD_ERROR", messageKey, "WORD_RETRY", "WORD_CANCEL", Retry, GiveUp,
            DialogSize.Small, DisplayLayerType.Layer_Overlay);

        // The answer travels back through the same info object that reported the error.
        void Retry() => info.ErrorAction = AssetBundleManager.DownloadErrorAction.Retry;

        // What waits for an answer would hold back every later download.
        static void GiveUp()
        {
            AssetBundleManager.Instance.StopDownloadRoutine();
            RequestTitle();
        }
    }
}
