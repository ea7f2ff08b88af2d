using Kt.Easing;

namespace Velmo;

/// <summary>A score with its rank, and the points that the latest hit gave.</summary>
public abstract class ScoreViewBase : Component
{
    /// <summary>Where a rank mark stands at the beginning of the gauge, and at its end.</summary>
    public const float ScoreGaugeRankPositionLeft = -2.47f, ScoreGaugeRankPositionRight = 3.18f;

    /// <summary>The full gauge.</summary>
    public static readonly Vector2 BaseScoreGaugeSize = new(5.648148f, 0.2222222f);

    /// <summary>The display of a gain has so many digits. In a rehearsal all skills of a party work at once.</summary>
    private const int HighestGain = 999_999;

    private const float PopSeconds = 0.2f, PopStaysSeconds = 0.5f, PopFrom = -0.5f;

    [Part] private readonly SpriteRenderer rankSpriteRenderer = null!;
    [Part] private readonly Transform gaugeRankS = null!, gaugeRankA = null!, gaugeRankB = null!, gaugeRankC = null!;

    /// <summary>The coloured faces of the four marks, from S to C. They show once the rank is reached.</summary>
    [Part] private readonly Transform[] reached = null!;

    [Part] private readonly NumberView number = null!, outlineNumber = null!;
    [Part] private readonly Transform addScoreRoot = null!;
    [Part] private readonly NumberView addScoreNumber = null!, addScoreOutlineNumber = null!;

    private Tween[] tweens = [];
    private int lastScoreRank;

    /// <summary>One for each <see cref="ScoreRank"/>.</summary>
    public Sprite[] RankSprites { get; set; } = [];

    public virtual void Clear()
    {
        foreach (Tween tween in tweens) tween.Kill();
        ShowRank(-1);
        number.Setup("#ffffff", "#CCCCEE");
        outlineNumber.Setup("#444466", "#444466");
        addScoreNumber.Setup("#ffffff");
        addScoreOutlineNumber.Setup("#444466");
        HidePop();
    }

    protected void Setup()
    {
        PlaceMark(gaugeRankS, ScoreGaugeCalculator.RankRateS);
        PlaceMark(gaugeRankA, ScoreGaugeCalculator.RankRateA);
        PlaceMark(gaugeRankB, ScoreGaugeCalculator.RankRateB);
        PlaceMark(gaugeRankC, ScoreGaugeCalculator.RankRateC);

        Vector3 end = addScoreRoot.LocalPosition with { X = 0 };
        tweens =
        [
            new TweenMove(addScoreRoot).Move(
                end with { X = PopFrom }, end, PopSeconds, 0, EasingFunction.Quad, EasingMode.EaseOut, autoStart: false),
            new TweenFloat(0, 1, PopSeconds, FadePop).SetEasing(EasingFunction.Quad, EasingMode.EaseOut),
            new DelayCall(PopStaysSeconds, HidePop),
        ];
        Clear();
    }

    protected void Show(int score, ScoreRank rank, int addScore)
    {
        number.UpdateNumber(score);
        outlineNumber.UpdateNumber(score);
        if ((int)rank != lastScoreRank) ShowRank((int)rank);
        if (addScore < 1) return;

        addScoreRoot.SetShown(true);
        foreach (Tween tween in tweens) tween.Start();
        int gain = Math.Min(addScore, HighestGain);
        addScoreNumber.UpdateNumber(gain);
        addScoreOutlineNumber.UpdateNumber(gain);
    }

    private static void PlaceMark(Transform mark, float rate) => mark.LocalPosition = mark.LocalPosition with
    {
        X = float.Lerp(ScoreGaugeRankPositionLeft, ScoreGaugeRankPositionRight, Math.Clamp(rate, 0, 1)),
    };

    /// <param name="rank">−1 for none.</param>
    private void ShowRank(int rank)
    {
        lastScoreRank = rank;
        rankSpriteRenderer.Sprite = rank >= 0 && rank < RankSprites.Length ? RankSprites[rank] : null;
        for (int i = 0; i < reached.Length; i++) reached[i].SetShown(rank >= 0 && rank <= i);
    }

    private void FadePop(float alpha)
    {
        addScoreNumber.UpdateAlpha(alpha);
        addScoreOutlineNumber.UpdateAlpha(alpha);
    }

    private void HidePop() => addScoreRoot.SetShown(false);
}
