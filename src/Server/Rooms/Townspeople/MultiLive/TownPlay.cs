using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>How somebody of the town plays a chart: mostly well, now and then lost for a moment, and rarely perfect.</summary>
/// <param name="power">Of the deck.</param>
/// <param name="skill">0 hits hardly anything, 1 nearly all.</param>
internal sealed class TownPlay(TownChart chart, int level, int power, float skill, Random dice)
{
    private const int FullLife = 1000;
    private const int CostOfMiss = 70;
    private const float Recovery = 0.4f;

    /// <summary>What a combo of this length adds to each of its notes: whoever holds on longest is best.</summary>
    private const float LongCombo = 250, ComboBonus = 0.35f;

    /// <summary>What the skills of all five and the fever make of each note.</summary>
    private const float Company = 1.5f;

    /// <summary>Of four who play like this, two parties in three catch all that charges the fever.</summary>
    private const double CatchesWholeFever = 0.904;

    /// <summary>The note that charges the fever and gets lost; none when all are caught.</summary>
    private readonly int lostFever = dice.NextDouble() < CatchesWholeFever ? -1 : dice.Next(chart.FeverFrom, Math.Max(chart.FeverFrom, chart.FeverTo - 1) + 1);
    private readonly float whole = MathF.Floor((1 + (level * 0.005f)) * 4 * power);
    private readonly int[] judged = new int[Enum.GetValues<Judgement>().Length];
    private int next, combo, maxCombo, fever, lost;
    private float life = FullLife, score;

    private enum Judgement
    {
        Perfect,
        Great,
        Good,
        Bad,
        Miss,
    }

    public PlayerLiveInfo Info => new(combo, chart.Times.Length, (int)life, (int)score, whole, fever, chart.FeverTo - chart.FeverFrom);

    /// <summary>Plays on until this moment of the chart.</summary>
    public void PlayTo(float time)
    {
        for (; next < chart.Times.Length && chart.Times[next] <= time; next++) Hit(next);
    }

    /// <summary>Everybody gets the points when one of the party is praised.</summary>
    public void TakePraise(int points) => score += Math.Clamp(points, 0, whole);

    public UserMultiLiveClearScoreRequest Finish(long player)
    {
        PlayTo(float.MaxValue);
        return new UserMultiLiveClearScoreRequest
        {
            userId = player, musicDifficultyId = chart.Id, score = (int)score, maxCombo = maxCombo, life = (int)life,
            perfectCount = judged[(int)Judgement.Perfect], greatCount = judged[(int)Judgement.Great], goodCount = judged[(int)Judgement.Good],
            badCount = judged[(int)Judgement.Bad], missCount = judged[(int)Judgement.Miss],
        };
    }

    private void Hit(int note)
    {
        bool isFever = note >= chart.FeverFrom && note < chart.FeverTo;
        Judgement how = Judge(note, isFever);
        judged[(int)how]++;
        if (isFever && how <= Judgement.Great) fever++;
        combo = how <= Judgement.Great ? combo + 1 : 0;
        maxCombo = Math.Max(maxCombo, combo);
        life = how >= Judgement.Bad ? Math.Max(0, life - CostOfMiss) : life > 0 ? Math.Min(FullLife, life + Recovery) : 0;
        float worth = how switch { Judgement.Perfect => 1, Judgement.Great => 0.75f, Judgement.Good => 0.5f, _ => 0 };
        score += whole * Company * (1 + ComboBonus * MathF.Min(combo / LongCombo, 1)) / chart.Times.Length * worth * (life > 0 ? 1 : 0.5f);
    }

    private Judgement Judge(int note, bool isFever)
    {
        // Whoever slips is out of time for some notes.
        if (lost == 0 && dice.NextDouble() < (1 - skill) * 0.06) lost = dice.Next(1, 4);
        if (lost > 0) lost--;
        bool slips = isFever ? note == lostFever : lost > 0;
        if (slips) return (Judgement)dice.Next((int)Judgement.Good, (int)Judgement.Miss + 1);
        return dice.NextDouble() < 0.15 + (skill * 0.5) ? Judgement.Perfect : Judgement.Great;
    }
}
