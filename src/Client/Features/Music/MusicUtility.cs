using System.Globalization;
using Kt;

namespace Velmo;

/// <summary>What many screens say about songs: names, ranks, and how far the player has come.</summary>
public static partial class MusicUtility
{
    /// <summary>How a chart was played at best. A higher number is better.</summary>
    public const int CLEAR_STATUS_UNKNOWN_INT = 0;
    public const int CLEAR_STATUS_NOT_CLEAR_INT = 1;
    public const int CLEAR_STATUS_CLEAR_INT = 2;
    public const int CLEAR_STATUS_FULL_COMBO_INT = 3;
    public const int CLEAR_STATUS_ALL_PERPECT_INT = 4;

    /// <summary>How good a score is. A higher number is better.</summary>
    public const int SCORE_RANK_UNKNOWN_INT = 0;
    public const int SCORE_RANK_D_INT = 1;
    public const int SCORE_RANK_C_INT = 2;
    public const int SCORE_RANK_B_INT = 3;
    public const int SCORE_RANK_A_INT = 4;
    public const int SCORE_RANK_S_INT = 5;

    /// <summary>The letters of the ranks, each at its number.</summary>
    private static readonly string[] RankLetters = ["", "D", "C", "B", "A", "S"];

    private static readonly Color[] RankColors =
        [ColorUtility.COLOR_NAVY, .. new[] { "#B0BDC8", "#33BBEE", "#00CCBB", "#FF5599", "#FFBB00" }.Select(Color.Parse)];

    private static readonly string[] DifficultyNames = ["NONE", "EASY", "NORMAL", "HARD", "EXPERT", "MASTER"];

    /// <summary>Such as "EXPERT".</summary>
    public static string GetDifficultyString(MusicDifficulty difficultyType)
    {
        if ((uint)difficultyType < DifficultyNames.Length) return DifficultyNames[(int)difficultyType];
        LogUtility.LogError("定義外の楽曲難易度. difficultyType.{0}", difficultyType);
        return DifficultyNames[(int)MusicDifficulty.easy];
    }

    /// <summary>The rank of a score, from D to S; unknown when the level has no bounds.</summary>
    /// <param name="liveType">One of those in <see cref="MasterPlayLevelScore"/>.</param>
    public static int GetScoreRankInt(int score, int playLevel, string liveType) =>
        GetScoreRankInt(score, MasterDataManager.Instance.GetMasterPlayLevelScore(playLevel, liveType));

    public static int GetScoreRankInt(int score, MasterPlayLevelScore? bounds)
    {
        if (bounds is null)
        {
            LogUtility.LogError("Not Found Master Play Level Score");
            return SCORE_RANK_UNKNOWN_INT;
        }

        return SCORE_RANK_D_INT + (int)bounds.RankOf(score);
    }

    /// <summary>The letter of the rank, "" for an unknown one.</summary>
    public static string GetScoreRankStr(int score, int playLevel, string liveType) => RankLetters[GetScoreRankInt(score, playLevel, liveType)];

    public static string GetScoreRankStr(int score, MasterPlayLevelScore? bounds) => RankLetters[GetScoreRankInt(score, bounds)];

    public static string GetScoreRankStr(int scoreRank) => RankLetters[scoreRank];

    public static Color GetScoreRankColor(int scoreRank) => RankColors[scoreRank];

    public static string GetScoreRankStr(ScoreRankType scoreRankType)
    {
        if (Enum.IsDefined(scoreRankType)) return RankLetters[SCORE_RANK_D_INT + (int)scoreRankType];
        LogUtility.LogError("不明なScoreRankTypeなのでrank_dとして扱いました scoreRankType.{0}", scoreRankType);
        return RankLetters[SCORE_RANK_D_INT];
    }

    public static bool HaveTags(MasterMusicTag[]? masterMusicTags, MasterMusicAll masterMusic) =>
        masterMusicTags?.Any(tag => tag.musicId == masterMusic.id) ?? false;

    public static MasterMusicDifficulty? GetMasterMusicDifficulty(int musicId, MusicDifficulty musicDifficulty)
    {
        MasterMusicDifficulty[]? charts = MasterDataManager.Instance.GetMasterMusicAll(musicId)?.musicDifficulties;
        return charts?.FirstOrDefault(chart => chart.MusicDifficulty == musicDifficulty);
    }

    /// <summary>The version that is sung when the player has chosen none for the song: of those preferred the first, else the first of the others.</summary>
    public static MasterMusicVocal? GetMasterMusicVocal(MasterMusicAll musicAll, DefaultMusicType defaultMusicType)
    {
        if (!Enum.IsDefined(defaultMusicType)) return null;
        return musicAll.musicVocals?
            .Where(static vocal => vocal.MusicVocalType != MusicVocalType.another_vocal)
            .OrderBy(vocal => (vocal.MusicVocalType == MusicVocalType.velmo) != (defaultMusicType == DefaultMusicType.velmo))
            .ThenBy(static vocal => vocal.seq)
            .FirstOrDefault();
    }

    /// <summary>Who sings a version, such as "Mika Sato、Sanna Brook".</summary>
    /// <param name="addVo">Puts the names into a sentence.</param>
    public static string GetVocalInfoStr(MasterMusicVocal? masterVocal, bool addVo)
    {
        if (masterVocal?.characters is not { Length: > 0 } characters) return "";
        string names = string.Join(", ", characters.OrderBy(static it => it.seq).Select(NameOf));
        return addVo ? string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_MUSIC_VOCAL"), names) : names;
    }

    private static string NameOf(MasterMusicVocalCharacter singer)
    {
        MasterDataManager master = MasterDataManager.Instance;
        if (singer.CharacterType == CharacterType.outside_character) return master.GetMasterOutsideCharacter(singer.characterId)?.name ?? "";
        if (singer.CharacterType != CharacterType.game_character) return "";
        MasterGameCharacter? character = master.GetMasterGameCharacter(singer.characterId);
        return character?.firstName + character?.givenName;
    }
}
