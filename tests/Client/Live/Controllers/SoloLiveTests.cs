using System.Text;
using Velmo.Client.Tests.Assets;
using Velmo.Client.Tests.Media;
using Velmo.Engine;

namespace Velmo.Tests.Live.Controllers;

/// <summary>Four taps at 2, 2.5, 3 and 3.5 s of the chart, which begins 7 s into a song of 14 s.</summary>
public sealed class SoloLiveTests : DeliveryTest
{
    private const string Chart = "#BPM01: 120\n#00008:01\n#00112:11111111";
    private const float Filler = 7;

    private SoloLive live = null!;

    public SoloLiveTests()
    {
        Templates.Library.AddAll(typeof(ScreenManager).Assembly);
        LiveTables.Load();
        SilentSounds.Load();
        Game.Scenes.Add("OutGame", () => { });
        new SceneObject("camera").AddComponent<Camera>();
        UserDataManager.Instance.FreeLiveResultData = null;
        UserDataManager.Instance.FreeLiveBootData = new FreeLiveBootData
        {
            MusicData = new LiveMusicData
            {
                Music = new MasterMusic { fillerSec = Filler },
                Difficulty = new MasterMusicDifficulty { playLevel = 26, musicDifficulty = "expert" },
                Vocal = new MasterMusicVocal { musicId = 1, assetbundleName = "song" },
            },
            DeckData = new LiveDeckData { TotalPowerIncludeBuff = 100_000 },
        };
    }

    private static LiveRecorder View => (LiveRecorder)SoloLive.Next;

    private static UserDataManager User => UserDataManager.Instance;

    [Fact]
    public void A_live_leaves_its_result()
    {
        Begin();
        using var player = new AutoPlayer(new SUS.Converter(LiveBundleBuildData.Load()).Convert(Chart), () => live.ChartTime);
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
        string chart = string.Join('\n', ["#BPM01: 120", "#00008:01", .. bars]), missed = chart.Replace("1c:0011", "1c:0000", StringComparison.Ordinal);
        MasterSkillEffect effect = new() { skillEffectType = "score_up", skillEffectDetails = [new() { level = 1, activateEffectDuration = 1 }] };
        User.FreeLiveBootData!.LiveEventData.Skills = [.. Enumerable.Repeat(new SkillData(1, new MasterSkill { skillEffects = [effect] }, 1), 4)];
        Begin(chart, view: new SceneObject("nothing").AddComponent<Blind>());
        for (int attempt = 0; attempt < 2; attempt++)
        {
            if (attempt == 1)
            {
                // The first time, the runtime itself makes some things.
                live.Pause();
                live.Retry();
            }

            using var player = new AutoPlayer(new SUS.Converter(LiveBundleBuildData.Load()).Convert(missed), () => live.ChartTime);
            StepTo(Filler + 0.5f);
            long before = GC.GetAllocatedBytesForCurrentThread();
            StepTo(Filler + 6.5f);
            if (attempt == 1) Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        Assert.InRange(live.Score.missCount, 3, 4);
        Assert.InRange(live.Score.perfectCount, 40, 80);
    }

    [Fact]
    public void A_pause_holds_music_and_notes_and_a_countdown_can_be_paused_again()
    {
        Begin();
        StepTo(Filler + 1);
        Game.Display.LoseFocus();
        float held = live.currentAudioLatencyMusicTimeMs;
        Step(60);
        PressEscape();
        Step(2 * 60);
        PressEscape();
        Step(5 * 60);
        Assert.Equal(held, live.currentAudioLatencyMusicTimeMs);
        Dialog<LivePauseDialog>().OnClickOK();
        Step(3 * 60 + 30);
        Assert.InRange(live.currentAudioLatencyMusicTimeMs - held, 0.4f, 0.55f);
        Assert.Empty(View.Results);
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
            Assert.Equal((840, 2), (View.Life, View.Score.missCount));
            alive.Add(Game.Hooks.Count);
            live.Pause();
            live.Retry();
        }

        Assert.Single(alive.Distinct());
    }

    [Fact]
    public void A_live_runs_ahead_for_an_early_hand()
    {
        LiveSettingData.SaveToStorage(new LiveSettingData { TimingAdjustData = 3 });
        Begin();
        LiveSettingData.SaveToStorage(new LiveSettingData());
        double latency = 0;
        live.StartRoutine(SoundUtility.EstimateAudioLatency(it => latency = it));
        Step(30);
        double heard = (SoundManager.Instance.BGMPlayer.GetPlayer(2).Time - latency) / 1000;
        Assert.Equal(0.05, live.currentAudioLatencyMusicTimeMs - heard, 0.001);
    }

    [Fact]
    public void Notes_glide()
    {
        Begin();
        for (int frame = 0; frame < 288; frame++)
        {
            float before = live.ChartTime;
            Step(1, 1 / 144.0);
            Assert.Equal(1 / 144f, live.ChartTime - before, 0.0002f);
        }
    }

    [Fact]
    public void A_lost_live_can_be_bought_back_or_given_up()
    {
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
        Game.Pause();
        for (int i = 0; i < 600; i++)
        {
            RealTime += 1 / 60.0;
            Game.Audio.Update();
        }

        Game.Resume();
        StepTo(Filler + 1.9f);
        Assert.Equal(["spawn Normal"], View.Told[^1..]);
    }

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
        User.FreeLiveBootData!.MusicData!.Vocal!.assetbundleName = "nothing";
        Begin(isWhole: false);
        TakeErrors();
        Step(8 * 60);
        Assert.NotNull(Dialog<Common1ButtonDialog>());
    }

    private void PressEscape()
    {
        Game.Devices.KeyDown(Key.Escape);
        Step();
        Game.Devices.KeyUp(Key.Escape);
    }

    private void Begin(string? chart = Chart, bool isWhole = true, LiveViewBase? view = null)
    {
        SoloLive.Next = view ?? new SceneObject("view").AddComponent<LiveRecorder>();
        if (chart is not null) Server.Add("music/music_score/0001_01", ("expert.txt", Encoding.UTF8.GetBytes(chart)));
        AddSounds("music/long/song", "song", 14);
        AddSounds("live/sound/live_se/default", "se_live_clear", 0.1f);
        AddSounds("live/tap_se/default", "se_live_tap", 0.1f);
        Open();
        Fetch(1, null, [.. Server.Catalogue.bundles!.Keys]);
        live = new SceneObject("Core").AddComponent<SoloLive>();
        if (isWhole) StepTo(Filler);
    }

    private void AddSounds(string bundle, string cue, float seconds)
    {
        var list = new SoundBundleBuildData { acbFiles = [new() { assetBundleFileName = "sounds", cueSheetName = bundle }] };
        byte[] sheet = new CueSheetWriter().Add(new CueSource(cue, new float[(int)(seconds * 48_000)], 1) { Encoding = CueEncoding.Pcm }).ToArray();
        Server.Add(bundle, ("SoundBundleBuildData.json", Encoding.UTF8.GetBytes(Json.Write(list))), ("sounds.cues", sheet));
    }

    /// <param name="time">Of the song.</param>
    private void StepTo(float time)
    {
        for (int i = 0; i < 3600 && live.currentAudioLatencyMusicTimeMs < time; i++) Step();
    }

    private static T Dialog<T>() where T : DialogBase =>
        ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_Dialog)!.GetComponentsInChildren<T>().Last(it => it.CurrentState <= DialogState.Show);

    private sealed class SoloLive : SoloLiveController
    {
        public static LiveViewBase Next { get; set; } = null!;

        public LiveScore Score => Logic.Score;

        protected override LiveViewBase[] CreateViews() => [Next];
    }

    private sealed class Blind : LiveViewBase;
}
