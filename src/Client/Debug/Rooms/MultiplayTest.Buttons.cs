/*
 * Sends session requests straight to `Manager`, one for each button; the outcome arrives in the
 * event handlers of this class. Readiness lives in the player's custom properties, not in a field,
 * so the rows can show it for everybody.
 */
using Velmo.Multiplay;

namespace Velmo;

public sealed partial class MultiplayTest
{
    public void OnClickConnect() => Manager.Connect();

    public void OnClickDisconnect() => Manager.Disconnect(false);

    public void OnClickCreateRoom()
    {
        RoomOptions options = MultiplayManager.CreateDefaultRoomOptions();
        options.Properties["STATUS"] = "1";
        // Names the property that is to be listed, using the same key as the line above.
        options.Listed = ["STATUS"];
        Manager.CreateRoom("", LOBBY_NAME, options);
    }

    public void OnClickJoinRoom()
    {
        // Clears a ready mark left from an earlier room before entering the next.
        SetReady(false);
        Manager.JoinRandomRoom(LOBBY_NAME, MultiplayManager.DEFAULT_MAX_PLAYER, "");
    }

    public void OnClickLeaveRoom() => Manager.LeaveRoom();

    public void OnClickRejoin() => Manager.RejoinRoom();

    public void OnClickJoinLobby() => Manager.JoinLobby(LOBBY_NAME);

    public void OnClickLeaveLobby() => Manager.LeaveLobby();

    public void OnClickReady() => SetReady(!IsReady(Manager.MyPlayer));

    public void OnClickHello() => Manager.RPC.SendStamp(1);

    private static bool IsReady(RoomPlayer player) => MultiplayUtility.GetPlayerCustomProperties<bool>(player, CUSTOM_PROP_READY);

    private static void SetReady(bool isReady) => Manager.MyPlayer.SetCustomProperties(new() { [CUSTOM_PROP_READY] = isReady });
}
