/*
 * Setup must run first: it weighs the chart and spreads the worth of the deck over it, which gives
 * BaseNoteScore. After that each judged note passes through separate calls for its count, combo,
 * score and damage, which share one LiveScore and report to the views themselves. CalculateScore
 * reads the combo as it stands, so the order of those calls decides which combo step a note gets.
 * Active skills come in through SkillLogic, whose ended effects must already have been removed by
 * its Update.
 */
namespace Velmo;

/// <summary>Counts score, combo and life of one try, and tells the views of every change at once.</summary>
public class ScoreLogic(LiveBundleBuildData data)
{
    private ScoreFactors factors = null!;
    private SkillLogic skillLogic = null!;
    private MasterPlayLevelScore? scoreInfo;
    /// <summary>
    /// Keeps the fractions that score.totalScore drops. Two notes of 10.6 make 21 in total, though
    /// the views are told 10 for each.
    /// </summary>
    private float totalScoreF;
    private LiveScore score;

    public LiveScore Score => score;

    /// <summary>What a note is worth whose factors are all 1.</summary>
    public float BaseNoteScore { get; private set; }

    protected LiveBundleBuildData Data => data;

    protected LiveViewBase[] LiveViews { get; private set; } = [];

    /// <summary>The score itself, for whoever counts more than this one does.</summary>
    protected ref LiveScore CurrentScore => ref score;

    public virtual void Setup(LiveBootDataBase bootData, NoteBase[] notes, SkillLogic skillLogic, LiveViewBase[] liveViews)
    {
        (this.skillLogic, LiveViews, scoreInfo) = (skillLogic, liveViews, bootData.MusicData?.Score);
        factors = new ScoreFactors(MasterDataManager.Instance.Data);
        float level = (bootData.MusicData?.Difficulty?.playLevel ?? 0) - 5;
        // Each level above 5 adds half a percent: level 25 with a power of 100000 gives 1.1 *
        // 400000 = 440000. Without a difficulty the level counts as 0, which gives 0.975.
        score.baseTotalScore = MathF.Floor((level * 0.005f + 1) * (4 * (bootData.DeckData?.TotalPowerIncludeBuff ?? 0)));

        float weights = 0;
        foreach (NoteBase note in notes)
        {
            // One note can hold several judged parts, and each counts for the combo and the
            // weight.
            foreach (NoteBase part in note.NoteList)
            {
                if (!part.HasJudgment) continue;
                score.totalComboCount++;
                weights += factors.OfNote(part);
            }
        }

        // Dividing by the summed weights makes a chart with all other factors at 1 add up to
        // baseTotalScore, however many notes it has.
        BaseNoteScore = score.baseTotalScore / weights;
        score.rank = ScoreRank.D;
        score.life = data.life;
        liveViews.SetupScore(score);
    }

    /// <summary>Something in the chart has happened. Nothing that counts for one player alone.</summary>
    public virtual void ExcuteEvent(EventBase eventInfo)
    {
    }

    /// <param name="dropOut">Life is used up.</param>
    public virtual void CalculateScore(INote note, bool dropOut)
    {
        // Points come first, as the rank is read from the new total, and the views last, so that
        // they see both.
        float add = CalculateAddScore(note, dropOut);
        AddPoints(add);
        UpdateScoreRank();
        LiveViews.UpdateScore(score, (int)MathF.Floor(add));
    }

    public virtual float CalculateAddScore(INote note, bool dropOut)
    {
        float result = factors.OfResult(note.Result);
        // A judgement worth nothing ends here, so it gets neither the skill's extra points nor the
        // minimum of 1.
        if (result <= 0) return 0;
        float x = result * factors.OfNote(note) * skillLogic.ScoreFactor * factors.OfCombo(score.combo);
        if (dropOut) x *= factors.DropOut;
        // AddScore is added after the factors, so neither combo nor dropOut changes it.
        return MathF.Max(skillLogic.AddScore + x * BaseNoteScore, 1);
    }

    public virtual void UpdateNoteResult(NoteBase note)
    {
        switch (note.Result)
        {
            case NoteResult.Miss: score.missCount++; break;
            case NoteResult.Bad: score.badCount++; break;
            case NoteResult.Good: score.goodCount++; break;
            case NoteResult.Great: score.greatCount++; break;
            case NoteResult.Perfect: score.perfectCount++; break;
            case NoteResult.JustPerfect:
                // Counts in both, because GetLiveResult compares perfectCount alone with the
                // total.
                score.justPerfectCount++;
                score.perfectCount++;
                break;
            default: LogUtility.LogWarning("Error UpdateNoteResult : {0}", note.Result); break;
        }

        LiveViews.JudgmentNote(note);
    }

    public virtual void UpdateCombo(NoteBase note)
    {
        // Relies on the order of NoteResult: a Good already breaks the combo.
        score.combo = note.Result >= NoteResult.Great ? score.combo + 1 : 0;
        score.maxCombo = Math.Max(score.maxCombo, score.combo);
        LiveViews.UpdateCombo(score);
    }

    /// <summary>The player goes on after having lost.</summary>
    public virtual void ResetLife() => SetLife(data.life);

    /// <summary>Nothing brings back a life that is used up.</summary>
    public virtual void LifeRecovery(int recoveryValue) =>
        SetLife(score.life > 0 ? Math.Min(score.life + recoveryValue, data.maxLife) : 0);

    public virtual void Damage(INote note)
    {
        int damage = factors.DamageOf(note);
        // Life stops at 0, and the views hear nothing when there is no damage.
        if (damage > 0) SetLife(Math.Max(0, score.life - damage));
    }

    /// <summary>
    /// Tells apart only the ways of finishing; Retire and Failure never come from here.
    /// </summary>
    public LiveResult GetLiveResult()
    {
        if (score.totalComboCount == score.perfectCount) return LiveResult.AllParfect;
        return score.totalComboCount == score.maxCombo ? LiveResult.FullCombo : LiveResult.Clear;
    }

    protected virtual void UpdateScoreRank()
    {
        // Without score borders the rank stays at the D from Setup.
        if (scoreInfo is not null) score.rank = ScoreRanks.Of(scoreInfo.RankOf(score.totalScore));
    }

    protected void AddPoints(float points)
    {
        totalScoreF += points;
        score.totalScore = (int)MathF.Floor(totalScoreF);
    }

    protected virtual void SetLife(int life)
    {
        score.life = life;
        LiveViews.UpdateLife(life);
    }
}
