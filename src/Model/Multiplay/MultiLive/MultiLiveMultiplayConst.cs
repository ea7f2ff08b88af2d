/*
 * Gathers the lobby names, limits, countdown lengths and states of shared lives. MAX_PLAYER also
 * sets how many seats a new MultiLivePartyInfo has, so changing it changes the party's array.
 */
namespace Velmo.Multiplay;

public static class MultiLiveMultiplayConst
{
    public const string LOBBY_NAME_RANDOM = "VELMO_MULTI_LIVE_RANDOM";
    public const string LOBBY_NAME_TOTALPOWER = "VELMO_MULTI_LIVE_TOTALPOWER";
    public const string LOBBY_NAME_PREFIX_PUBLIC = "PUBLIC_";
    public const string LOBBY_NAME_PRIVATE_ROOM = "PRIVATE_VELMO_MULTI_LIVE";

    public const int MAX_PLAYER = 5;
    public const float ROOM_COUNTDOWN_TIMER_SEC = 30;
    public const float KEEP_ALIVE_BACKGROUND_SEC = 10;
    public const float TOTALPOWER_MATCH_SEARCH_TIMEOUT = 4;

    /// <summary>From here on a countdown ticks.</summary>
    public const int COUNT_DOWN_CAUTION_START_SEC = 5;

    public const int MUSIC_SELECT_COUNT_DOWN_SEC = 20;
    public const int FINAL_CONFIRAMATION_COUNT_DOWN_SEC = 10;

    public enum PartyMemberConnectStatus
    {
        /// <summary>
        /// Being 0, this is also the state of a seat in a new array, before anything is set;
        /// MultiLivePartyMember.Reset returns to it.
        /// </summary>
        Disconnected = 0,
        PreDisconnected = 1,
        Connected = 2,
    }

    public enum RoomJoinRole
    {
        Create = 0,
        Join = 1,
    }
}
