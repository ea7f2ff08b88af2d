namespace Velmo.Multiplay;

/// <summary>What each visitor of a concert tells the others of itself.</summary>
public static class VirtualLivePlayerProperty
{
    public const string STATUS_FLAG = "FLAG";

    /// <summary>The seat, 0 to 14; -1 before there is one.</summary>
    public const string POSITION_INDEX = "POS";

    public const string PLACE = "PLACE";
    public const string JOIN_ROUTE = "JR";
    public const string LOBBY_STATUS = "LS";
    public const string CARD_ID = "CID";
    public const string CARD_LEVEL = "CLV";
    public const string CARD_MASTER_RANK = "MRANK";
    public const string TOTAL_POWER_INCLUDE_BUFF = "POWER";
    public const string IS_TRAINING = "ITR";
    public const string DEFAULT_IMAGE = "IMG";
    public const string MAIN_HONOR_ID = "M_H_ID";
    public const string MAIN_HONOR_LV = "M_H_LV";
    public const string SUB_HONOR_IDS = "S_H_IDS";
    public const string SUB_HONOR_LVS = "S_H_LVS";
    public const string AVATAR_COSTUME_ID = "A_CID";
    public const string AVATAR_SKIN_COLOR_ID = "A_SCID";
    public const string AVATAR_ACCESORY_ID = "A_AID";
    public const string AVATAR_COORDINATE_ID = "A_CDID";
    public const string AVATAR_PENLIGHT_ID = "A_PID";

    /// <summary>The server knows that this visitor is there.</summary>
    public const int FLAG_START_API = 1;

    /// <summary>Somebody of the town, who has no line to other rooms.</summary>
    public const int FLAG_WITHOUT_CHAT = 2;

    public enum Place
    {
        None = 0,
        Matching = 1,
        VirtualLiveLobby = 2,
        VirtualLive = 3,
    }

    public enum LobbyStatus
    {
        None = 0,
        Lobby = 1,
        Ranking = 2,
        Shop = 3,
    }

    public enum JoinRoute
    {
        Public = 0,
        Private = 1,
    }
}
