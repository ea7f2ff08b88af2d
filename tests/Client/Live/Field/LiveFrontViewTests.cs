/*
 * Runs SoloLiveController from downloaded bundles to the closing fade. The constructor puts
 * tables, sounds, boot data, song and chart in place and fetches the bundles before it creates the
 * controller. The tests then move the song forward with StepTo, touch the screen through the
 * game's devices and look for views below the controller's object.
 */
using System.Text;

namespace Velmo.Client.Tests;

/// <summary>A whole live with its real views: a tap at 2 s of the chart, which begins 7 s into the song.</summary>
public sealed class LiveFrontViewTests : DeliveryTest
{
    /// <summary>
    /// Seconds of song before the chart's zero, so the tap at 2 s falls at 9 s of the song.
    /// </summary>
    private const float Filler = 7;

    private readonly SoloLiveController live;

    public LiveFrontViewTests()
    {
        LiveTables.Load();
        SilentSounds.Load();
        Game.Scenes.Add("OutGame", static () => { });
        // The controller is created without arguments, so what it is to play has to be stored here
        // first.
        UserDataManager.Instance.FreeLiveBootData = new FreeLiveBootData
        {
            MusicData = new LiveMusicData
            {
                Music = new MasterMusic { fillerSec = Filler },
                Difficulty = new MasterMusicDifficulty { musicDifficulty = "expert" },
                Vocal = new MasterMusicVocal { musicId = 1, assetbundleName = "song" },
            },
            DeckData = new LiveDeckData(),
        };

        AddSounds("music/long/song", "song", 14);
        // The names have to match the boot data: 0001 for musicId 1 and expert for the difficulty.
        Server.Add("music/music_score/0001_01", ("expert.txt", Encoding.UTF8.GetBytes("#BPM01: 120\n#00008:01\n#00112:11")));
        Open();
        Fetch(1, null, [.. Server.Catalogue.bundles!.Keys]);
        live = new SceneObject("Core").AddComponent<SoloLiveController>();
        TakeErrors(); // Only the song has sounds here.
    }

    [Fact]
    public void It_shows_a_live_from_the_first_light_to_the_last()
    {
        JudgmentLineView line = Find<JudgmentLineView>()[0];
        StepTo(5.9f);
        Assert.Equal(0, line.Alpha);
        StepTo(7);
        // The line fades in around the chart's zero: dark at 5.9, about half at 7, full by 8.9.
        Assert.InRange(line.Alpha, 0.4f, 0.6f);
        StepTo(Filler + 1.9f);
        Assert.Equal(1, line.Alpha);
        // A tenth of a second before its time the tap is just above the judgement line at −2.96.
        Assert.InRange(Assert.Single(Find<BaseNoteView>()).Transform.LocalPosition.Y, -2.96f, -1.5f);

        live.Pause();
        live.Retry();
        Assert.Empty(Find<BaseNoteView>());
        Assert.Equal(0, line.Alpha);

        StepTo(Filler + 2.2f);
        Step(5);
        // Nobody touched the tap, and it is now more than 0.2 s late.
        Assert.Equal("Miss", Find<JudgmentView>()[0].Word);
        Step(390); // A second of quiet, four of the result, then the last picture fades.
        Assert.Equal(Color.Black, live.SceneObject.FindDeep("fade")!.GetComponent<Box>()!.Fill.From);
    }

    [Fact]
    public void A_window_that_changes_while_playing_keeps_lanes_and_pause_button_under_the_hand()
    {
        StepTo(Filler + 1);
        Screen.SetSize(1440, 1080);
        Step();
        // The pause button has moved with the new window, so this press finds it only if its
        // bounds were worked out again.
        Press(1367, 1021);
        Assert.NotEmpty(ScreenManager.Instance.SceneObject.GetComponentsInChildren<LivePauseDialog>());

        live.Resume();
        StepTo(Filler + 2);
        // The middle of the first lane in a window of 1440 by 1080, at the moment the tap is due.
        Press(190, 300);
        Assert.Equal("Perfect", Find<JudgmentView>()[0].Word);
    }

    [Fact]
    public void After_fifty_retries_all_is_as_after_the_second()
    {
        (int Objects, int Routines, int Motions, long Memory) second = default;
        for (int retry = 1; retry <= 50; retry++)
        {
            // Coarse frames keep fifty rounds short. Each round stops just before the tap.
            StepTo(Filler + 1.9f, 0.05);
            live.Pause();
            Step(10);
            live.Retry();
            Step();
            // The second retry is the measure, because things that are made once and kept exist by
            // then.
            if (retry == 2) second = CountAll();
        }

        (int Objects, int Routines, int Motions, long Memory) last = CountAll();
        // Memory is taken out of this comparison, as it is never exactly equal. Objects, routines
        // and motions have to be.
        Assert.Equal(second with { Memory = last.Memory }, last);
        Assert.InRange(last.Memory - second.Memory, long.MinValue, 200_000); // Of 64 MB. Some stores fill up to their limit.
    }

    private static int Count(SceneObject at) => 1 + at.Children.Sum(Count);

    private (int Objects, int Routines, int Motions, long Memory) CountAll() =>
        (Game.Scenes.Roots.Sum(Count), Game.Routines.Count, Game.Motions.Count, GC.GetTotalMemory(forceFullCollection: true));

    private List<T> Find<T>() where T : Component => live.SceneObject.GetComponentsInChildren<T>();

    private void Press(float x, float y)
    {
        Game.Devices.Press(new Vector2(x, y));
        Step();
        Game.Devices.Release();
        Step();
    }

    /// <param name="time">Of the song.</param>
    private void StepTo(float time, double frame = 1 / 60.0)
    {
        // Takes at least one step and gives up after 1200, so a song that stands still cannot hang
        // the test. The clock is compared in seconds, whatever its name says.
        for (int i = 0; i < 1200 && (i == 0 || live.currentAudioLatencyMusicTimeMs < time); i++) Step(1, frame);
    }
}
