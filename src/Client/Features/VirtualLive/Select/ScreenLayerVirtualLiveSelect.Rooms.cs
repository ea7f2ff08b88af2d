/*
 * Loads boot data for each concert on offer, and the asset bundles, before a room is created,
 * joined or matched. Prepare is the common path: it blocks taps, fills one VirtualLiveBootData per
 * concert, stores them in UserDataManager and passes the bundle names to Download. Download calls
 * onReady at once when nothing is to be fetched, or else asks the player and hands it on to the
 * download. For a public concert onReady is ShowMatching; the two private room clicks open their
 * own dialogs. LeaveRoom stands apart and drops a room that is still held.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <content>What the hall needs is fetched here, so that nobody waits for it on the way there.</content>
public sealed partial class ScreenLayerVirtualLiveSelect
{
    private const string BootDataMap = "VIRTUAL_LIVE_BOOT_DATA_MAP";

    public void OnClickCreatePrivateRoom() => Prepare(null, () =>
    {
        VirtualLivePrivateRoomCreateDialog? dialog = Manager.Show2ButtonDialog<VirtualLivePrivateRoomCreateDialog>();
        dialog?.Setup([.. view.Lives.Select(static it => it.Schedule)]);
        // The dialog starts with the concert chosen in the view, if there is one.
        if (view.Chosen is { } evening) dialog?.Choose(evening.Live);
    }).Forget();

    public void OnClickEnterPrivateRoom() => Prepare(null, static () => Manager.Show2ButtonDialog<VirtualLivePrivateRoomJoinDialog>()?.Setup()).Forget();

    /// <param name="chosen">None for a private room: which concert it is for is said later.</param>
    private async Task Prepare(MasterVirtualLive? chosen, Action onReady)
    {
        var bootData = new Dictionary<int, VirtualLiveBootData>();
        Manager.DisableTapScreen(this);
        Manager.ShowNetworkIndicatorScreen(this);
        try
        {
            // The concerts are loaded one after another. Nothing is stored until the loop is done,
            // so one failure discards the whole round.
            foreach (VirtualLiveSelectData.Setting evening in view.Lives)
            {
                var boot = new VirtualLiveBootData();
                await boot.Setup(evening.Live.id);
                boot.PlayMode = VirtualLvePlayMode.Multi;
                bootData[evening.Live.id] = boot;
            }
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            // Retry runs Prepare again from the start with the same arguments. Exceptions of other
            // kinds are not handled here, but still pass through the finally block.
            LogUtility.LogException(error);
            if (this.IsAlive())
                Manager.Show2ButtonDialog<Common2ButtonDialog>(
                    "WORD_ERROR", "MSG_DOWNLOAD_ERROR", "WORD_RETRY", "WORD_CANCEL", () => Prepare(chosen, onReady).Forget(), null, DialogSize.Small, DisplayLayerType.Layer_Overlay);
            return;
        }
        finally
        {
            // This runs after the error path too, so taps work again once the retry dialog has
            // been asked for.
            if (this.IsAlive())
            {
                Manager.ReleaseNetworkIndicatorScreen(this);
                Manager.EnableTapScreen(this);
            }
        }

        // If the player left the screen during the loading, nothing is stored and onReady is not
        // called.
        if (!IsActiveAndEnabled) return;
        // For a private room this is set to null, so the boot data of an earlier choice does not
        // linger.
        UserDataManager.Instance.VirtualLiveBootData = chosen is null ? null : bootData.GetValueOrDefault(chosen.id);
        UserDataManager.Instance.AddTemporaryCache(BootDataMap, bootData);
        // A bundle named by several concerts, or by the lobby as well, is listed once.
        Download([.. bootData.Values.SelectMany(static it => it.GetDownloadAssetBundleNameList()).Concat(VirtualLiveLobbyController.Bundles).Distinct()], onReady);
    }

    private void Download(List<string> bundles, Action onReady)
    {
        if (AssetBundleManager.Instance.InitBundleListDownloadInfo(bundles) <= 0)
        {
            onReady();
            return;
        }

        AdditionalDownloadConfirmDialog.Ask(() => FileListDownload.Start(this, bundles, onReady));
    }

    private void ShowMatching(VirtualLiveSelectData.Setting setting)
    {
        VirtualLiveMatchingDialog? dialog = Manager.Show2ButtonDialog<VirtualLiveMatchingDialog>("WORD_MATCHING", "", "", "", null, VirtualLiveUtility.InterruptionLoading, DialogSize.Manual, DisplayLayerType.Layer_Overlay);
        if (dialog is null) return;
        (dialog.OnJoinRoomEvent, dialog.OnInterruption) = (() => VirtualLiveUtility.TransitionLobby(this), VirtualLiveUtility.InterruptionLoading);
        // Matching starts only after both handlers are set, so a quick join finds them in place.
        dialog.SetupPublicMaching(setting.Live.id, setting.Schedule.id);
    }

    /// <summary>Whoever comes back from a concert is still in its room.</summary>
    private static void LeaveRoom()
    {
        if (VirtualLiveMultiplayBase.Instance.OrNone() is not { } room) return;
        room.Disconnect();
        room.Destroy(deleteStorageCache: true);
    }
}
