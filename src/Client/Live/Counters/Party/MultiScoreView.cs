namespace Velmo;

/// <summary>One number and one gauge for a whole party, on which each player has a part in their colour.</summary>
public sealed class MultiScoreView : ScoreViewBase
{
    /// <summary>The display has so many digits.</summary>
    private const int Highest = 99_999_999;

    [Part] private readonly PartyGauge partyGauge = null!;

    private ScoreGaugeCalculator scoreGaugeCalculator = null!;

    public void Setup(MultiLiveBootData bootData)
    {
        scoreGaugeCalculator = ScoreGaugeCalculator.Create(bootData.MultiLiveScoreData);
        Setup();
    }

    public void UpdateScore(LiveScore[] scores, ScoreRank rank, int addScore)
    {
        long sum = 0;
        Span<int> totals = stackalloc int[Math.Min(scores.Length, partyGauge.Parts.Length)];
        for (int i = 0; i < totals.Length; i++)
        {
            totals[i] = scores[i].totalScore;
            sum += totals[i];
        }

        scoreGaugeCalculator.CalculateMultiGaugeProgress(totals, partyGauge.Parts);
        Show((int)Math.Min(sum, Highest), rank, addScore);
    }

    public override void Clear()
    {
        base.Clear();
        Array.Clear(partyGauge.Parts);
    }
}
