/*
 * Names the calls that members of a room send each other, as the very text that goes into
 * RoomFrame.Call and comes out of RoomMirror for its listener, with a set of them all to check a
 * name against.
 */
using System.Collections.Frozen;

namespace Velmo.Multiplay;

/// <summary>The calls that travel between the members of a room. No other name does.</summary>
public static class RemoteCallNames
{
    public const string Stamp = "OnRoomPRCRecvStamp";
    public const string MatchingCountDown = "OnRoomPRCRecvMatchingCountDown";
    public const string LoadingProgress = "OnRoomPRCRecvLoadingProgress";
    public const string MultiLivePlayerLiveInfo = "OnRoomPRCRecvMultiLivePlayerLiveInfo";
    public const string MultiLivePraiseInfo = "OnRoomPRCRecvMultiLivePraiseInfo";
    public const string MultiLiveSkillInfo = "OnRoomPRCRecvMultiLiveSkillInfo";
    public const string VirtualLiveLobbyAction = "OnRoomPRCRecvVirtualLiveLobbyAction";
    public const string VirtualLiveAction = "OnRoomPRCRecvVirtualLiveAction";
    /// <summary>
    /// The text has RPC here and in the next one, but PRC in the others. The set below compares
    /// ordinally, so a name in the other spelling is not found in it.
    /// </summary>
    public const string VirtualLiveItem = "OnRoomRPCRecvVirtualLiveItem";
    public const string VirtualLiveCharacterJump = "OnRoomRPCRecvVirtualLiveCharacterJump";
    public const string VirtualLiveOtherRoomAction = "OnRoomPRCRecvVirtualLiveOtherRoomAction";
    public const string RoomChat = "OnRoomPRCRecvRoomChat";

    /// <summary>
    /// A constant added above is not in here until it is listed too.
    /// </summary>
    public static readonly FrozenSet<string> All = new[]
    {
        Stamp, MatchingCountDown, LoadingProgress, MultiLivePlayerLiveInfo, MultiLivePraiseInfo, MultiLiveSkillInfo,
        VirtualLiveLobbyAction, VirtualLiveAction, VirtualLiveItem, VirtualLiveCharacterJump, VirtualLiveOtherRoomAction, RoomChat,
    }.ToFrozenSet(StringComparer.Ordinal);
}
