/*
 * Turns the stored results of a chart into an icon name, a number on the clear scale, or a yes or
 * no. GetUserMusicResult picks one result by song, difficulty and play type, and ResultsOf pairs
 * those for solo and multi, so the checks by song id hold if either was enough. The numbers rise
 * with the achievement, which lets GetBetterClearStatusInt take a plain maximum.
 */
namespace Velmo;

/// <summary>What the player has reached on a chart.</summary>
public static partial class MusicUtility
{
    /// <summary>The icon of a result; "" for one that is neither cleared nor failed.</summary>
    public static string GetClearStatusSpriteName(string? playResult, bool allPerfectFlag, bool fullComboFlag) => playResult switch
    {
        UserMusicResult.MUSIC_PLAY_RESULT_NOT_CLEAR => "icon_notClear",
        UserMusicResult.MUSIC_PLAY_RESULT_CLEAR => allPerfectFlag ? "icon_allPerfect" : fullComboFlag ? "icon_fullCombo" : "icon_clear",
        _ => "",
    };

    /// <summary>
    /// The first arm that fits wins, so the flags outrank playResult: a result with fullPerfectFlg
    /// gives 4 even when it is marked as not cleared. GetClearStatusSpriteName looks at its flags
    /// only after a clear.
    /// </summary>
    public static int GetClearStatusInt(UserMusicResult userMusicResult) => userMusicResult switch
    {
        { fullPerfectFlg: true } => CLEAR_STATUS_ALL_PERPECT_INT,
        { fullComboFlg: true } => CLEAR_STATUS_FULL_COMBO_INT,
        { playResult: UserMusicResult.MUSIC_PLAY_RESULT_NOT_CLEAR } => CLEAR_STATUS_NOT_CLEAR_INT,
        { playResult: UserMusicResult.MUSIC_PLAY_RESULT_CLEAR } => CLEAR_STATUS_CLEAR_INT,
        _ => CLEAR_STATUS_UNKNOWN_INT,
    };

    /// <summary>The best of several; a chart that was never played is not cleared.</summary>
    public static int GetBetterClearStatusInt(params ReadOnlySpan<int> clearStatuses)
    {
        // Starting at 1 gives "not cleared" for an empty list and lifts an unknown 0; 0 and 3 give
        // 3.
        int best = CLEAR_STATUS_NOT_CLEAR_INT;
        foreach (int status in clearStatuses) best = Math.Max(best, status);
        return best;
    }

    /// <param name="difficulty">Such as "expert".</param>
    /// <param name="playType">Alone or with others: one of those in <see cref="UserMusicResult"/>.</param>
    public static UserMusicResult? GetUserMusicResult(int musicId, string difficulty, string playType) =>
        UserDataManager.Instance.GetMusic(musicId)?.userMusicDifficultyStatuses?
            .SelectMany(static status => status.userMusicResults ?? [])
            .FirstOrDefault(result => result.playType == playType && result.musicDifficulty == difficulty);

    public static bool CheckAnyUserMusicClear(int musicId, string difficulty) => CheckAnyUserMusicClear(ResultsOf(musicId, difficulty));

    /// <summary>
    /// Whatever is not marked as not cleared counts, even a playResult for which GetClearStatusInt
    /// gives unknown. Null entries are skipped, and a null array gives false.
    /// </summary>
    public static bool CheckAnyUserMusicClear(UserMusicResult?[]? results) =>
        results?.Any(static result => result != null && result.playResult != UserMusicResult.MUSIC_PLAY_RESULT_NOT_CLEAR) ?? false;

    public static bool CheckAnyUserMusicFullCombo(int musicId, string difficulty) => CheckAnyUserMusicFullCombo(ResultsOf(musicId, difficulty));

    public static bool CheckAnyUserMusicFullCombo(UserMusicResult?[]? results) => results?.Any(static result => result is { fullComboFlg: true }) ?? false;

    public static bool CheckAnyUserMusicAllPerfect(int musicId, string difficulty) => CheckAnyUserMusicAllPerfect(ResultsOf(musicId, difficulty));

    public static bool CheckAnyUserMusicAllPerfect(UserMusicResult?[]? results) => results?.Any(static result => result is { fullPerfectFlg: true }) ?? false;

    /// <summary>
    /// An entry is null where that way of playing has no result, so whoever takes the array must
    /// allow for null.
    /// </summary>
    private static UserMusicResult?[] ResultsOf(int musicId, string difficulty) =>
    [
        GetUserMusicResult(musicId, difficulty, UserMusicResult.MUSIC_PLAY_TYPE_SOLO),
        GetUserMusicResult(musicId, difficulty, UserMusicResult.MUSIC_PLAY_TYPE_MULTI),
    ];
}
