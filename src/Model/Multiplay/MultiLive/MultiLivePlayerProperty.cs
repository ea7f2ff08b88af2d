namespace Velmo.Multiplay;

/// <summary>What each member of a room for a shared live tells the others of itself.</summary>
public static class MultiLivePlayerProperty
{
    public const string CARD_ID = "CARD_ID";
    public const string CARD_LEVEL = "CARD_LV";
    public const string CARD_SKILL_LEVEL = "CARD_SKILL_LV";
    public const string CARD_MASTER_RANK = "CARD_MASTER_RANK";
    public const string COSTUME_UNIT_TYPE = "CUNIT";
    public const string HEAD_COSTUME = "HEAD_COSTUME";
    public const string BODY_COSTUME = "BODY_COSTUME";
    public const string TOTAL_POWER_INCLUDE_BUFF = "TOTAL_POWER";
    public const string IS_TRAINING = "IS_TRAINING";
    public const string DEFAULT_IMAGE = "IMAGE";
    public const string MAIN_HONOR_ID = "M_HONOR_ID";
    public const string MAIN_HONOR_LV = "M_HONOR_LV";
    public const string SUB_HONOR_IDS = "S_HONOR_IDS";
    public const string SUB_HONOR_LVS = "S_HONOR_LVS";

    /// <summary>-1: no choice yet; 0: left to the others.</summary>
    public const string SELECT_MUSIC_ID = "SELECT_MUSIC_ID";

    public const string SELECT_DIFFICULTY = "SELECT_DIFFICULTY";
    public const string SUB_CARD_IDS = "SUB_CID";
    public const string SUB_CARD_SKILL_LEVELS = "SUB_CLV";
    public const string SUB_CARD_IMAGES = "SUB_CIMG";
    public const string STATUS = "STATUS";
    public const string HAVE_MUSICS = "HAVE_MUSICS";

    /// <summary>The bytes of a <see cref="UserMultiLiveClearScoreRequest"/>.</summary>
    public const string RESULT = "RESULT";

    public const string JOIN_ROUTE = "JRT";

    public enum Status
    {
        None = 0,
        Matching = 1,
        FixedParty = 2,
        FixedMusic = 3,
        SelectDifficulty = 4,
        FixedDifficulty = 5,
        LoadComplete = 6,
        PrepareAPIFinished = 7,
        InGameLiveReady = 8,
        Live = 9,
        WaitResult = 10,
        Result = 11,
    }

    public enum JoinRoute
    {
        /// <summary>Found by a public search.</summary>
        Public = 0,

        /// <summary>Entered by number, created the room, or stayed for another round.</summary>
        Private = 1,
    }
}
