namespace Velmo.Multiplay;

public static class VirtualLiveMultiplayConst
{
    public const int MAX_PLAYER = 15;

    /// <summary>How long the room keeps the place of somebody whose line was lost.</summary>
    public const float PLAYER_TTL_SEC = 60;

    public const float ROOM_TTL_SEC = 60;

    /// <summary>A channel across rooms: the schedule's id and the channel's number. Names of public lobbies have the same form.</summary>
    public const string CHAT_CNANNEL_NAME = "VLIVE_{0}_{1}";

    public const int ROOM_STATUS_MATCHING = 1;
    public const int ROOM_STATUS_LIVE_READY = 2;
    public const int ROOM_STATUS_LIVE_READY_OK = 4;
    public const int ROOM_STATUS_LIVE_START = 8;
    public const int ROOM_STATUS_LIVE = 16;
    public const int PLAYER_STATUS_LIVE_READY = 1;

    public enum PartyMemberConnectStatus
    {
        Disconnected = 0,
        PreDisconnected = 1,
        Connected = 2,
    }
}
