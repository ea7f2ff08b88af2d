/*
 * Creates a private room in two steps. Setup asks the controller for a number while a connecting
 * dialog is shown, and the dialog itself opens when the number arrives. OK then creates a room
 * with this number for the lobby chosen in the list; joining it is handled by the base class.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Opens a room for friends. It is seen as soon as the room has its number.</summary>
public sealed class PrivateRoomCreateDialog : PrivateRoomDialogBase
{
    [Part] private readonly CustomText roomIdText = null!;
    [Part] private readonly CustomDropDown roomTypeDropDown = null!;
    private readonly List<MasterMultiLiveLobby> roomList = [];
    private int privateRoomNumber;

    public void Setup()
    {
        // Has to come before the two callbacks below, because it clears those already set.
        ListenToController();
        Controller.OnGeneratedPrivateNumber = OnGeneratedPrivateNumber;
        Controller.OnCreatePrivateRoomFailed = () => TellFailure("MSG_MULTIPLAY_ERROR_CREATE_ROOM", Close);
        ListLobbies();
        ShowConnecting("MSG_MATCHING_CREATE_NUMBER");
        Controller.RequirePrivateRoomNumber();
    }

    /// <summary>
    /// Left empty on purpose: OnGeneratedPrivateNumber calls base.Open once there is a number to
    /// show.
    /// </summary>
    public override void Open()
    {
    }

    public override void OnClickOK()
    {
        // An empty list ends here too, since an index of 0 is not below a count of 0.
        if (IsLeaving || roomTypeDropDown.Value >= roomList.Count) return;
        ShowConnecting("MSG_MATCHING_CREATE_ROOM");
        Controller.CreatePrivateRoom(privateRoomNumber, roomList[roomTypeDropDown.Value]);
    }

    public void OnClickCopy()
    {
        Manager.Show1ButtonDialog<RoomIDCopyCompleteDialog>()?.Setup(roomIdText.Content);
        Device.Clipboard = roomIdText.Content;
    }

    protected override void OnMatchingFailed(MatchingErrorReason reason) => TellFailure("MSG_MULTIPLAY_ERROR_DISCONNECT", Close);

    private void ListLobbies()
    {
        int power = DeckUtility.GetMainDeckTotalPower(includeBuff: true);
        roomList.Clear();
        // Lobbies beyond the deck's power are left out. The drop-down's index is used on roomList,
        // so both must keep the same order.
        roomList.AddRange(MasterDataManager.Instance.GetMasterMultiLiveLobbyMap()!.Values.Where(it => power >= it.totalPower).OrderBy(static it => it.seq));
        roomTypeDropDown.Options = [.. roomList.Select(static lobby => lobby.name ?? "")];
    }

    private void OnGeneratedPrivateNumber(int number)
    {
        CloseConnecting();
        privateRoomNumber = number;
        // Padded with zeros to five digits: 42 is shown, and copied, as 00042.
        roomIdText.Content = $"{number:D5}";
        base.Open();
    }

    private void ShowConnecting(string messageKey) =>
        ShowConnecting(Manager.Show1ButtonDialog<Common1ButtonDialog>("MSG_MATCHING_CONNECTING", messageKey, "WORD_CANCEL", OnCancelConnectDialog));
}
