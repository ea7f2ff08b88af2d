using System.Collections;

namespace Velmo;

/// <summary>A live that somebody plays: hands, rules, and how it ends.</summary>
public abstract class PlayedLiveController : BaseLiveController
{
    private const float ResultTime = 4, FinishTime = 2;

    private readonly TouchReader touches = new();
    private Routine? startRoutine;

    protected LiveOutUIController LiveOutUI { get; } = new();

    /// <summary>The rules of this try.</summary>
    protected LiveLogic Logic { get; private set; } = null!;

    protected int TapCount { get; private set; }

    protected abstract LivePlayMode Mode { get; }

    /// <summary>What the menus have prepared.</summary>
    protected abstract LiveBootDataBase? ChosenLive { get; }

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
        Begin(FirstStart(Logic.Score));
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
        // After the last note the song, and what goes on behind, come to their own end.
        if (CurrentState is State.Playing or State.Exit) ReadClock();
        if (CurrentState != State.Playing) return;
        Logic.OnUpdate(ChartTime);
        foreach (LiveTouch touch in touches.Read(Input.Touches, ChartTime, GameLoop.Current.Audio.Now))
        {
            Logic.OnInput(touch);
            if (touch.Phase == TouchPhase.Began) TapCount++;
        }

        LiveViews.OnUpdate(currentAudioLatencyMusicTimeMs);
    }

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
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Input.LaneKeys.Stop();
    }

    protected virtual MusicScore LoadChart() => MusicScoreFactory.Create(BootData);

    /// <summary>What one player's live goes by, or a party's.</summary>
    protected abstract LiveLogic CreateLogic(MusicScore chart);

    /// <summary>Makes the rules anew, with a chart that nobody has played.</summary>
    protected void CreateLogic()
    {
        MusicScore = LoadChart();
        Logic = CreateLogic(MusicScore);
        Logic.OnFinished += OnFinished;
    }

    /// <summary>From here to the first note. It takes the place of what was on its way there.</summary>
    protected void Begin(IEnumerator start)
    {
        StopStart();
        startRoutine = StartRoutine(start);
    }

    protected void StopStart() => StopRoutine(startRoutine);

    /// <summary>Notes can be hit from now on.</summary>
    protected void Play()
    {
        CurrentState = State.Playing;
        touches.Restart(ChartTime);
        if (Camera.Main is not { } camera) return;
        Input.LaneKeys.Start(
            LaneKeyboard.Keys, lane => camera.WorldToScreen(new Vector3(LiveConfig.JudgmentPositions[lane], 0)).AsVector2());
    }

    protected virtual void PreExit(float delay)
    {
        if (CurrentState == State.Exit) return;
        CurrentState = State.Exit;
        StopStart();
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
