using Kt;
using Velmo.Client.Tests.Assets;
using Velmo.Engine;

namespace Velmo.Client.Tests.Media;

public class SoundManagerTests : DeliveryTest
{
    private static SoundManager Sounds => SoundManager.Instance;

    [Fact]
    public void Interrupted_music_comes_back_where_it_was_within_its_loop()
    {
        Sounds.Load("music", Sheet(("LOOP", 60), ("A", 30), ("B", 30), ("C", 30)));
        Sounds.PlayBGM("LOOP", 0);
        Assert.Equal(0u, Sounds.PlayBGM("LOOP", 0));
        Step(70 * 60);
        Assert.NotEqual(0u, Sounds.PushBGM("A", 0));
        Assert.NotEqual(0u, Sounds.PushBGM("B", 0));
        Assert.Equal(0u, Sounds.PushBGM("C", 0));
        Assert.Equal(["B"], [Sounds.GetCurrentBGMName()]);
        Assert.Single(TakeErrors());

        Sounds.PopBGM(0);
        uint id = Sounds.PopBGM(0);
        Step();
        Assert.Equal("LOOP", Sounds.GetCurrentBGMName());
        Assert.InRange(Sounds.Time(id), 9_990, 10_060);
    }

    [Fact]
    public void Music_that_was_unloaded_meanwhile_comes_back_as_silence()
    {
        Sounds.Load("old", Sheet(("AREA", 5)));
        Sounds.Load("new", Sheet(("GACHA", 5)));
        Sounds.PlayBGM("AREA");
        Sounds.PushBGM("GACHA");
        Sounds.Unload("old");
        Step(30);
        int answers = 0;
        Assert.Equal(0u, Sounds.PopBGM(callback: Answer));
        Step(30);
        Assert.Equal(("", false), (Sounds.GetCurrentBGMName(), Sounds.IsPlayingBGM));
        Assert.InRange(answers, 1, 60);
        Assert.NotEmpty(TakeErrors());

        // Whoever tries again and again holds up no frame.
        void Answer()
        {
            answers++;
            Sounds.PopBGM(callback: Answer);
        }
    }

    [Fact]
    public void Music_that_was_stopped_by_its_number_can_begin_again()
    {
        Sounds.Load("music", Sheet(("AREA", 5), ("dialog", 5)));
        Sounds.StopBGM(Sounds.PlayBGM("AREA"));
        Assert.Equal("", Sounds.GetCurrentBGMName());
        Assert.NotEqual(0u, Sounds.PlayBGM("AREA"));
        Assert.Equal(0u, Sounds.PlayBGM("AREA"));
        Step(10);
        Sounds.StopAll();
        Sounds.PushBGM("dialog");
        Sounds.PopBGM();
        Step(60);
        Assert.False(Sounds.IsPlayingBGM);
    }

    [Fact]
    public void A_preview_fades_at_the_end_of_each_pass_and_begins_anew()
    {
        List<float> heard = [];
        Listen(heard, []);
        float[] song = new float[3 * 48_000];
        song.AsSpan().Fill(0.5f);
        Sounds.Load("preview", new CueSheetWriter().Add(new CueSource("preview", song, 1) { Encoding = CueEncoding.Pcm }).ToArray());
        Sounds.Load("music", Sheet(("dialog", 5)));
        Sounds.PlayBGMFadeLoop("preview", loopFadeTime: 0.5f, crossFadeTime: 0);
        Step(8 * 60);
        foreach (double pass in (double[])[0, 3, 6]) Assert.Equal(0.5f, At(pass + 1));
        foreach (double end in (double[])[3, 6])
        {
            Assert.InRange(At(end - 0.2), 0.1f, 0.4f);
            Assert.InRange(At(end - 0.01), 0, 0.1f);
        }

        Sounds.PushBGM("dialog", 0);
        Step(60);
        uint id = Sounds.PopBGM(0);
        Step();
        Assert.InRange(Sounds.Time(id), 1_900, 2_100);

        float At(double seconds) => heard[(int)((seconds + 0.05) * 48_000)];
    }

    [Fact]
    public void Beats_follow_the_music()
    {
        Sounds.Load("music", Sheet(("BGM_AREA", 6)));
        int beats = 0, bars = 0;
        Sounds.Register4BeatEvent(() => beats++);
        Sounds.Register1BeatEvent(() => bars++);
        Sounds.PlayBGM("BGM_AREA", 0);
        Sounds.StartBPMHandling(160);
        Assert.Equal([187L, 375, 750, 1500], [Sounds.BGMPlayer.Interval8Beat, Sounds.BGMPlayer.Interval4Beat, Sounds.BGMPlayer.Interval2Beat, Sounds.BGMPlayer.Interval1Beat]);
        Step(5 * 60);
        Assert.Equal((13, 3), (beats, bars));
        Sounds.StopBGM(0f);
        Step(60);
        Assert.Equal((13, 3), (beats, bars));
    }

    [Fact]
    public void Ends_are_told_unless_the_callback_is_dropped()
    {
        Sounds.Load("voices", Sheet(("hello", 0.2f), ("bye", 5)));
        List<string> ended = [];
        Sounds.PlayVoice("hello", onFinish: () => ended.Add("hello"));
        uint bye = Sounds.PlayVoice("bye", onFinish: () => ended.Add("bye"));
        uint again = Sounds.PlayVoice("bye", onFinish: () => ended.Add("again"));
        Task awaited = Sounds.PlayVoiceAsync("bye");
        Step(30);
        Assert.Equal(["hello"], ended);
        Sounds.Stop(bye, requireCallBack: true);
        Sounds.Stop(again, requireCallBack: false);
        Assert.Equal(["hello", "again"], ended);
        Sounds.StopAll();
        Step(10);
        Assert.True(awaited.IsCompletedSuccessfully);
        Assert.Equal(0, Sounds.Time(bye));
    }

    [Fact]
    public void Stopping_all_voices_spares_those_that_begin_thereupon()
    {
        Sounds.Load("story", Sheet(("line", 5)));
        List<uint> lines = [];
        Speak();
        Step(5);
        Sounds.StopVoiceAll();
        Step(5);
        Assert.Equal(2, lines.Count);
        Assert.True(Sounds.Time(lines[1]) > 0);

        void Speak() => lines.Add(Sounds.PlayVoice("line", onFinish: Speak));
    }

    [Fact]
    public void A_live_is_held_and_goes_on_with_the_very_sample()
    {
        Sounds.Load("song", Sheet(("song", 20)));
        int ends = 0;
        uint id = Sounds.PlayIngameBGM("song", 1, () => ends++);
        Step(60);
        long before = Sounds.TimeSyncedWithAudio(id);
        Assert.InRange(before, 1_980, 2_060);
        Sounds.PauseIngame(5_000);
        Step(60);
        Sounds.ResumeIngame(5_000);
        Step(60);
        Assert.InRange(Sounds.TimeSyncedWithAudio(id), 5_960, 6_060);

        // Held just before its end, it has not ended.
        Sounds.PauseIngame(19_900);
        Sounds.ResumeIngame(19_900);
        Step(2);
        Sounds.PauseIngame(19_950);
        Step(60);
        Assert.Equal(0, ends);
        Sounds.ResumeIngame(19_950);
        Step(60);
        Assert.Equal((1, 0L), (ends, Sounds.Time(id)));
    }

    [Fact]
    public void Hits_and_the_clock_of_a_song_make_no_garbage()
    {
        Sounds.Load("song", Sheet(("song", 60), ("tap", 0.2f)));
        uint id = Sounds.PlayIngameBGM("song", 0);
        Step(10);
        long time = 0;
        Assert.Equal(0, GarbageOf(() =>
        {
            for (int i = 0; i < 60; i++)
            {
                time += Sounds.TimeSyncedWithAudio(id);
                Sounds.PlayIngameSEOneShot("tap");
                Sounds.PlayIngameSEOneShot("tap");
                Game.Audio.Update();
            }
        }));
        Assert.True(time > 0);
    }

    [Fact]
    public void Effects_that_a_live_left_paused_are_not_heard_in_the_next_one()
    {
        Sounds.Load("song", Sheet(("song", 20), ("cut-in", 10)));
        AudioPlayer effects = Sounds.GetPlayer("Velmo.SEPlayer0");
        Sounds.PlayIngameBGM("song", 0);
        Sounds.PlayIngameSEOneShot("cut-in");
        Step(10);
        Sounds.PauseIngame(0);
        Step(10);
        Assert.Equal(PlayerStatus.Playing, effects.Status);
        Sounds.PlayIngameBGM("song", 0);
        Sounds.ResumeIngame(0);
        Step(10);
        Assert.Equal(PlayerStatus.Stop, effects.Status);
    }

    /// <summary>The song's click is heard on the right. On the left a sound without packing tells when the song began.</summary>
    [Theory]
    [InlineData(0, 48_000)]
    [InlineData(1, 0)]
    public void A_song_is_heard_to_the_sample_after_packing_and_download(float startTime, int expected)
    {
        List<float> left = [], right = [];
        Listen(left, right);
        var song = new float[2 * 96_000];
        song[2 * 48_000 + 1] = 0.9f;
        byte[] sheet = new CueSheetWriter().Add(new CueSource("song", song, 2)).ToArray();
        Server.Add("music/long/1", ("SoundBundleBuildData.json", JsonBytes(new SoundBundleBuildData
        {
            acbFiles = [new SoundBundleData { assetBundleFileName = "song", cueSheetName = "song" }],
        })), ("song.cues", sheet));
        Open();
        Fetch(1, null, "music/long/1");
        Assert.True(Sounds.LoadSoundBundle("music/long/1"));
        Sounds.Load("begin", new CueSheetWriter().Add(new CueSource("begin", [0.9f, 0, 0, 0], 2) { Encoding = CueEncoding.Pcm }).ToArray());

        Sounds.PlayIngameBGM("song", startTime);
        Sounds.PlayVRBGM("begin", 0);
        Step(90);
        int heard = right.IndexOf(right.Max()) - left.IndexOf(left.Max());
        Assert.InRange(heard, expected - 2, expected + 2);
    }

    [Fact]
    public void A_bundle_brings_its_sheets_whole_or_in_parts_and_takes_them_along()
    {
        byte[] split = Sheet(("jacket", 1));
        var list = new SoundBundleBuildData
        {
            acbFiles =
            [
                new SoundBundleData { assetBundleFileName = "whole", cueSheetName = "whole" },
                new SoundBundleData { assetBundleFileName = "part{0}", cueSheetName = "split", formatType = SoundBundleData.FormatType.Split, spilitFileNum = 2 },
            ],
        };
        Server.Add("music/long/1", ("SoundBundleBuildData.json", JsonBytes(list)), ("whole.cues", Sheet(("song", 1))),
            ("part1.bytes", split[..100]), ("part2.bytes", split[100..]));
        Open();
        Fetch(1, null, "music/long/1");

        List<bool> loaded = [];
        Sounds.LoadSoundBundleAsync("music/long/1", loaded.Add);
        Sounds.LoadSoundBundleAsync("music/long/1", loaded.Add);
        Await(() => loaded.Count == 2);
        Assert.Equal([false, true], loaded);
        Assert.Single(TakeErrors());
        Assert.True(Sounds.ExistsCueName("song") && Sounds.ExistsCueName("jacket"));
        Step(2);
        Assert.Equal(16, HeaderOf("music_long_1"));

        Sounds.AddUnloadIgnoreSoundBundle("music/long/1");
        Sounds.UnloadSoundBundleAll();
        Assert.True(Sounds.ExistsCueName("song"));
        Sounds.ClearUnloadIgnoreSoundBundle();
        Assert.True(Sounds.LoadSoundBundle("music/long/1", unloadAssetLoader: false));
        Assert.Equal(32, HeaderOf("music_long_1"));
        Sounds.UnloadSoundBundleAll();
        Assert.False(Sounds.ExistsCueName("song") || Sounds.IsLoadedSoundBundle("music/long/1"));
        Step(2);
        Assert.Equal(16, HeaderOf("music_long_1"));
        Assert.Equal(0u, Sounds.PlaySE("song"));
        Assert.Single(TakeErrors());
    }

    [Theory]
    [InlineData("no list")]
    [InlineData("null")]
    public void A_damaged_list_of_sounds_ends_the_load_and_leaves_the_bundle_free(string list)
    {
        Server.Add("voices", ("SoundBundleBuildData.json", System.Text.Encoding.UTF8.GetBytes(list)));
        Open();
        Fetch(1, null, "voices");
        List<bool> loaded = [];
        Sounds.LoadSoundBundleAsync("voices", loaded.Add);
        Await(() => loaded.Count == 1);
        Sounds.LoadSoundBundleAsync("voices", loaded.Add);
        Await(() => loaded.Count == 2);
        Assert.Equal([false, false], loaded);
        Assert.False(Sounds.LoadSoundBundle("voices"));
        Assert.DoesNotContain(TakeErrors(), static line => line.Contains("作業ロック中"));
    }

    [Fact]
    public void A_bundle_may_bring_a_configuration_and_goes_on_without_one_that_is_missing()
    {
        Assert.True(Sounds.IsInitialized);
        Assert.Equal("GAYA_Cheer", GameLoop.Current.Audio.VolumeControls["SE_VL_CROWD_CHEER"]);
        AddBundle("complete", ("show.json", JsonBytes(new SoundConfiguration { volumeControls = new() { ["rain"] = "weather" } })));
        AddBundle("damaged", ("show.json", [1, 2, 3]));
        AddBundle("incomplete");
        Open();
        Fetch(1, null, "complete", "damaged", "incomplete");
        Sounds.Load("music", Sheet(("old music", 5)));
        Sounds.PlayBGM("old music", 0);

        List<bool> loaded = [];
        Sounds.LoadSoundBundleAsync("incomplete", loaded.Add);
        Await(() => loaded.Count == 1);
        Assert.True(Sounds.LoadSoundBundle("incomplete"));
        Assert.Equal(2, TakeErrors().Count());
        Assert.True(Sounds.LoadSoundBundle("damaged"));
        Assert.Single(TakeErrors());
        Assert.True(GameLoop.Current.Audio.VolumeControls.ContainsKey("SE_VL_CROWD_CHEER"));

        Sounds.PlayBGM("old music", 0);
        Sounds.LoadSoundBundleAsync("complete", loaded.Add);
        Await(() => loaded.Count == 2);
        Assert.Equal([false, true], loaded);
        Assert.Equal("weather", GameLoop.Current.Audio.VolumeControls["rain"]);
        Assert.Equal("", Sounds.GetCurrentBGMName());
        Assert.True(Sounds.ExistsCueName("complete") && Sounds.ExistsCueName("incomplete"));

        void AddBundle(string name, params (string Name, byte[] Data)[] files) => Server.Add(
            name,
            [
                ("SoundBundleBuildData.json", JsonBytes(new SoundBundleBuildData
                {
                    acfFile = "show", acbFiles = [new SoundBundleData { assetBundleFileName = "sounds", cueSheetName = name }],
                })),
                ("sounds.cues", Sheet((name, 1))),
                .. files,
            ]);
    }

    /// <summary>To be called before the first sound. Keeps how far each sample is from silence.</summary>
    private static void Listen(List<float> left, List<float> right)
    {
        GameLoop game = GameLoop.Current;
        game.Audio = AudioSystem.Stepped(new VirtualAudioOutput(played =>
        {
            for (int i = 0; i < played.Length; i += 2)
            {
                left.Add(Math.Abs(played[i]));
                right.Add(Math.Abs(played[i + 1]));
            }
        }), () => game.Clock.UnscaledNow);
    }

    private static byte[] JsonBytes<T>(T value) => System.Text.Encoding.UTF8.GetBytes(Json.Write(value));

    private static byte[] Sheet(params (string Name, float Seconds)[] cues)
    {
        var writer = new CueSheetWriter();
        foreach ((string name, float seconds) in cues) writer.Add(new CueSource(name, new float[(int)(seconds * 48_000)], 1) { Encoding = CueEncoding.Pcm });
        return writer.ToArray();
    }
}
