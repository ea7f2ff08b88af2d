/*
 * Runs a single player's live on top of PlayedLiveController, adding pause, countdown, retry,
 * continue and retire. CurrentState carries the flow: Pause and OnFailure hold the music and open
 * a dialog, whose callbacks lead to Resume, Retry, Continue or Retire. Resume does not play at
 * once but starts ResumeCountdown, which releases the music and calls Play. Every ending goes
 * through PreExit and then OnExit, where HasResult decides what is kept and which menu opens.
 */
using System.Collections;

namespace Velmo;

/// <summary>One player, a song of their choice, their own deck. It can be halted, begun anew, and gone on with after a failure.</summary>
public class SoloLiveController : PlayedLiveController
{
    private const float Countdown = 3;

    private Routine? resumeRoutine;
    private long resumeFrame;

    protected override LivePlayMode Mode => LivePlayMode.Free;

    protected override LiveBootDataBase? ChosenLive => UserDataManager.Instance.FreeLiveBootData;

    protected virtual MenuScreenType ResultScreen => MenuScreenType.FreeLiveResult;

    /// <summary>
    /// Rests on the order of LiveResult: Clear and whatever ranks above it count as a result.
    /// </summary>
    protected virtual bool HasResult => Result >= LiveResult.Clear;

    /// <summary>Where a live ends that was given up.</summary>
    protected virtual MenuScreenType LostScreen => MenuScreenType.LiveTop;

    public override void Pause()
    {
        // The countdown can be paused too. Stopping its routine below keeps it from releasing the
        // music while the dialog is open.
        if (CurrentState is not (State.Playing or State.Resume)) return;
        StopRoutine(resumeRoutine);
        CurrentState = State.Pause;
        Input.LaneKeys.Stop();
        HoldMusic();
        LiveViews.Pause(currentAudioLatencyMusicTimeMs);
        ShowPauseDialog();
    }

    public override void Resume()
    {
        // The state is not checked, because Continue comes here from Failure and the pause dialog
        // from Pause.
        CurrentState = State.Resume;
        resumeFrame = Time.Frame;
        LiveOutUI.Destroy();
        LiveViews.Countdown();
        resumeRoutine = StartRoutine(ResumeCountdown());
    }

    public override void Retry()
    {
        LiveOutUI.Destroy();
        StopMusic();
        LiveViews.Retry();
        // Makes a new LiveLogic with a freshly loaded chart before LiveStart runs, so nothing of
        // the former try is carried on.
        CreateLogic();
        Begin(LiveStart());
    }

    public override void Continue()
    {
        Logic.Continue();
        Resume();
    }

    public override void Retire()
    {
        LiveOutUI.Destroy();
        // Set before PreExit, which asks Logic for a result only while Result is still None.
        Result = LiveResult.Failure;
        PreExit(0);
    }

    /// <summary>Whoever has turned to another window during the first bars loses no notes either.</summary>
    protected override void OnRhythmGameStart()
    {
        base.OnRhythmGameStart();
        // Must follow the base call: that sets Playing, and Pause ignores a live that is not yet
        // playing.
        if (!Screen.HasFocus) OnSystemPause();
    }

    protected override void OnUpdate()
    {
        // The key that lets the live go on does not stop it again.
        if (Input.WentDown(Key.Escape) && Time.Frame > resumeFrame) Pause();
        base.OnUpdate();
    }

    protected override void OnSystemPause() => Pause();

    protected override void OnExit()
    {
        base.OnExit();
        if (HasResult) KeepResult(TapCount);
        OutGameController.BootData.BootScreenType = HasResult ? ResultScreen : LostScreen;
        SceneManager.Instance.RequestScene(SceneManager.Scene.OutGame);
    }

    /// <summary>For the result screen.</summary>
    protected virtual void KeepResult(int tapCount) =>
        UserDataManager.Instance.FreeLiveResultData = new FreeLiveResultData(Logic.Score) { TapCount = tapCount };

    protected virtual ScoreLogic CreateScoreLogic() => new(LiveBundleBuildData);

    protected virtual void ShowPauseDialog() => LiveOutUI.ShowPauseDialog(
        Resume,
        () => LiveOutUI.ShowConfirmRetireDialog(Retire, ShowPauseDialog),
        () => LiveOutUI.ShowConfirmRetryDialog(Retry, ShowPauseDialog));

    protected override LiveLogic CreateLogic(MusicScore chart)
    {
        var logic = new LiveLogic(LiveBundleBuildData);
        logic.Setup(BootData, LiveViews, chart);
        logic.SetLogics(new SkillLogic(), CreateScoreLogic());
        // The handler belongs to this one LiveLogic, so a retry does not add it twice. OnFinished
        // is attached by the base class.
        logic.OnFailure += OnFailure;
        return logic;
    }

    protected override void PreExit(float delay)
    {
        // A countdown left running would call Play and turn Exit back into Playing.
        StopRoutine(resumeRoutine);
        base.PreExit(delay);
    }

    private IEnumerator ResumeCountdown()
    {
        yield return Wait.Seconds(Countdown);
        ReleaseMusic();
        Play();
        LiveViews.Resume(currentAudioLatencyMusicTimeMs);
    }

    private void OnFailure()
    {
        // Outside Playing the base OnUpdate leaves rules and touches alone, and Pause does
        // nothing, so the failure dialog stays in charge.
        CurrentState = State.Failure;
        Input.LaneKeys.Stop();
        HoldMusic();
        LiveViews.OnFailure(currentAudioLatencyMusicTimeMs);
        ShowFailedDialog();
    }

    private void ShowFailedDialog() => LiveOutUI.ShowFailedDialog(
        () => LiveOutUI.ShowConfirmContinueDialog(Continue, ShowFailedDialog), Retire);
}
