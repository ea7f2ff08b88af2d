/*
 * Drives the master's buttons, the room number and the line that says what the party waits for.
 * UpdateButtons reads the room anew and decides what is shown and enabled; clicks open a question,
 * and its confirmation calls the matching controller. The controller has to be set before these
 * methods run, except for those that only open or close a dialog or copy the number.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.MultiLivePlayerProperty;

namespace Velmo;

/// <summary>What the room's master can do: start with those who are there, and let strangers into a private room.</summary>
public sealed partial class ScreenLayerMultiLiveMatchingRoom
{
    private const int LeastParty = 2;

    [Part] private readonly CustomButton decideCurrentMemberButton = null!;
    [Part] private readonly CustomText startText = null!;
    [Part] private readonly CustomText waitingText = null!;
    [Part] private readonly SceneObject privateRoomContents = null!;
    [Part] private readonly CustomButton publishRoomButton = null!;
    [Part] private readonly CustomText roomIdText = null!;
    /// <summary>
    /// Holds the question about starting as well as the one about publishing, so CloseConfirmation
    /// can close either.
    /// </summary>
    private Common2ButtonDialog? currentDecideMemberConfirmDialog;

    public void OnClickDecideCurrentMember()
    {
        currentDecideMemberConfirmDialog = Manager.Show2ButtonDialog<Common2ButtonDialog>(
            "MSG_DECIDE_CURRENT_MEMBER", "", "WORD_START2", "WORD_CANCEL", OnClickOKDecideCurrentMemeberConfirmDialog);
        // The number is taken when the question opens and does not follow later changes, so the
        // confirmation asks the controller again.
        currentDecideMemberConfirmDialog?.MessageBodyText?.SetWordingText("MSG_DECIDE_CURRENT_MEMBER_CONFIRM", MultiLiveMatchingController.CountOnDeck());
    }

    public void OnClickPublishRoom() => currentDecideMemberConfirmDialog = Manager.Show2ButtonDialog<Common2ButtonDialog>(
        "WORD_PUBLISH_ROOM", "MSG_PUBLISH_ROOM", "WORD_PUBLISH_ROOM", "WORD_CANCEL", PublishRoom);

    public void OnClickCopy()
    {
        Manager.Show1ButtonDialog<RoomIDCopyCompleteDialog>()?.Setup(roomIdText.Content);
        Device.Clipboard = roomIdText.Content;
    }

    private void OnClickOKDecideCurrentMemeberConfirmDialog()
    {
        // False leaves the buttons and the way back as they were.
        if (!matchingController!.FixedParty()) return; // The others have gone while the question stood there.
        decideCurrentMemberButton.Enabled = false;
        Header?.EnableBackUIScreen = false;
    }

    private void PublishRoom()
    {
        matchingController!.PublishRoom();
        publishRoomButton.SceneObject.SetActive(false);
    }

    private void SetupPrivateRoom()
    {
        bool isPrivate = matchingController!.IsPurePrivateRoomMember;
        privateRoomContents.SetActive(isPrivate);
        // Padded to five digits, so 42 reads 00042. OnClickCopy copies this very text, zeros
        // included.
        if (isPrivate) roomIdText.Content = $"{matchingController.GetPrivateNumber():D5}";
    }

    private void UpdateButtons()
    {
        // While an announcement is there, buttons and text keep their last state.
        if (announcement is not null) return;
        MultiLiveRoomInfo room = matchingController!.GetRoomInfo();
        bool isGathering = room.CurrentStep == MultiLiveRoomProperty.RoomStepType.Matching, areAllHere = matchingController.CheckAllPlayerStatus(Status.Matching);
        int onDeck = MultiLiveMatchingController.CountOnDeck();
        // A full party is left out: the button is for starting with seats still free. Those on
        // deck count here, not the members of the room, so somebody in a result does not block the
        // start, though they do block publishing.
        bool canStart = isGathering && onDeck is >= LeastParty and < MultiLiveMultiplayConst.MAX_PLAYER;
        decideCurrentMemberButton.SceneObject.SetActive(IsMaster);
        decideCurrentMemberButton.Enabled = canStart;
        startText.SetWordingText("MSG_SAIL_WITH", onDeck);

        bool isClosed = matchingController is { IsPurePrivateRoomMember: true, IsPrivateRoomPublished: false };
        publishRoomButton.SceneObject.SetActive(IsMaster && isClosed);
        publishRoomButton.Enabled = areAllHere;
        int free = MultiLiveMultiplayConst.MAX_PLAYER - room.MemberCount;
        // The first condition that holds wins, so the order ranks the messages: a full room comes
        // before somebody in a result, and that before the advice to master or guests. A master
        // with two free seats, everybody here and the room still closed, gets
        // MSG_FRIENDS_NEED_NUMBER with 2.
        waitingText.SetWordingText(
            free == 0 ? "MSG_ALL_ON_DECK" : !areAllHere ? "MSG_SOMEBODY_IN_RESULT" : !IsMaster ? "MSG_MASTER_STARTS"
            : isClosed ? "MSG_FRIENDS_NEED_NUMBER" : "MSG_SEATS_ARE_FREE",
            free);
    }

    private void CloseConfirmation()
    {
        // Does nothing when no question is open, so it can be called at any time.
        currentDecideMemberConfirmDialog.OrNone()?.Close();
        currentDecideMemberConfirmDialog = null;
    }
}
