/*
 * Sums up a player's song results. Of flattens the songs into one status per song and difficulty,
 * counts the cleared and full-combo ones, and adds up MVPs and superstars from multiplayer results
 * only. Null lists count as empty, so a missing record gives zeros.
 */
namespace Velmo;

/// <summary>What a player has reached in all songs. Counts by difficulty run from easy to master.</summary>
public sealed record SongStatistics(int[] ClearCounts, int[] FullComboCounts, int MvpCount, int SuperStarCount)
{
    private const int Difficulties = 5;

    public static SongStatistics Of(UserMusic[]? musics)
    {
        UserMusicDifficulyStatus[] all = [.. (musics ?? []).SelectMany(static music => music.userMusicDifficultyStatuses ?? [])];
        UserMusicResult[] together = [.. all.SelectMany(ResultsOf).Where(static result => result.playType == UserMusicResult.MUSIC_PLAY_TYPE_MULTI)];
        return new SongStatistics(
            Count(static result => result.playResult != UserMusicResult.MUSIC_PLAY_RESULT_NOT_CLEAR), Count(static result => result.fullComboFlg),
            together.Sum(static result => result.mvpCount), together.Sum(static result => result.superStarCount));

        // A status counts once, however many of its results match. Difficulty 1 lands at index 0,
        // difficulty 5 at index 4.
        int[] Count(Func<UserMusicResult, bool> counts) =>
            [.. Enumerable.Range(1, Difficulties).Select(difficulty => all.Count(status => (int)status.MusicDifficulty == difficulty && ResultsOf(status).Any(counts)))];
    }

    private static UserMusicResult[] ResultsOf(UserMusicDifficulyStatus status) => status.userMusicResults ?? [];
}
