namespace Velmo;

/// <summary>Fills the score gauge, so that reaching a rank always looks the same, whatever it takes.</summary>
public sealed class ScoreGaugeCalculator
{
    public const float RankRateS = 0.9f;
    public const float RankRateA = 0.75f;
    public const float RankRateB = 0.6f;
    public const float RankRateC = 0.45f;

    private readonly (int Score, float Fill)[] gaugeValues;

    private ScoreGaugeCalculator(int s, int a, int b, int c) =>
        gaugeValues = [(0, 0), (c, RankRateC), (b, RankRateB), (a, RankRateA), (s, RankRateS)];

    public static ScoreGaugeCalculator Create(int s, int a, int b, int c) => new(s, a, b, c);

    public static ScoreGaugeCalculator Create(MasterPlayLevelScore score) => new(score.s, score.a, score.b, score.c);

    /// <summary>For the sum of a party.</summary>
    public static ScoreGaugeCalculator Create(MultiLiveScoreData score) => new(score.S, score.A, score.B, score.C);

    /// <summary>0 to 1.</summary>
    public float CalculateGaugeProgress(int score)
    {
        int i = 1;
        while (i < gaugeValues.Length - 1 && gaugeValues[i].Score <= score) i++;
        (int from, float fill) = gaugeValues[i - 1];
        (int to, float next) = gaugeValues[i];
        return to > from ? Math.Clamp(fill + (next - fill) * (score - from) / (to - from), 0, 1) : next;
    }

    /// <summary>How much of the gauge each player of a party has filled.</summary>
    /// <param name="parts">Gets as many values as there are scores.</param>
    public void CalculateMultiGaugeProgress(ReadOnlySpan<int> scores, Span<float> parts)
    {
        long total = 0;
        foreach (int score in scores) total += score;
        float fill = CalculateGaugeProgress((int)Math.Min(total, int.MaxValue));
        for (int i = 0; i < scores.Length; i++) parts[i] = total < 1 ? 0 : Math.Clamp(fill * scores[i] / total, 0, 1);
    }
}
