namespace Velmo;

/// <summary>The measures of lives that a party plays.</summary>
public static partial class LiveConfig
{
    /// <summary>Praises in a song, at most.</summary>
    public const int LotteryPraiseCount = 5;

    /// <summary>The part of a chart that a combo has to be longer than.</summary>
    public const float PraiseComboRate = 0.1f;

    /// <summary>What everybody gets for a praise, of all base scores together.</summary>
    public const float PraiseScoreFactor = 0.01f;

    /// <summary>From one praise to the next, of the chart's length.</summary>
    public const float LotteryIntervalFactor = 1f / 7;
}
