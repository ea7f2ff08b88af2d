/*
 * Turns typed method calls into named remote calls. Each public method picks a name from
 * RemoteCallNames and a CallTarget, and its argument list is a contract with Hear in the same
 * class, which takes the values in this order and of these kinds. Most calls go straight through
 * Send to the MultiplayManager, while the MultiLive ones pass SendInRoom first.
 */
namespace Velmo.Multiplay;

public sealed partial class MultiplayRPC
{
    public void SendStamp(int stampId) => Send(RemoteCallNames.Stamp, CallTarget.Others, stampId);

    public void SendMatchingCountDown(float restSec) => Send(RemoteCallNames.MatchingCountDown, CallTarget.All, restSec);

    public void SendLoadingProgress(float progress) => Send(RemoteCallNames.LoadingProgress, CallTarget.Others, progress);

    public void SendVirtualLiveLobbyAction(ActionParam action) => Send(RemoteCallNames.VirtualLiveLobbyAction, CallTarget.Others, action);

    public void SendVirtualLiveAction(ActionParam action) => Send(RemoteCallNames.VirtualLiveAction, CallTarget.Others, action);

    /// <summary>
    /// Hear takes an int, a Vector3 and a string in turn here. A value that is added, left out or
    /// moved must be changed there as well, or the receiver drops the call.
    /// </summary>
    public void SendVirtualLiveItem(int itemId, Vector3 spawnPosition, string message) => Send(RemoteCallNames.VirtualLiveItem, CallTarget.Others, itemId, spawnPosition, message);

    public void SendVirtualLiveCharacterJump(float power) => Send(RemoteCallNames.VirtualLiveCharacterJump, CallTarget.Others, power);

    public void SendVirtualLiveOtherRoomAction(string userName, string userId, ActionParam action) => Send(RemoteCallNames.VirtualLiveOtherRoomAction, CallTarget.All, userName, userId, action);

    public void SendMultiLivePlayerLiveInfo(PlayerLiveInfo liveInfo) => SendInRoom(RemoteCallNames.MultiLivePlayerLiveInfo, CallTarget.Others, liveInfo);

    public void SendMultiLivePraiseInfo(string userId, MultiLivePraiseInfo praise) => SendInRoom(RemoteCallNames.MultiLivePraiseInfo, CallTarget.Others, userId, praise);

    public void SendMultiLiveSkillInfo(int userIndex) => SendInRoom(RemoteCallNames.MultiLiveSkillInfo, CallTarget.Others, userIndex);

    public void SendRoomChat(string message, long time) => Send(RemoteCallNames.RoomChat, CallTarget.All, message, time);

    private static void Send(string name, CallTarget target, params ReadOnlySpan<object?> arguments) =>
        MultiplayManager.Instance.Call(name, target, arguments);

    /// <summary>
    /// Outside of a room the call simply vanishes: nothing is queued, and the caller is not told.
    /// </summary>
    private static void SendInRoom(string name, CallTarget target, params ReadOnlySpan<object?> arguments)
    {
        if (MultiplayManager.Instance.InRoom) Send(name, target, arguments);
    }
}
