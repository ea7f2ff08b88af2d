/*
 * Plays a song for watching only. OnCreated takes the chosen live from UserDataManager, sets it up
 * and starts Begin, which loads the views, rehearses them and hands over to LiveStart. After that
 * CurrentState decides what each override does: clock and views move only in Playing, and Pause
 * and Resume switch between Playing and Pause. A finished song reaches Exit after a delay, a
 * failed load reaches it through the dialog.
 */
using System.Collections;

namespace Velmo;

/// <summary>A song to watch: no chart, no score, no result. Whoever leans back is not asked for anything.</summary>
public sealed class MusicVideoController : BaseLiveController
{
    private const float FinishTime = 2;
    private const int RehearsalFrames = 12;

    private readonly LiveOutUIController liveOutUIController = new();

    protected override IEnumerable<string> SoundBundles => [SongBundle];

    protected override bool WaitsForWindow => CurrentState == State.Playing || base.WaitsForWindow;

    public override void Pause()
    {
        // Pausing counts only while the song plays, so a second call, or one during loading or
        // after the end, changes nothing.
        if (CurrentState != State.Playing) return;
        CurrentState = State.Pause;
        HoldMusic();
        LiveViews.Pause(currentAudioLatencyMusicTimeMs);
    }

    public override void Resume()
    {
        if (CurrentState != State.Pause) return;
        CurrentState = State.Playing;
        ReleaseMusic();
        LiveViews.Resume(currentAudioLatencyMusicTimeMs);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (UserDataManager.Instance.FreeLiveBootData is not { } chosen)
        {
            OnLoadFailure("MSG_LIVE_NO_MUSIC");
            return;
        }

        Setup(chosen);
        LiveViews.OnLoad();
        StartRoutine(Begin());
    }

    /// <summary>It sounds as loud as the menus, and nobody's hand is early or late.</summary>
    protected override void PrepareForNotes() { }

    protected override void OnMusicStart()
    {
        LiftCover();
        LiveViews.MusicStart(currentAudioLatencyMusicTimeMs);
    }

    protected override void OnRhythmGameStart() => CurrentState = State.Playing;

    protected override void OnUpdate()
    {
        if (CurrentState != State.Playing) return;
        ReadClock();
        LiveViews.OnUpdate(currentAudioLatencyMusicTimeMs);
    }

    protected override void OnFinished()
    {
        // Exit is set at once, so a second call cannot start the closing twice, and OnUpdate stops
        // moving the views.
        if (CurrentState == State.Exit) return;
        CurrentState = State.Exit;
        LiveViews.Finish();
        Motion.Call(FinishTime, Exit, unscaled: true).On(this);
    }

    protected override void OnLoadFailure(string messageKey)
    {
        CurrentState = State.Exit;
        LiftCover();
        liveOutUIController.ShowLoadFailedDialog(messageKey, Exit);
    }

    protected override void OnExit()
    {
        base.OnExit();
        OutGameController.BootData.BootScreenType = MenuScreenType.Home;
        SceneManager.Instance.RequestScene(SceneManager.Scene.OutGame);
    }

    /// <summary>What is slow at the first time happens behind the cover.</summary>
    private IEnumerator Begin()
    {
        yield return ViewsLoad();
        for (int frame = 1; frame <= RehearsalFrames; frame++)
        {
            // Goes from 1/12 to 12/12, one step a frame, so the last step reaches exactly 1.
            LiveViews.Rehearse((float)frame / RehearsalFrames);
            yield return null;
        }

        // Comes after the last rehearsal step and before LiveStart, so that the song does not
        // begin with the views where the rehearsal left them.
        LiveViews.Retry();
        yield return LiveStart();
    }
}
