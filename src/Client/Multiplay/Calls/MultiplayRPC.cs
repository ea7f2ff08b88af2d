/*
 * Hands remote calls that arrive to whoever has set the matching callback. Setup comes first: it
 * keeps the view that goes into each CallInfo and registers serializers for argument types.
 * Receive then packs sender, time and view into a CallInfo and asks Hear, which finds the case for
 * the name, takes the arguments one by one and runs the callback. If Hear returns false, Receive
 * reports the sender and the name to the MultiplayManager.
 */
namespace Velmo.Multiplay;

/// <summary>
/// Calls something in all other games of the room. What comes from there is checked: a call whose arguments are of another kind or number is dropped.
/// </summary>
public sealed partial class MultiplayRPC : Component
{
    /// <summary>
    /// Null until Setup has run, so Setup must come before the first Receive.
    /// </summary>
    private NetworkView view = null!;

    /// <summary>
    /// A plain property and not an event, as are the others below: assigning with = replaces the
    /// handler that was there, and += adds one beside it.
    /// </summary>
    public Action<CallInfo, int>? OnRPCRecvStamp { get; set; }

    public Action<CallInfo, float>? OnRPCRecvMatchingCountDown { get; set; }

    public Action<CallInfo, float>? OnRPCRecvLoadingProgress { get; set; }

    public Action<CallInfo, ActionParam>? OnRPCRecvVirtualLiveLobbyAction { get; set; }

    public Action<CallInfo, ActionParam>? OnRPCRecvVirtualLiveAction { get; set; }

    public Action<CallInfo, int, Vector3, string>? OnRPCRecvVirtualLiveItem { get; set; }

    public Action<CallInfo, float>? OnRPCRecvVirtualLiveCharacterJump { get; set; }

    public Action<CallInfo, string, string, ActionParam>? OnRPCRecvVirtualLiveOtherRoomAction { get; set; }

    public Action<CallInfo, PlayerLiveInfo>? OnRPCRecvMultiLivePlayerLiveInfo { get; set; }

    public Action<CallInfo, string, MultiLivePraiseInfo>? OnRPCRecvMultiLivePraiseInfo { get; set; }

    public Action<CallInfo, int>? OnRPCRecvMultiLiveSkillInfo { get; set; }

    public Action<CallInfo, string, long>? OnRPCRecvRoomChat { get; set; }

    public void Setup(NetworkView callView)
    {
        view = callView;
        // ActionParam, PlayerLiveInfo and MultiLivePraiseInfo are arguments of calls in Hear, so
        // their serializers are registered before any such call is handled.
        ActionParamSerializer.Register();
        PlayerLiveInfoSerializer.Register();
        MultiLivePraiseInfoSerializer.Register();
        LobbyActionParamSerializer.Register();
    }

    internal void Receive(RoomPlayer sender, int sentAt, string name, CallArguments arguments)
    {
        // The name is passed on as it arrived, so a complaint may also carry one that no case
        // knows.
        if (!Hear(new CallInfo(sender, sentAt, view), name, arguments)) MultiplayManager.Instance.Complain(sender, name);
    }

    /// <summary>Whether the call was as it should be.</summary>
    private bool Hear(CallInfo info, string name, CallArguments arguments)
    {
        // Arguments are only taken once the name has matched. Each name has one case, so when its
        // guard fails the call ends in default.
        switch (name)
        {
            // A Stamp with a single int fills stampId, reaches End and is delivered. With a second
            // value behind the int, End is false, so the handler never runs and the sender is
            // complained about.
            case RemoteCallNames.Stamp when arguments.Take(out int stampId) && arguments.End:
                SystemUtility.SafeCallback(OnRPCRecvStamp, info, stampId);
                // True speaks of the form of the call only. It is returned whether or not anybody
                // has set a handler.
                return true;
            case RemoteCallNames.MatchingCountDown when arguments.Take(out float restSec) && arguments.End:
                SystemUtility.SafeCallback(OnRPCRecvMatchingCountDown, info, restSec);
                return true;
            case RemoteCallNames.LoadingProgress when arguments.Take(out float progress) && arguments.End:
                SystemUtility.SafeCallback(OnRPCRecvLoadingProgress, info, progress);
                return true;
            case RemoteCallNames.VirtualLiveLobbyAction when arguments.Take(out ActionParam action) && arguments.End:
                SystemUtility.SafeCallback(OnRPCRecvVirtualLiveLobbyAction, info, action);
                return true;
            case RemoteCallNames.VirtualLiveAction when arguments.Take(out ActionParam action) && arguments.End:
                SystemUtility.SafeCallback(OnRPCRecvVirtualLiveAction, info, action);
                return true;
            // The && runs from left to right and stops at the first value that does not fit, so
            // the order here has to be that of SendVirtualLiveItem.
            case RemoteCallNames.VirtualLiveItem when arguments.Take(out int itemId) && arguments.Take(out Vector3 spawnPosition) && arguments.Take(out string message) && arguments.End:
                SystemUtility.SafeCallback(OnRPCRecvVirtualLiveItem, info, itemId, spawnPosition, message);
                return true;
            case RemoteCallNames.VirtualLiveCharacterJump when arguments.Take(out float power) && arguments.End:
                SystemUtility.SafeCallback(OnRPCRecvVirtualLiveCharacterJump, info, power);
                return true;
            // Name and id are both strings, so swapping them on one side only would still pass
            // this check. Keep the order the same as in SendVirtualLiveOtherRoomAction.
            case RemoteCallNames.VirtualLiveOtherRoomAction when arguments.Take(out string userName) && arguments.Take(out string userId) && arguments.Take(out ActionParam action) && arguments.End:
                SystemUtility.SafeCallback(OnRPCRecvVirtualLiveOtherRoomAction, info, userName, userId, action);
                return true;
            case RemoteCallNames.MultiLivePlayerLiveInfo when arguments.Take(out PlayerLiveInfo liveInfo) && arguments.End:
                SystemUtility.SafeCallback(OnRPCRecvMultiLivePlayerLiveInfo, info, liveInfo);
                return true;
            case RemoteCallNames.MultiLivePraiseInfo when arguments.Take(out string userId) && arguments.Take(out MultiLivePraiseInfo praise) && arguments.End:
                SystemUtility.SafeCallback(OnRPCRecvMultiLivePraiseInfo, info, userId, praise);
                return true;
            case RemoteCallNames.MultiLiveSkillInfo when arguments.Take(out int userIndex) && arguments.End:
                SystemUtility.SafeCallback(OnRPCRecvMultiLiveSkillInfo, info, userIndex);
                return true;
            case RemoteCallNames.RoomChat when arguments.Take(out string message) && arguments.Take(out long time) && arguments.End:
                SystemUtility.SafeCallback(OnRPCRecvRoomChat, info, message, time);
                return true;
            default: return false;
        }
    }
}
