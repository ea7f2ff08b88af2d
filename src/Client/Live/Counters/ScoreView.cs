/*
 * Shows one player's score and stretches a gauge to match it, while the base class handles digits,
 * rank and the pop of gained points.
 */
namespace Velmo;

/// <summary>The player's score, and how far it is to the next rank.</summary>
public sealed class ScoreView : ScoreViewBase
{
    [Part] private readonly SpriteRenderer scoreGauge = null!;

    private ScoreGaugeCalculator? scoreGaugeCalculator;

    public void Setup(LiveMusicData? musicData)
    {
        scoreGaugeCalculator = musicData?.Score is { } score ? ScoreGaugeCalculator.Create(score) : null;
        // Ends in Clear, which empties the gauge as well.
        Setup();
    }

    /// <summary>
    /// A gain of 0 sets the display without a pop.
    /// </summary>
    public void SetupScore(LiveScore score) => UpdateScore(score, 0);

    public void UpdateScore(LiveScore score, int addScore)
    {
        // Without score data the gauge stays empty, though the number still shows.
        float rate = scoreGaugeCalculator?.CalculateGaugeProgress(score.totalScore) ?? 0;
        scoreGauge.SetLength(BaseScoreGaugeSize with { X = BaseScoreGaugeSize.X * rate });
        Show(score.totalScore, score.rank, addScore);
    }

    public override void Clear()
    {
        base.Clear();
        scoreGauge.SetLength(BaseScoreGaugeSize with { X = 0 });
    }
}
