namespace Velmo;

/// <summary>What a live has come to so far.</summary>
public struct LiveScore
{
    public int life;
    public int combo;
    public int maxCombo;

    /// <summary>How many judgements the chart gives.</summary>
    public int totalComboCount;

    public ScoreRank rank;
    public int totalScore;

    /// <summary>What a live of this deck at this play level is worth, before skills and combo.</summary>
    public float baseTotalScore;

    public int justPerfectCount;

    /// <summary>Includes <see cref="justPerfectCount"/>.</summary>
    public int perfectCount;

    public int greatCount;
    public int goodCount;
    public int badCount;
    public int missCount;

    /// <summary>Notes that charged the fever of a party.</summary>
    public int feverCount;

    /// <summary>Those of the chart.</summary>
    public int totalFeverCount;
}
