/*
 * Plays the tutorial live, which stops before its notes to show pages of explanation. The
 * constructor builds on the solo fixture but delivers its own chart and creates its own controller
 * instead of calling Begin, so these tests step with StepUntil. A test first calls Explain to read
 * the pages, then lets the notes come and checks misses, life or the way out. The play mode is
 * static and is put back in Dispose.
 */
namespace Velmo.Client.Tests;

/// <summary>Four taps at 99, 99.5, 100 and 100.5 s of the song.</summary>
public sealed class TutorialLiveTests : SoloLiveTest
{
    private readonly TutorialLive live;

    public TutorialLiveTests()
    {
        EntryPoint.PlayMode = PlayMode.TutorialLive;
        SoloLive.Next = new SceneObject("view").AddComponent<LiveRecorder>();
        // Bar 046 begins at 46 times 2 s, 92 s into the chart; with the 7 s before the chart that
        // is 99 s of the song.
        Deliver("tutorial", "#BPM01: 120\n#00008:01\n#04612:11111111", 104);
        live = new SceneObject("Core").AddComponent<TutorialLive>();
    }

    [Fact]
    public void Notes_wait_until_it_is_clear_how_to_catch_them_and_nobody_fails()
    {
        MasterDataManager.Instance.Data.ingameNotes![1].damageMiss = 1000;
        Explain();
        StepUntil(99.8f);
        // Two taps have been missed at 1000 damage each, yet life is still full: the tutorial
        // counts misses but takes no life.
        Assert.Equal((1000, 2), (View.Life, live.Score.missCount));
        Step(20 * 60);
        Assert.Equal(("OutGame", MenuScreenType.FreeLiveResult), (Game.Scenes.ActiveName, OutGameController.BootData.BootScreenType));
        Assert.Equal((4, 0), (User.FreeLiveResultData!.myResult.MissCount, User.FreeLiveResultData.TapCount));
    }

    [Fact]
    public void A_minimised_window_stops_the_music_too_and_asks_nothing()
    {
        Explain();
        StepUntil(96);
        Game.Display.LoseFocus();
        float held = live.currentAudioLatencyMusicTimeMs;
        Minimise(seconds: 10);
        Step(30);
        // The clock has moved by about the thirty frames stepped afterwards, so the ten seconds
        // away did not count, and neither a dialog nor a countdown held it up.
        Assert.InRange(live.currentAudioLatencyMusicTimeMs - held, 0.4f, 0.6f);
    }

    [Fact]
    public void Whoever_skips_the_rest_sees_what_was_played()
    {
        Explain();
        StepUntil(99.3f);
        PressEscape();
        Step(60);
        Dialog<Common2ButtonDialog>().OnClickCancel();
        // Cancel goes on with the live after a count of three seconds. The three extra frames end
        // before the tap at 99.5 s is missed, so the result holds one miss.
        Step(3 * 60 + 3);
        PressEscape();
        Step(30);
        Dialog<Common2ButtonDialog>().OnClickOK();
        Step();
        Assert.Equal(("OutGame", MenuScreenType.FreeLiveResult), (Game.Scenes.ActiveName, OutGameController.BootData.BootScreenType));
        Assert.Equal(1, User.FreeLiveResultData!.myResult.MissCount);
    }

    public override void Dispose()
    {
        EntryPoint.PlayMode = PlayMode.None;
        base.Dispose();
    }

    /// <summary>Reads all pages. Here they have no movies.</summary>
    private void Explain()
    {
        Until(static () => ScreenManager.ExistsInstance && ScreenManager.Instance.HasDialog());
        Step(60);
        // One error comes for each of the four pages, whose movies are missing. The music
        // meanwhile waits at 95 s, four seconds before the first tap.
        Assert.Equal(4, TakeErrors().Length);
        Assert.Equal(95, live.currentAudioLatencyMusicTimeMs, 0.05f);
        for (int page = 0; page < 4; page++)
        {
            Dialog<LiveTutorialDialog>().OnClickOK();
            Step(20);
        }
    }

    private void StepUntil(float time) => Until(() => live.currentAudioLatencyMusicTimeMs >= time);

    private sealed class TutorialLive : TutorialLiveController
    {
        public LiveScore Score => Logic.Score;

        protected override LiveViewBase[] CreateViews() => [SoloLive.Next];
    }
}
