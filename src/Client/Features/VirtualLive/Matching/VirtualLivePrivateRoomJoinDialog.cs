/*
 * Takes a room number from the pad and hands it to a VirtualLiveMatchingDialog, whose join leads
 * on to the lobby.
 */
namespace Velmo;

/// <summary>Leads to the square of a friend by its number.</summary>
public sealed class VirtualLivePrivateRoomJoinDialog : Common2ButtonDialog
{
    [Part] private readonly RoomNumberPad numberPad = null!;

    public void Setup()
    {
        numberPad.OnChanged = isComplete => positiveButton.Enabled = isComplete;
        numberPad.Reset();
    }

    public override void OnClickOK()
    {
        if (IsLeaving || !numberPad.IsComplete) return;
        VirtualLiveMatchingDialog search = ScreenManager.Instance.Show2ButtonDialog<VirtualLiveMatchingDialog>()!;
        // Static, so it needs nothing of this dialog, which does not wait for the search.
        search.OnJoinRoomEvent = static () => VirtualLiveUtility.TransitionLobby(null);
        search.SetupPrivateRoomJoin(VirtualLiveUtility.PrivateNumberToInt(numberPad.Number));
        base.OnClickOK();
    }
}
