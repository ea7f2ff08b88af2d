/*
 * Leads the party through download and server calls into the live, driven by callbacks from the
 * matching controller. OnInitComponent fills the cells and starts the download, whose progress
 * goes to the room and to the player's own cell. When all have loaded, the master opens the live
 * and gives its id to the room; the other members join through OnRequireMemberStartAPI and report
 * back. OnRequireTransitionLive then changes the scene, while a call that is given up leads back
 * to the room selection.
 */
using System.Collections;
using System.Globalization;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Everybody fetches what the live needs, and the server is told. Then all go on together.</summary>
public sealed class ScreenLayerMultiLiveLoading : ScreenLayerLiveLoadingBase
{
    private const int RowHeight = 100;

    [Part] private readonly MultiLiveLoadingPlayerCell[] playerCells = null!;
    [Part] private readonly RectTransform playerOffset = null!;
    [Part] private readonly UIPartsThumbnail jacket = null!;
    [Part] private readonly Text titleText = null!;
    private MultiLiveMatchingController matchingController = null!;
    private MultiLiveBootData bootData = null!;
    /// <summary>
    /// Set by the first OnRequireTransitionLive, so that a repeated one neither counts the start
    /// twice nor changes the scene twice.
    /// </summary>
    private bool isGoing;

    protected override void OnBoot()
    {
        matchingController = MultiLiveMatchingController.Instance;
        matchingController.ClearCallbacks();
        matchingController.OnErrorDisconnected = MultiLiveWay.TellDisconnected;
        matchingController.OnDissolutionParty = MultiLiveWay.TellDissolution;
        matchingController.OnUpdateLoadingProgress = UpdateCell;
        matchingController.OnLoadCompleteAll = OnLoadCompleteAll;
        matchingController.OnRequireMemberStartAPI = OnRequireMemberStartAPI;
        matchingController.OnRequireTransitionLive = OnRequireTransitionLive;
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        isGoing = false;
        // Has to be set before this screen opens; without it the next line fails.
        bootData = UserDataManager.Instance.MultiLiveBootData!;
        MultiLivePartyInfo party = bootData.MultiLivePartyInfo;
        // The member list needs an entry for every cell. Those of free seats hide their cell.
        for (int i = 0; i < playerCells.Length; i++) playerCells[i].Setup(party.Members![i]);
        // Hidden cells leave a gap, so the rows move by half a row for each of them: three members
        // in five cells give (3 - 5) * 100 / 2 = -100.
        playerOffset.AnchoredPosition = new Vector2(0, (party.MemberCount - playerCells.Length) * RowHeight / 2f);
        if (bootData.MusicData?.Music is { } music)
        {
            titleText.Content = music.title ?? "";
            jacket.Load(AssetBundleNames.GetMusicJacketName(music.assetbundleName), music.assetbundleName ?? "");
        }

        // After the cells are set up, because their Setup would put progress that is already shown
        // back to 0.
        StartDownload(bootData);
    }

    /// <summary>The others hear of it, too.</summary>
    protected override void OnDownloadProgress(float progress)
    {
        matchingController.SendLoadingProgress(progress);
        // The id is written as text, as the cells keep it in UserId; otherwise the own cell would
        // not be found.
        UpdateCell($"{UserDataManager.Instance.RegistrationId}", progress);
    }

    protected override void OnDownloaded() => OnDownloadProgress(1);

    /// <summary>
    /// Progress of somebody without a cell is dropped.
    /// </summary>
    private void UpdateCell(string userId, float progress) => Array.Find(playerCells, cell => cell.UserId == userId)?.UpdateProgress(progress);

    private void OnLoadCompleteAll()
    {
        // Everybody is done, so the bars are filled even where a last progress message has not
        // come in.
        foreach (MultiLiveLoadingPlayerCell cell in playerCells) cell.UpdateProgress(1);
        // Only the master opens the live. The others wait for OnRequireMemberStartAPI.
        if (!MultiplayManager.Instance.IsMasterClient) return;
        APIExecutor.Instance.Execute(MultiLiveStart.CreateForMaster(bootData), call =>
        {
            // Only a success that brings a live id counts. The id is kept in the boot data before
            // the room hears of it.
            if (call.CurrentState != APIState.SuccessComplete || call.Response?.liveId is not { } liveId) return;
            bootData.UserLiveId = liveId;
            matchingController.CompleteMasterStartAPI(liveId);
        }, OnInterruption);
    }

    private void OnRequireMemberStartAPI()
    {
        // The master's own call has already opened the live, so joining is for the others.
        if (MultiplayManager.Instance.IsMasterClient) return;
        APIExecutor.Instance.Execute(MultiLiveStart.CreateForMember(bootData), call =>
        {
            if (call.CurrentState == APIState.SuccessComplete) matchingController.CompleteMemberStartAPI();
        }, OnInterruption);
    }

    /// <summary>The player has given up a call that failed.</summary>
    private void OnInterruption()
    {
        // Before Exit, so that leaving on purpose does not come back through the callbacks as a
        // lost connection or a dissolved party.
        matchingController.ClearCallbacks();
        matchingController.Exit();
        ReturnScreen(MultiLiveUtility.TransitionMultiRoomSelect);
    }

    private void OnRequireTransitionLive()
    {
        if (isGoing) return;
        isGoing = true;
        // From here on a disconnection or a dissolved party no longer opens a dialog over the
        // change of scene.
        matchingController.ClearCallbacks();
        EntryPoint.PlayMode = PlayMode.MultiLive;
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_MULTI_LIVE_START, new Dictionary<string, string>
        {
            [AdjustManager.KEY_MUSIC_ID] = Number(bootData.MusicData?.Music?.id),
            [AdjustManager.KEY_MUSIC_DIFFICULTY] = bootData.MusicData?.Difficulty?.musicDifficulty ?? "",
            [AdjustManager.KEY_MUSIC_VOCAL_ID] = Number(bootData.MusicData?.Vocal?.id),
        });
        StartRoutine(Leave());
    }

    /// <summary>
    /// Looks once a frame whether the background is fully shown, and only then starts the
    /// transition. If it is shown already, there is no wait.
    /// </summary>
    private IEnumerator Leave()
    {
        while (background.CurrentStatus != VelmoBG.Status.Show) yield return null;
        StartTransition(static () => SceneManager.Instance.RequestScene(SceneManager.Scene.Core));
    }

    private static string Number(int? id) => (id ?? 0).ToString(CultureInfo.InvariantCulture);
}
