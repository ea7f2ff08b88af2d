/*
 * Passes each event of a live on to an array of views, so that the sender needs no loop of its
 * own. The methods bear the names of those in LiveViewBase: called on the array they loop, called
 * on a single view they reach its override, so nothing here calls itself. Views hear in array
 * order, which LiveViewFactory makes front first, then background. All runs at once on the
 * caller's thread; an empty array does nothing, and an exception from one view keeps the event
 * from those after it.
 */
namespace Velmo;

/// <summary>Tells all views of a live, one after the other.</summary>
public static class LiveViewExt
{
    /// <summary>
    /// Has to come before the other events: FrontMusicVideoView, for one, keeps the controller from
    /// here and needs it when tapped.
    /// </summary>
    public static void Setup(this LiveViewBase[] views, BaseLiveController baseController)
    {
        foreach (LiveViewBase view in views) view.Setup(baseController);
    }

    public static void SetupScore(this LiveViewBase[] views, LiveScore score)
    {
        foreach (LiveViewBase view in views) view.SetupScore(score);
    }

    /// <summary>
    /// Returns when each view has begun to load, not when it is ready; that is told by IsLoaded of
    /// the single views.
    /// </summary>
    public static void OnLoad(this LiveViewBase[] views)
    {
        foreach (LiveViewBase view in views) view.OnLoad();
    }

    public static void Rehearse(this LiveViewBase[] views, float part)
    {
        // The part may repeat: the rehearsal caps it at 1 and goes on calling until the live has a
        // result.
        foreach (LiveViewBase view in views) view.Rehearse(part);
    }

    public static void MusicStart(this LiveViewBase[] views, float time)
    {
        foreach (LiveViewBase view in views) view.MusicStart(time);
    }

    public static void RhythmGameStart(this LiveViewBase[] views)
    {
        foreach (LiveViewBase view in views) view.RhythmGameStart();
    }

    public static void OnUpdate(this LiveViewBase[] views, float time)
    {
        // The rehearsal calls this after rules and touches, so views draw with the judgments of
        // the same frame.
        foreach (LiveViewBase view in views) view.OnUpdate(time);
    }

    public static void Pause(this LiveViewBase[] views, float time)
    {
        foreach (LiveViewBase view in views) view.Pause(time);
    }

    /// <summary>
    /// Still paused here: FrontMusicVideoView, for example, leaves its pause state only with
    /// Resume.
    /// </summary>
    public static void Countdown(this LiveViewBase[] views)
    {
        foreach (LiveViewBase view in views) view.Countdown();
    }

    public static void Resume(this LiveViewBase[] views, float time)
    {
        foreach (LiveViewBase view in views) view.Resume(time);
    }

    public static void Retry(this LiveViewBase[] views)
    {
        foreach (LiveViewBase view in views) view.Retry();
    }

    public static void OnFailure(this LiveViewBase[] views, float time)
    {
        foreach (LiveViewBase view in views) view.OnFailure(time);
    }

    public static void Result(this LiveViewBase[] views, LiveResult result)
    {
        foreach (LiveViewBase view in views) view.Result(result);
    }

    public static void Finish(this LiveViewBase[] views)
    {
        // Does not wait for fades that views start; that of FrontMusicVideoView runs on for two
        // seconds.
        foreach (LiveViewBase view in views) view.Finish();
    }

    public static void SpawnNote(this LiveViewBase[] views, INote note)
    {
        foreach (LiveViewBase view in views) view.SpawnNote(note);
    }

    public static void UnspawnNote(this LiveViewBase[] views, INote note)
    {
        foreach (LiveViewBase view in views) view.UnspawnNote(note);
    }

    /// <summary>
    /// All views get the same note object, so what one changes in it the next one sees.
    /// </summary>
    public static void JudgmentNote(this LiveViewBase[] views, INote note)
    {
        foreach (LiveViewBase view in views) view.JudgmentNote(note);
    }

    public static void Unpicked(this LiveViewBase[] views, int lane, Touch touch)
    {
        foreach (LiveViewBase view in views) view.Unpicked(lane, touch);
    }

    public static void UpdateScore(this LiveViewBase[] views, LiveScore score, int addScore)
    {
        foreach (LiveViewBase view in views) view.UpdateScore(score, addScore);
    }

    public static void UpdateCombo(this LiveViewBase[] views, LiveScore score)
    {
        foreach (LiveViewBase view in views) view.UpdateCombo(score);
    }

    public static void UpdateLife(this LiveViewBase[] views, int life)
    {
        foreach (LiveViewBase view in views) view.UpdateLife(life);
    }

    public static void UpdateSkill(this LiveViewBase[] views, SkillData skillData, float time)
    {
        foreach (LiveViewBase view in views) view.UpdateSkill(skillData, time);
    }

    public static void UpdateMultiLiveScore(this LiveViewBase[] views, LiveScore[] multiScores, ScoreRank rank, int addScore)
    {
        // One array goes to all views without a copy; a view that writes into it changes what
        // later ones read.
        foreach (LiveViewBase view in views) view.UpdateMultiLiveScore(multiScores, rank, addScore);
    }

    public static void StartMultiLiveFeverCharge(this LiveViewBase[] views)
    {
        foreach (LiveViewBase view in views) view.StartMultiLiveFeverCharge();
    }

    public static void UpdateMultiLiveFeverCharge(this LiveViewBase[] views, float progress, FeverMode mode)
    {
        foreach (LiveViewBase view in views) view.UpdateMultiLiveFeverCharge(progress, mode);
    }

    public static void StartMultiLiveFeverMode(this LiveViewBase[] views, FeverMode mode)
    {
        // May come again before the end is told, when the fever gets better, so views must bear a
        // second start.
        foreach (LiveViewBase view in views) view.StartMultiLiveFeverMode(mode);
    }

    public static void EndMultiLiveFeverMode(this LiveViewBase[] views)
    {
        foreach (LiveViewBase view in views) view.EndMultiLiveFeverMode();
    }

    public static void UpdateMultiLivePraise(this LiveViewBase[] views, int index, int score)
    {
        foreach (LiveViewBase view in views) view.UpdateMultiLivePraise(index, score);
    }

    public static void UpdateMultiLiveSkill(this LiveViewBase[] views, int index, SkillData skillData, float time)
    {
        foreach (LiveViewBase view in views) view.UpdateMultiLiveSkill(index, skillData, time);
    }

    /// <summary>
    /// The index is a seat in the party, not a place in the array: with seat 2, every view is told
    /// 2, and none is removed.
    /// </summary>
    public static void LeaveMultiLive(this LiveViewBase[] views, int index)
    {
        foreach (LiveViewBase view in views) view.LeaveMultiLive(index);
    }
}
