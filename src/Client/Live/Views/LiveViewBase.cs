namespace Velmo;

/// <summary>
/// Something that shows a live. Override what it cares for. Events come at once, in the frame in which they happen; nothing is asked back.
/// </summary>
public abstract class LiveViewBase : Component
{
    /// <summary>First of all: the live's boot data and settings are there, its rules are not.</summary>
    public virtual void Setup(BaseLiveController baseController) { }

    public virtual void SetupScore(LiveScore score) { }

    /// <summary>Each frame of the rehearsal before the song: shows another part of what has its time later, so that it is no first time then.</summary>
    /// <param name="part">From 0 to 1.</param>
    public virtual void Rehearse(float part) { }

    /// <summary>Time to load and build everything, so that nothing is made while the song plays.</summary>
    public virtual void OnLoad() { }

    /// <summary>The song waits for what <see cref="OnLoad"/> has begun on other threads.</summary>
    public virtual bool IsLoaded => true;

    /// <summary>The music begins; notes follow some seconds later.</summary>
    public virtual void MusicStart(float time) { }

    public virtual void RhythmGameStart() { }

    /// <summary>Each frame of play, after the rules.</summary>
    /// <param name="time">Song time in seconds; the chart begins <see cref="MasterMusic.fillerSec"/> later.</param>
    public virtual void OnUpdate(float time) { }

    public virtual void Pause(float time) { }

    /// <summary>Play goes on in three seconds.</summary>
    public virtual void Countdown() { }

    public virtual void Resume(float time) { }

    /// <summary>Everything as it was before the first note.</summary>
    public virtual void Retry() { }

    /// <summary>Life is used up.</summary>
    public virtual void OnFailure(float time) { }

    public virtual void Result(LiveResult result) { }

    /// <summary>The last picture fades.</summary>
    public virtual void Finish() { }

    /// <summary>A note comes into view: one that stands alone, or a visible point or the end of a hold.</summary>
    public virtual void SpawnNote(INote note) { }

    public virtual void UnspawnNote(INote note) { }

    /// <summary>The note's result is known. Ticks of holds come here too.</summary>
    public virtual void JudgmentNote(INote note) { }

    /// <summary>A touch on the field that hit nothing. Held fingers come here in every frame.</summary>
    public virtual void Unpicked(int lane, Touch touch) { }

    public virtual void UpdateScore(LiveScore score, int addScore) { }

    public virtual void UpdateCombo(LiveScore score) { }

    public virtual void UpdateLife(int life) { }

    /// <summary>A skill fires.</summary>
    /// <param name="time">Its place in the chart.</param>
    public virtual void UpdateSkill(SkillData skillData, float time) { }

    /// <summary>Somebody of a party has scored, or something else of theirs has changed.</summary>
    /// <param name="multiScores">By seats. They change with the next call: keep no part of them.</param>
    /// <param name="rank">That of all scores together.</param>
    /// <param name="addScore">What the player has gained; 0 when it was somebody else.</param>
    public virtual void UpdateMultiLiveScore(LiveScore[] multiScores, ScoreRank rank, int addScore) { }

    /// <summary>From here on notes charge the fever.</summary>
    public virtual void StartMultiLiveFeverCharge() { }

    /// <param name="progress">How many of all players' fever notes were caught, from 0 to 1.</param>
    /// <param name="mode">What the fever would be now.</param>
    public virtual void UpdateMultiLiveFeverCharge(float progress, FeverMode mode) { }

    /// <summary>The fever begins, or has become a better one.</summary>
    public virtual void StartMultiLiveFeverMode(FeverMode mode) { }

    public virtual void EndMultiLiveFeverMode() { }

    /// <summary>A player of the party is praised.</summary>
    /// <param name="index">Their seat.</param>
    /// <param name="score">What everybody gets for it.</param>
    public virtual void UpdateMultiLivePraise(int index, int score) { }

    /// <summary>A player's skill fires, and helps the whole party.</summary>
    /// <param name="index">Their seat.</param>
    /// <param name="time">Chart time.</param>
    public virtual void UpdateMultiLiveSkill(int index, SkillData skillData, float time) { }

    /// <summary>A player has left the party.</summary>
    /// <param name="index">Their seat.</param>
    public virtual void LeaveMultiLive(int index) { }
}
