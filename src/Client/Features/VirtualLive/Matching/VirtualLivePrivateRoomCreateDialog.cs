/*
 * Gets a free number for a private room, then opens that room for the concert chosen in the list.
 * Setup fills the list and asks the controller for a number while a connecting dialog is shown;
 * OnGeneratedPrivateNumber then opens this dialog. OnClickOK hands number, concert and schedule to
 * a VirtualLiveMatchingDialog. Close gives the connection up, unless matchingController was set to
 * null after a join.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Opens a room for friends. It is seen as soon as the room has its number.</summary>
public sealed class VirtualLivePrivateRoomCreateDialog : Common2ButtonDialog
{
    [Part] private readonly CustomText roomIdText = null!;
    [Part] private readonly CustomDropDown roomTypeDropDown = null!;
    private readonly List<MasterVirtualLive> roomList = [];
    private MasterVirtualLive? selectedRoom;
    private VirtualLiveMatchingController? matchingController;
    private DialogBase? connectingDialog;
    private int privateRoomNumber;
    private double begun;

    /// <summary>The performances that the caller offers.</summary>
    public IReadOnlyList<MasterVirtualLiveSchedule> Schedules { get; private set; } = [];

    private static ScreenManager Manager => ScreenManager.Instance;

    public void Setup(List<MasterVirtualLiveSchedule> schedules)
    {
        Schedules = schedules;
        roomList.AddRange((VirtualLiveUtility.GetPublishedLiveMap()?.Values ?? Enumerable.Empty<MasterVirtualLive>()).OrderBy(static live => live.seq));
        matchingController = VirtualLiveMatchingController.GetOrCreateInstance();
        if (roomList.Count == 0 || matchingController is null)
        {
            Close();
            return;
        }

        roomTypeDropDown.Options = [.. roomList.Select(static live => live.name ?? "")];
        roomTypeDropDown.OnValueChanged.Add(DropdownValueChanged);
        // Chooses the first concert at once, so selectedRoom is set even if the player never
        // touches the list; index 0 exists, since an empty list has returned above.
        DropdownValueChanged(0);
        connectingDialog = Manager.Show1ButtonDialog<Common1ButtonDialog>("MSG_MATCHING_CONNECTING", "MSG_MATCHING_CREATE_NUMBER", "WORD_CANCEL", Close);
        begun = Time.RealtimeSinceStartup;
        matchingController.OnGeneratedPrivateNumber = OnGeneratedPrivateNumber;
        matchingController.GeneratePrivateNumber(OnError).Forget();
    }

    /// <summary>Begins with the concert whose poster one has looked at.</summary>
    public void Choose(MasterVirtualLive live) => roomTypeDropDown.Value = Math.Max(0, roomList.FindIndex(it => it.id == live.id));

    /// <summary>
    /// Does nothing, so that the dialog stays hidden until its number is there and base.Open is
    /// called.
    /// </summary>
    public override void Open()
    {
    }

    public override void Close()
    {
        if (IsLeaving) return;
        matchingController.OrNone()?.Leave();
        matchingController = null;
        base.Close();
    }

    /// <summary>
    /// The options stand in the order of roomList, so one index fits both.
    /// </summary>
    public void DropdownValueChanged(int value) => selectedRoom = roomList[value];

    public void OnClickCopy()
    {
        Manager.Show1ButtonDialog<RoomIDCopyCompleteDialog>()?.Setup(roomIdText.Content);
        Device.Clipboard = roomIdText.Content;
    }

    public override void OnClickOK()
    {
        if (IsLeaving) return;
        if (selectedRoom is null || VirtualLiveUtility.GetDisplayedSchedule(selectedRoom) is not { } schedule)
        {
            Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_ERROR", "MSG_VIRTUAL_LIVE_NOT_SCHEDULE", "WORD_OK");
            Close();
            return;
        }

        // A successful join closes this dialog; until then it stays, as base.OnClickOK is not
        // called.
        VirtualLiveMatchingDialog search = Manager.Show2ButtonDialog<VirtualLiveMatchingDialog>()!;
        search.OnJoinRoomEvent = () =>
        {
            // Must come before Close, which would otherwise leave the room just joined.
            matchingController = null;
            VirtualLiveUtility.TransitionLobby(null);
            Close();
        };
        search.SetupPrivateRoomCreate(privateRoomNumber, selectedRoom.id, schedule.id);
    }

    private async void OnGeneratedPrivateNumber(int number)
    {
        await VirtualLiveUtility.LetRead(begun);
        // Cancelling the connecting dialog closes this one, so it may be gone after the wait.
        if (!this.IsAlive() || IsLeaving) return;
        CloseConnecting();
        privateRoomNumber = number;
        roomIdText.Content = VirtualLiveUtility.PrivateNumberToString(number);
        base.Open();
    }

    private void OnError(MultiplayCallbackInfo? info)
    {
        CloseConnecting();
        VirtualLiveRoomErrors.Show(info, "WORD_DISCONNECT", "MSG_MULTIPLAY_ERROR_CREATE_ROOM", Close);
    }

    private void CloseConnecting()
    {
        connectingDialog.OrNone()?.Close();
        // Forgotten after closing, so a second call does nothing.
        connectingDialog = null;
    }
}
