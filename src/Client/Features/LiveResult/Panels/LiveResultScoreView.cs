/*
 * Places four rank marks along a gauge and fills it according to a score. Setup has to come first,
 * since it spaces the marks and builds the calculator from the four rank thresholds.
 * UpdateTotalScore then turns a score into a fraction through that calculator, and Show stores the
 * fraction, draws it and settles which marks are reached.
 */
namespace Velmo;

/// <summary>A score on its way through the ranks.</summary>
public sealed class LiveResultScoreView : Component
{
    [Part] private readonly UIPartsGauge scoreGauge = null!;
    [Part] private readonly LiveResultRankMark gaugeRankS = null!;
    [Part] private readonly LiveResultRankMark gaugeRankA = null!;
    [Part] private readonly LiveResultRankMark gaugeRankB = null!;
    [Part] private readonly LiveResultRankMark gaugeRankC = null!;
    private ScoreGaugeCalculator? calculator;

    /// <summary>Where marks stand at an empty gauge, and at a full one.</summary>
    public float ScoreGaugeMin { get; set; }

    /// <inheritdoc cref="ScoreGaugeMin"/>
    public float ScoreGaugeMax { get; set; }

    private (LiveResultRankMark Mark, float Rate)[] Marks =>
    [
        (gaugeRankS, ScoreGaugeCalculator.RankRateS), (gaugeRankA, ScoreGaugeCalculator.RankRateA),
        (gaugeRankB, ScoreGaugeCalculator.RankRateB), (gaugeRankC, ScoreGaugeCalculator.RankRateC),
    ];

    /// <summary>How much of the gauge is filled, from 0 to 1.</summary>
    public float Progress { get; private set; }

    public void Setup(MasterPlayLevelScore score) => Setup(score.s, score.a, score.b, score.c);

    public void Setup(int s, int a, int b, int c)
    {
        foreach ((LiveResultRankMark mark, float rate) in Marks)
        {
            RectTransform place = mark.RectTransform;
            // Both bounds must be set before this runs. With bounds of 0 and 400, a rate of 0.5
            // puts a mark at X 200; Y stays as it was.
            place.AnchoredPosition = place.AnchoredPosition with { X = float.Lerp(ScoreGaugeMin, ScoreGaugeMax, rate) };
        }

        calculator = ScoreGaugeCalculator.Create(s, a, b, c);
        Clear();
    }

    /// <summary>
    /// Before Setup there is no calculator, and the gauge stays empty whatever the score.
    /// </summary>
    public void UpdateTotalScore(int score) => Show(calculator?.CalculateGaugeProgress(score) ?? 0);

    public void Clear() => Show(0);

    private void Show(float progress)
    {
        Progress = progress;
        scoreGauge.Setup(progress);
        // Judged anew on each call, so a lower progress takes marks back; a progress equal to the
        // rate counts as reached.
        foreach ((LiveResultRankMark mark, float rate) in Marks) mark.IsReached = progress >= rate;
    }
}
