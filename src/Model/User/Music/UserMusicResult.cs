/*
 * Holds the best result for one song, difficulty and play type. Only the difficulty has an enum
 * view, parsed anew at each read; playType and playResult stay text, to be compared with the
 * constants.
 */
using Kt;

namespace Velmo;

/// <summary>The best result at one difficulty, alone or with others.</summary>
[MessagePackObject(true)]
public sealed class UserMusicResult
{
    public const string MUSIC_PLAY_TYPE_SOLO = "solo";
    public const string MUSIC_PLAY_TYPE_MULTI = "multi";
    public const string MUSIC_PLAY_RESULT_FULL_PERFECT = "full_perfect";
    public const string MUSIC_PLAY_RESULT_FULL_COMBO = "full_combo";
    public const string MUSIC_PLAY_RESULT_CLEAR = "clear";
    public const string MUSIC_PLAY_RESULT_NOT_CLEAR = "not_clear";

    public long userId;
    public int musicId;
    public string? musicDifficulty;
    public string? playType;
    public string? playResult;
    public int highScore;
    /// <summary>
    /// Stored apart from playResult; nothing in this class keeps the flags and that text in step.
    /// </summary>
    public bool fullComboFlg;
    public bool fullPerfectFlg;
    public int mvpCount;
    public int superStarCount;
    public long createAt;
    public long updatedAt;

    [IgnoreMember]
    public MusicDifficulty MusicDifficulty => TextUtility.StringToEnum<MusicDifficulty>(musicDifficulty);
}
