using System.Collections;

namespace Velmo;

/// <summary>One player, a song of their choice, their own deck.</summary>
public class SoloLiveController : BaseLiveController
{
    private const float Countdown = 3, ResultTime = 4, FinishTime = 2;

    private readonly TouchReader touches = new();
    private Routine? startRoutine;
    private Routine? resumeRoutine;
    private int tapCount;
    private long resumeFrame;

    protected LiveOutUIController LiveOutUI { get; } = new();

    /// <summary>The rules of this try.</summary>
    protected LiveLogic Logic { get; private set; } = null!;

    protected virtual LivePlayMode Mode => LivePlayMode.Free;

    /// <summary>What the menus have prepared.</summary>
    protected virtual LiveBootDataBase? ChosenLive => UserDataManager.Instance.FreeLiveBootData;

    protected virtual MenuScreenType ResultScreen => MenuScreenType.FreeLiveResult;

    protected virtual bool HasResult => Result >= LiveResult.Clear;

    /// <summary>Where a live ends that was given up.</summary>
    protected virtual MenuScreenType LostScreen => MenuScreenType.LiveTop;

    public override void Pause()
    {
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
        CurrentState = State.Resume;
        resumeFrame = Time.Frame;
        LiveOutUI.Destroy();
        LiveViews.Countdown();
        resumeRoutine = StartRoutine(ResumeCountdown());
    }

    public override void Retry()
    {
        LiveOutUI.Destroy();
        StopRoutine(startRoutine);
        StopMusic();
        LiveViews.Retry();
        CreateLogic();
        startRoutine = StartRoutine(LiveStart());
    }

    public override void Continue()
    {
        Logic.Continue();
        Resume();
    }

    public override void Retire()
    {
        LiveOutUI.Destroy();
        Result = LiveResult.Failure;
        PreExit(0);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        LiveOutUI.Initialize(Mode);
        try
        {
            Setup(ChosenLive ?? throw new InvalidDataException("No live was chosen"));
            CreateLogic();
        }
        catch (Exception exception) when (exception is InvalidDataException or FormatException)
        {
            LogUtility.LogException(exception);
            OnLoadFailure("MSG_LIVE_NO_CHART");
            return;
        }

        LiveViews.OnLoad();
        startRoutine = StartRoutine(FirstStart(Logic.Score));
    }

    protected override void OnMusicStart()
    {
        LiftCover();
        LiveViews.MusicStart(currentAudioLatencyMusicTimeMs);
    }

    protected override void OnRhythmGameStart()
    {
        LiveViews.RhythmGameStart();
        Result = LiveResult.None;
        Play();
    }

    /// <summary>Clock, rules, touches, views: a tick that has just passed is saved by a touch of the same frame.</summary>
    protected override void OnUpdate()
    {
        // The key that lets the live go on does not stop it again.
        if (Input.WentDown(Key.Escape) && Time.Frame > resumeFrame) Pause();
        // After the last note the song, and what goes on behind, come to their own end.
        if (CurrentState is State.Playing or State.Exit) ReadClock();
        if (CurrentState != State.Playing) return;
        Logic.OnUpdate(ChartTime);
        foreach (LiveTouch touch in touches.Read(Input.Touches, ChartTime, GameLoop.Current.Audio.Now))
        {
            Logic.OnInput(touch);
            if (touch.Phase == TouchPhase.Began) tapCount++;
        }

        LiveViews.OnUpdate(currentAudioLatencyMusicTimeMs);
    }

    protected override void OnSystemPause() => Pause();

    protected override void OnFinished() => PreExit(1);

    protected override void OnLoadFailure(string messageKey)
    {
        CurrentState = State.Exit;
        Result = LiveResult.Failure;
        LiftCover();
        LiveOutUI.ShowLoadFailedDialog(messageKey, Exit);
    }

    protected override void OnExit()
    {
        base.OnExit();
        LiveOutUI.Destroy();
        if (HasResult) KeepResult(tapCount);
        OutGameController.BootData.BootScreenType = HasResult ? ResultScreen : LostScreen;
        SceneManager.Instance.RequestScene(SceneManager.Scene.OutGame);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Input.LaneKeys.Stop();
    }

    /// <summary>For the result screen.</summary>
    protected virtual void KeepResult(int tapCount) =>
        UserDataManager.Instance.FreeLiveResultData = new FreeLiveResultData(Logic.Score) { TapCount = tapCount };

    protected virtual ScoreLogic CreateScoreLogic() => new(LiveBundleBuildData);

    protected virtual void ShowPauseDialog() => LiveOutUI.ShowPauseDialog(
        Resume,
        () => LiveOutUI.ShowConfirmRetireDialog(Retire, ShowPauseDialog),
        () => LiveOutUI.ShowConfirmRetryDialog(Retry, ShowPauseDialog));

    private void CreateLogic()
    {
        var logic = new LiveLogic(LiveBundleBuildData);
        MusicScore = MusicScoreFactory.Create(BootData);
        logic.Setup(BootData, LiveViews, MusicScore);
        logic.SetLogics(new SkillLogic(), CreateScoreLogic());
        logic.OnFinished += OnFinished;
        logic.OnFailure += OnFailure;
        Logic = logic;
    }

    private void Play()
    {
        CurrentState = State.Playing;
        touches.Restart(ChartTime);
        if (Camera.Main is not { } camera) return;
        Input.LaneKeys.Start(
            LaneKeyboard.Keys, lane => camera.WorldToScreen(new Vector3(LiveConfig.JudgmentPositions[lane], 0)).AsVector2());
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
        CurrentState = State.Failure;
        Input.LaneKeys.Stop();
        HoldMusic();
        LiveViews.OnFailure(currentAudioLatencyMusicTimeMs);
        ShowFailedDialog();
    }

    private void ShowFailedDialog() => LiveOutUI.ShowFailedDialog(
        () => LiveOutUI.ShowConfirmContinueDialog(Continue, ShowFailedDialog), Retire);

    private void PreExit(float delay)
    {
        if (CurrentState == State.Exit) return;
        CurrentState = State.Exit;
        StopRoutine(startRoutine);
        StopRoutine(resumeRoutine);
        Input.LaneKeys.Stop();
        if (Result == LiveResult.None) Result = Logic.Result;
        StartRoutine(ResultAnim(delay));
    }

    private IEnumerator ResultAnim(float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        LiveViews.Result(Result);
        yield return Wait.Seconds(ResultTime);
        LiveViews.Finish();
        yield return Wait.Seconds(FinishTime);
        Exit();
    }
}
