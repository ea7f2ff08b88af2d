namespace Velmo.Server;

/// <summary>What a game reports of a live, by either of two calls.</summary>
internal sealed record LiveResult(int Score, int Perfect, int Great, int Good, int Bad, int Miss, int MaxCombo, int Life)
{
    public static LiveResult Of(UserLiveClearRequest told) =>
        new(told.score, told.perfectCount, told.greatCount, told.goodCount, told.badCount, told.missCount, told.maxCombo, told.life);

    public static LiveResult Of(UserLiveClearTrialRequest told) =>
        new(told.score, told.perfectCount, told.greatCount, told.goodCount, told.badCount, told.missCount, told.maxCombo, told.life);

    public static LiveResult Of(UserMultiLiveClearScoreRequest told) =>
        new(told.score, told.perfectCount, told.greatCount, told.goodCount, told.badCount, told.missCount, told.maxCombo, told.life) { IsShared = true };

    public static LiveResult Of(UserChallengeLiveClearRequest told) =>
        new(told.score, told.perfectCount, told.greatCount, told.goodCount, told.badCount, told.missCount, told.maxCombo, told.life);

    /// <summary>Praise for the others adds to the score, too: also to that of somebody who has hit nothing.</summary>
    public bool IsShared { get; private init; }

    /// <summary>Whether a chart of so many notes can be judged like this.</summary>
    public bool IsPossible(int noteCount, double highestScore = int.MaxValue)
    {
        int[] counts = [Perfect, Great, Good, Bad, Miss];
        if (counts.Min() < 0 || counts.Sum(count => (long)count) > noteCount) return false;
        bool hasHits = counts.Sum() > Miss;
        return MaxCombo >= 0 && MaxCombo <= Perfect + Great && Score >= 0 && Score <= highestScore * (IsShared ? 2 : 1) && (hasHits || IsShared || Score == 0);
    }
}
