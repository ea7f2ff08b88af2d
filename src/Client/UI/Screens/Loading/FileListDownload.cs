using DownloadInfo = Velmo.AssetBundleManager.DownloadInfo;

namespace Velmo;

/// <summary>Fetches what a screen needs and this machine lacks. When the line is lost the player is asked.</summary>
internal static class FileListDownload
{
    private static ScreenManager Manager => ScreenManager.Instance;

    /// <param name="screen">Holds the loading screen meanwhile.</param>
    /// <param name="onReady">Called at once when everything is there.</param>
    /// <param name="onGivenUp">It cannot be had, or the player does not want to try again; nothing said is the way back.</param>
    /// <param name="asks">Off: a lost line is the end.</param>
    public static void Start(ScreenLayer screen, List<string> bundles, Action onReady, Action? onGivenUp = null, bool asks = true)
    {
        bool isGivenUp = false;
        if (AssetBundleManager.Instance.InitBundleListDownloadInfo(bundles) <= 0)
        {
            onReady();
            return;
        }

        if (Manager.ShowLoadingScreen(screen) is not { } loading) return;
        loading.SetupFileListDownload(bundles, Finish, Ask);
        loading.StartDownload();

        void Finish(DownloadInfo info)
        {
            if (info.ResultCode != AssetBundleManager.DownloadResultCode.Success)
            {
                GiveUp(info);
                return;
            }

            // The player may have left meanwhile.
            if (screen.IsActiveAndEnabled) onReady();
            Manager.ReleaseLoadingScreen(screen);
        }

        void Ask(DownloadInfo info)
        {
            if (asks)
            {
                Manager.Show2ButtonDialog<Common2ButtonDialog>(
                    "WORD_ERROR", "MSG_DOWNLOAD_ERROR", "WORD_RETRY", "WORD_CANCEL", () => info.ErrorAction = AssetBundleManager.DownloadErrorAction.Retry,
                    () => GiveUp(info), DialogSize.Small, DisplayLayerType.Layer_Overlay);
            }
            else
            {
                GiveUp(info);
            }
        }

        // Also told when the player has given up.
        void GiveUp(DownloadInfo info)
        {
            if (isGivenUp) return;
            isGivenUp = true;
            info.ErrorAction = AssetBundleManager.DownloadErrorAction.Cancel;
            Manager.ReleaseLoadingScreen(screen);
            if (onGivenUp is null) Manager.BackUIScreen();
            else onGivenUp();
        }
    }
}
