/*
 * Lists the lobbies and leads into a matching room. A click on a ticket runs StartMatching, which
 * sets the controller's callbacks and shows a waiting dialog; the private room dialogs do their
 * own matching and report through the same OnJoinRoom. Each outcome closes the waiting dialog
 * before going on. The controller is kept when the next screen is the matching room and destroyed
 * otherwise.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Where players find others to play a song with: ferries that anybody can board, and rooms of one's own.</summary>
public sealed class ScreenLayerMultiRoomSelect : ScreenLayerOnBeltBase
{
    [Part] private readonly CustomScrollRect scrollRect = null!;
    [Part] private readonly SceneObject roomRoot = null!;
    private readonly List<MultiRoomSelectCell> roomSelectCells = [];
    /// <summary>
    /// Set by StartMatching; null while no public matching was started from here.
    /// </summary>
    private MultiLiveMatchingController? matchingController;
    private MultiLiveMatchingDialog? matchingDialog;

    /// <summary>The first lobby, which everybody may enter, has a larger ticket.</summary>
    public Template FirstCellPrefab { get; set; } = null!;

    public Template CellPrefab { get; set; } = null!;

    private static ScreenManager Manager => ScreenManager.Instance;

    public void OnClickCreatePrivateRoom() => Manager.Show2ButtonDialog<PrivateRoomCreateDialog>(OnJoinRoom)?.Setup();

    public void OnClickEnterPrivateRoom() => Manager.Show2ButtonDialog<PrivateRoomJoinDialog>(OnJoinRoom)?.Setup();

    protected override void OnBoot()
    {
        // Drops callbacks left from an earlier matching, so they do not reach the screen while it
        // boots again.
        matchingController.OrNone()?.ClearCallbacks();
        base.OnBoot();
    }

    protected override void OnInitComponent()
    {
        ShowLobbies();
        Manager.PauseArea();
        ScreenLayerMultiLiveMatchingRoom.Prepare();
    }

    protected override void OnExitStart()
    {
        base.OnExitStart();
        // The matching room goes on with the same controller and the room it has joined, so it
        // must survive this exit.
        if (Manager.GetNextUIScreenType() == MenuScreenType.MultiLiveMatchingRoom) return;
        if (MultiLiveMatchingController.ExistsInstance) MultiLiveMatchingController.Instance.Destroy();
        matchingController = null;
    }

    private void ShowLobbies()
    {
        foreach (MultiRoomSelectCell cell in roomSelectCells) cell.SceneObject.DestroyImmediate();
        // Must be emptied before the loop, not just for the destroyed cells: a count of 0 is also
        // what gives the first lobby its larger ticket.
        roomSelectCells.Clear();
        // The lowest seq comes first and so gets FirstCellPrefab.
        foreach (MasterMultiLiveLobby lobby in MasterDataManager.Instance.GetMasterMultiLiveLobbyMap()!.Values.OrderBy(static lobby => lobby.seq))
        {
            Template ticket = roomSelectCells.Count == 0 ? FirstCellPrefab : CellPrefab;
            MultiRoomSelectCell cell = ticket.Create(roomRoot).GetComponent<MultiRoomSelectCell>()!;
            cell.Setup(lobby, StartMatching);
            roomSelectCells.Add(cell);
        }

        scrollRect.Position = default;
        SystemUtility.DelayCall(this, () => UIUtility.UpdateEnalbeScroll(scrollRect), 0.1f);
    }

    private void StartMatching(MasterMultiLiveLobby lobby)
    {
        matchingController = MultiLiveMatchingController.Instance;
        // The controller is shared with the private room dialogs and the result screen; their
        // callbacks must not answer for this matching.
        matchingController.ClearCallbacks();
        matchingController.OnErrorDisconnected = OnErrorDisconnected;
        matchingController.OnJoinRoom = OnJoinRoom;
        matchingController.OnMatchingFailed = OnMatchingFailed;
        // The dialog's one button cancels the matching. Dialog and callbacks are in place before
        // StartMatching, so even an immediate outcome finds something to close.
        matchingDialog = Manager.Show1ButtonDialog<MultiLiveMatchingDialog>(matchingController.CancelMatching);
        matchingDialog?.Setup(lobby.matchingLogic);
        matchingController.StartMatching(lobby);
    }

    private void OnJoinRoom()
    {
        // After a private room there is no waiting dialog, and this does nothing.
        CloseMatchingDialog();
        MultiLiveWay.GoOn(this, MenuScreenType.MultiLiveMatchingRoom);
    }

    private void OnMatchingFailed(MatchingErrorReason reason)
    {
        CloseMatchingDialog();
        Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_API_ERROR", "MSG_MATCHING_ERROR", "WORD_OK");
    }

    private void OnErrorDisconnected(MultiplayCallbackInfo info)
    {
        CloseMatchingDialog();
        MultiLiveWay.TellDisconnected(info);
    }

    private void CloseMatchingDialog()
    {
        matchingDialog.OrNone()?.Close();
        // Cleared so that a later outcome does not close the same dialog again.
        matchingDialog = null;
    }
}
