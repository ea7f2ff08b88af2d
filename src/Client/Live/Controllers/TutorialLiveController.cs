using System.Collections;

namespace Velmo;

/// <summary>
/// A player's first live: the last chorus of a song, once it is clear how notes are caught. Nobody fails here, nothing is counted, and whoever has
/// had enough skips the rest.
/// </summary>
public class TutorialLiveController : SoloLiveController
{
    public const long TutorialMusicStartTimeMs = 95_000;

    private const float TimeToLookAround = 6;

    protected override LivePlayMode Mode => LivePlayMode.Tutorial;

    protected override long StartPosition => TutorialMusicStartTimeMs;

    protected override bool WaitsForWindow => CurrentState is State.Playing or State.Exit;

    /// <summary>Also of a song that was skipped.</summary>
    protected override bool HasResult => Result != LiveResult.Failure;

    protected override void OnMusicStart()
    {
        LiftCover();
        LiveViews.MusicStart(0);
    }

    /// <summary>The song is held meanwhile.</summary>
    protected override IEnumerator LeadIn()
    {
        OnMusicStart();
        yield return Wait.Seconds(TimeToLookAround);
    }

    protected override void OnRhythmGameStart()
    {
        LiveViews.Pause(TutorialMusicStartTimeMs / 1000f);
        LiveOutUI.ShowTutorialDialog(() =>
        {
            LiveOutUI.Destroy();
            ReleaseMusic();
            LiveViews.Resume(currentAudioLatencyMusicTimeMs);
            base.OnRhythmGameStart();
        });
    }

    /// <summary>Who looks at another window is not asked whether to skip.</summary>
    protected override void OnSystemPause()
    {
    }

    protected override void ShowPauseDialog() => LiveOutUI.ShowSkipDialog(OnSkip, Resume);

    protected override ScoreLogic CreateScoreLogic() => new TutorialScoreLogic(LiveBundleBuildData);

    protected override void KeepResult(int tapCount) => base.KeepResult(0);

    private void OnSkip()
    {
        CurrentState = State.Exit;
        Exit();
    }
}
