namespace Velmo.Multiplay;

/// <summary>What a room before and in a concert tells its members.</summary>
public static class VirtualLiveRoomProperty
{
    public const string ROOM_FLAG = "FLAG";
    public const string ENTER_TYPE = "ET";
    public const string VIRTUAL_LIVE_ID = "VID";
    public const string CHAT_CHANNEL = "CCL";
    public const string CHAT_USER_ID = "CUI";

    // A lobby lists these and the type; searches compare them.
    public const string MATCH_SCHEDULE_ID = "C0";
    public const string MATCH_PRIVATE_NUMBER = "C1";

    /// <summary>False at first, 1 once the room was opened to others.</summary>
    public const string MATCH_PRIVATE_ROOM_PUBLISH = "C4";

    /// <summary>A member has told the server that the concert is over.</summary>
    public const int FLAG_FINISH_LIVE = 1;

    public enum RoomEnterType
    {
        Public = 0,
        Private = 1,
    }
}
