/*
 * Takes a number from the pad and joins the room it belongs to. The OK button follows the pad's
 * completeness; a click shows the waiting dialog and asks the controller to join, and the base
 * class handles the outcome.
 */
using System.Globalization;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Leads into the room of a friend by its number.</summary>
public sealed class PrivateRoomJoinDialog : PrivateRoomDialogBase
{
    [Part] private readonly RoomNumberPad numberPad = null!;

    public void Setup()
    {
        // Set before Reset, which reports false and so disables the button at the start.
        numberPad.OnChanged = isComplete => positiveButton.Enabled = isComplete;
        numberPad.Reset();
    }

    public override void OnClickOK()
    {
        // A complete pad holds digits alone, so the parse below does not meet a placeholder.
        if (IsLeaving || !numberPad.IsComplete) return;
        ListenToController();
        MultiLiveMatchingDialog? waiting = Manager.Show1ButtonDialog<MultiLiveMatchingDialog>(OnCancelConnectDialog);
        waiting?.Setup(MasterMultiLiveLobby.MATCHING_LOGIC_RANDOM);
        ShowConnecting(waiting);
        Controller.JoinPrivateRoom(int.Parse(numberPad.Number, CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// The null action keeps this dialog open after a failure, so the player can correct the
    /// number.
    /// </summary>
    protected override void OnMatchingFailed(MatchingErrorReason reason) => TellFailure(reason switch
    {
        MatchingErrorReason.LackOfTotalPower => "MSG_MULTIPLAY_ERROR_LACK_POWER",
        MatchingErrorReason.RoomNotFound or MatchingErrorReason.RoomFull => "MSG_MULTIPLAY_ERROR_NOTFOUND",
        _ => "MSG_MULTIPLAY_ERROR_JOIN_ROOM",
    }, null);
}
