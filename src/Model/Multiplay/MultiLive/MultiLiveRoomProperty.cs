namespace Velmo.Multiplay;

/// <summary>What a room for a shared live tells all its members. Its master writes it; bits of the flag are only added until the room begins anew.</summary>
public static class MultiLiveRoomProperty
{
    public const string ROOM_FLAG = "FLAG";
    public const string ROOM_STEP = "STEP";
    public const string ACCESS_TYPE = "ATYPE";
    public const string PARTY = "PARTY";
    public const string MUSIC_ID = "MUSICID";
    public const string LIVE_ID = "LIVEID";
    public const string SHUFFLE_MUSIC_IDS = "SHUFFLEIDS";
    public const string SHUFFLE_CHOSEN_USER_ID = "SCUID";
    public const string START_TIMESTAMP = "STARTTIME";

    // A lobby lists these; searches compare them.
    public const string MATCH_RECRUIT_TOTAL_POWER = "C0";
    public const string MATCH_RECRUIT_TOTAL_POWER_MIN = "C1";
    public const string MATCH_RECRUIT_TOTAL_POWER_MAX = "C2";
    public const string MASTER_MULTI_LOBBY_ID = "C3";
    public const string MATCH_PRIVATE_ROOM_PUBLISH = "C4";
    public const string MATCH_PRIVATE_NUMBER = "C5";

    public const int FLAG_FIXED_PARTY = 1;
    public const int FLAG_FIXED_MUSIC_ALL = 2;
    public const int FLAG_FIXED_DIFFICULTY_ALL = 4;
    public const int FLAG_LOAD_COMPLETE_ALL = 8;
    public const int FLAG_MASTER_START_API_FINISHED = 16;
    public const int FLAG_PREPARE_SETTING_COMPLETE = 32;
    public const int FLAG_LIVE_READY_ALL = 64;
    public const int FLAG_LIVE_START = 128;
    public const int FLAG_LIVE_RESULT = 256;

    public enum RoomStepType
    {
        Entrance = 0,
        Matching = 1,
        MusicSelect = 2,
        Shuffle = 3,
        ReadyFinal = 4,
        Loading = 5,
        Live = 6,
        Result = 7,
    }

    public enum Access
    {
        Public = 0,
        Private = 1,

        /// <summary>A short connection that only draws a free number; never a room's value.</summary>
        GeneratePrivateRoomNumber = 2,
    }
}
