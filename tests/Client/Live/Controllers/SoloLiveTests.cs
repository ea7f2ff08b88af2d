/*
 * Plays solo lives from start to end and checks score, life, timing, pauses, retries and the ways
 * out. A test usually calls Begin, steps to a moment given as Filler plus chart seconds, acts
 * through keys, focus or dialogs, and then compares the clock, the recorded view or the stored
 * result. Changes to boot data, master tables or settings come before Begin, so that the new live
 * starts with them.
 */
namespace Velmo.Client.Tests;

public sealed class SoloLiveTests : SoloLiveTest
{
    [Fact]
    public void A_live_leaves_its_result()
    {
        Begin();
        using var player = new AutoPlayer(new SUS.Converter(LiveBundleBuildData.Load()).Convert(Chart), () => Live.ChartTime);
        // Begin stopped at 7 s, so twelve more seconds run past the end of the 14 s song and leave
        // time for the result and the change of scene.
        Step(12 * 60);
        Assert.Equal("result AllParfect", View.Told[^1]);
        Assert.Equal(new LivePersonalResultData(442_000, 4, 0, 0, 0, 0, 4, 1000), User.FreeLiveResultData!.myResult);
        Assert.Equal(4, User.FreeLiveResultData.TapCount);
        Assert.Equal(("OutGame", MenuScreenType.FreeLiveResult), (Game.Scenes.ActiveName, OutGameController.BootData.BootScreenType));
    }

    /// <summary>Taps, flicks, holds, a skill, and a tap in each bar that nobody plays.</summary>
    [Fact]
    public void A_running_live_allocates_nothing()
    {
        string[] bars = [.. Enumerable.Range(0, 4).Select(static bar => $"""
            #00{bar}12:1100110011001111
            #00{bar}52:0000110000000000
            #00{bar}380:120000000022
            #00{bar}1c:00110000
            #00{bar}13:00004100
            """)];
        // The player is given the chart without the 1c taps, while the live has them, so those
        // notes pass unplayed.
        string chart = string.Join('\n', ["#BPM01: 120", "#00008:01", .. bars]), missed = chart.Replace("1c:0011", "1c:0000", StringComparison.Ordinal);
        MasterSkillEffect effect = new() { skillEffectType = "score_up", skillEffectDetails = [new() { level = 1, activateEffectDuration = 1 }] };
        User.FreeLiveBootData!.LiveEventData.Skills = [.. Enumerable.Repeat(new SkillData(1, new MasterSkill { skillEffects = [effect] }, 1), 4)];
        // The recorder keeps a log of what it is told, which would count as allocation; this view
        // adds nothing to its base.
        Begin(chart, view: new SceneObject("nothing").AddComponent<Blind>());
        for (int attempt = 0; attempt < 2; attempt++)
        {
            if (attempt == 1)
            {
                // The first time, the runtime itself makes some things.
                Live.Pause();
                Live.Retry();
            }

            // A retry starts the chart anew, so each attempt needs a new player; the old one is
            // disposed at the end of its round.
            using var player = new AutoPlayer(new SUS.Converter(LiveBundleBuildData.Load()).Convert(missed), () => Live.ChartTime);
            StepTo(Filler + 0.5f);
            long before = GC.GetAllocatedBytesForCurrentThread();
            StepTo(Filler + 6.5f);
            if (attempt == 1) Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        // There is one unplayed tap a bar. The last lies at 6 s plus a quarter of a 2 s bar, 6.5
        // s, just where the stepping ends, so it may not have been counted yet.
        Assert.InRange(Live.Score.missCount, 3, 4);
        Assert.InRange(Live.Score.perfectCount, 40, 80);
    }

    [Fact]
    public void A_pause_holds_music_and_notes_and_a_countdown_can_be_paused_again()
    {
        Begin();
        StepTo(Filler + 1);
        Game.Display.LoseFocus();
        float held = Live.currentAudioLatencyMusicTimeMs;
        Step(60);
        // Escape closes the pause dialog and starts a count of three seconds. The second press
        // comes after two of them, so the music must still stand where it was held.
        PressEscape();
        Step(2 * 60);
        PressEscape();
        Step(5 * 60);
        Assert.Equal(held, Live.currentAudioLatencyMusicTimeMs);
        Dialog<LivePauseDialog>().OnClickOK();
        // Three seconds go to the countdown and thirty frames to the music, hence an advance of
        // about half a second.
        Step(3 * 60 + 30);
        Assert.InRange(Live.currentAudioLatencyMusicTimeMs - held, 0.4f, 0.55f);
        Assert.Empty(View.Results);
    }

    /// <summary>From 2 to 3.5 s.</summary>
    [Fact]
    public void A_hold_goes_on_after_a_pause_when_its_key_is_down_in_time()
    {
        Begin("#BPM01: 120\n#00008:01\n#001320:12000022");
        StepTo(Filler + 1.99f);
        Game.Devices.KeyDown(Key.Q);
        StepTo(Filler + 2.6f);
        PressEscape();
        Game.Devices.KeyUp(Key.Q);
        Step(60);
        Dialog<LivePauseDialog>().OnClickOK();
        Step(60);
        // One second into the countdown the key goes down again, so it is held by the time the
        // music resumes. Without this the hold would be let go in the middle.
        Game.Devices.KeyDown(Key.Q);
        StepTo(Filler + 3.49f);
        Game.Devices.KeyUp(Key.Q);
        Step(60);
        Assert.Equal((0, Live.Score.totalComboCount), (Live.Score.missCount, Live.Score.combo));
    }

    [Fact]
    public void A_retry_begins_anew_and_leaves_nothing_behind()
    {
        Begin();
        var alive = new List<int>();
        for (int attempt = 0; attempt < 5; attempt++)
        {
            Assert.Equal((1000, 0), (View.Life, View.Score.missCount));
            StepTo(Filler + 2.8f);
            // At 2.8 s the taps at 2 and 2.5 s are missed and the one at 3 s is still ahead: 1000
            // less twice 80 is 840.
            Assert.Equal((840, 2), (View.Life, View.Score.missCount));
            alive.Add(Game.Hooks.Count);
            Live.Pause();
            Live.Retry();
        }

        Assert.Single(alive.Skip(1).Distinct()); // What moves dialogs is born with the first pause.
    }

    [Fact]
    public void A_live_runs_ahead_for_an_early_hand()
    {
        LiveSettingData.SaveToStorage(new LiveSettingData { TimingAdjustData = 3 });
        Begin();
        // The live has taken its adjustment already, so the stored settings go back to default and
        // do not reach later tests. Three frames of 1/60 s are the 0.05 s expected below.
        LiveSettingData.SaveToStorage(new LiveSettingData());
        double latency = 0;
        Live.StartRoutine(SoundUtility.EstimateAudioLatency(it => latency = it));
        Step(30);
        double heard = (SoundManager.Instance.BGMPlayer.GetPlayer(2).Time - latency) / 1000;
        Assert.Equal(0.05, Live.currentAudioLatencyMusicTimeMs - heard, 0.001);
    }

    [Fact]
    public void Notes_glide()
    {
        Begin();
        // These are two seconds at 144 frames a second. Chart time must grow by a frame's length
        // every time, even if the position reported by the music moves in coarser jumps.
        for (int frame = 0; frame < 288; frame++)
        {
            float before = Live.ChartTime;
            Step(1, 1 / 144.0);
            Assert.Equal(1 / 144f, Live.ChartTime - before, 0.0002f);
        }
    }

    [Fact]
    public void A_lost_live_can_be_bought_back_or_given_up()
    {
        // One miss now costs the whole life, so the tap at 2 s ends the live, and the one at 2.5 s
        // ends it again after it was bought back. Buying back restores life but keeps the miss
        // count.
        MasterDataManager.Instance.Data.ingameNotes![1].damageMiss = 1000;
        User.information = new() { userGamedata = new() { chargedCurrency = new() { free = 50 } } };
        Begin();
        StepTo(Filler + 2.4f);
        Assert.Equal(0, View.Life);
        Dialog<Common2ButtonDialog>().OnClickOK();
        Step(20);
        Dialog<LiveContinueDialog>().OnClickOK();
        Step(3 * 60 + 1);
        Assert.Equal((1000, 1), (View.Life, View.Score.missCount));

        StepTo(Filler + 2.9f);
        Dialog<Common2ButtonDialog>().OnClickCancel();
        Step(7 * 60);
        Assert.Null(User.FreeLiveResultData);
        Step();
        Assert.Equal(("OutGame", MenuScreenType.LiveTop), (Game.Scenes.ActiveName, OutGameController.BootData.BootScreenType));
    }

    [Fact]
    public void A_minimised_window_loses_no_notes()
    {
        Begin(isWhole: false);
        Step(3 * 60);
        Minimise(seconds: 10);
        // The taps lie from 9 s of the song on. Had the ten seconds in the minimised window
        // counted, they would be over; instead the latest event is a note appearing.
        StepTo(Filler + 1.9f);
        Assert.Equal(["spawn Normal"], View.Told[^1..]);
    }

    /// <summary>Whoever turns to another window before the first note.</summary>
    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 0)]
    public void Notes_wait_for_whoever_is_not_back_in_time(bool isBack, int missed)
    {
        Begin(isWhole: false);
        Step(3 * 60);
        Game.Display.LoseFocus();
        // With focus back at once the live runs on and all four unplayed taps are missed.
        // Otherwise it halts before the first tap and none is counted.
        if (isBack) Game.Display.GainFocus();
        Step(12 * 60);
        Assert.Equal(missed, Live.Score.missCount);
    }

    /// <summary>
    /// The cases are a chart without notes, one without a tempo, one whose tempo is no number, and
    /// no chart at all.
    /// </summary>
    [Theory]
    [InlineData("#BPM01: 120\n#00008:01")]
    [InlineData("#00112:11")]
    [InlineData("#BPM01: fast")]
    [InlineData(null)]
    public void What_cannot_be_played_ends_in_a_message_and_the_way_back(string? chart)
    {
        Begin(chart, isWhole: false);
        Assert.NotEmpty(TakeErrors());
        Step(20);
        Dialog<Common1ButtonDialog>().OnClickOK();
        Step();
        Assert.Equal(("OutGame", MenuScreenType.LiveTop), (Game.Scenes.ActiveName, OutGameController.BootData.BootScreenType));
    }

    [Fact]
    public void A_song_without_music_ends_in_a_message()
    {
        // Deliver puts the sound under another name, so the chart loads but its music cannot be
        // found.
        User.FreeLiveBootData!.MusicData!.Vocal!.assetbundleName = "nothing";
        Begin(isWhole: false);
        TakeErrors();
        Step(8 * 60);
        Assert.NotNull(Dialog<Common1ButtonDialog>());
    }

    private sealed class Blind : LiveViewBase;
}
