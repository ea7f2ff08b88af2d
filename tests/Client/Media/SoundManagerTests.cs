/*
 * Tests single sounds by their numbers: voices and their callbacks, the song of a live with its
 * clock, and effects beside it. The tests load sheets, start sounds, let time pass with Step and
 * then read the time, the status or the callbacks. A live is held and resumed with positions in
 * milliseconds, whereas PlayIngameBGM takes its start in seconds. The last test listens to the
 * mixed output itself and compares samples.
 */
namespace Velmo.Client.Tests;

public class SoundManagerTests : SoundTest
{
    [Fact]
    public void Ends_are_told_unless_the_callback_is_dropped()
    {
        Sounds.Load("voices", Sheet(("hello", 0.2f), ("bye", 5)));
        List<string> ended = [];
        Sounds.PlayVoice("hello", onFinish: () => ended.Add("hello"));
        uint bye = Sounds.PlayVoice("bye", onFinish: () => ended.Add("bye"));
        uint again = Sounds.PlayVoice("bye", onFinish: () => ended.Add("again"));
        Task awaited = Sounds.PlayVoiceAsync("bye");
        // Half a second is enough for hello with 0.2 s, while the copies of bye with 5 s still
        // play.
        Step(30);
        Assert.Equal(["hello"], ended);
        // Go by the outcome, not by the parameter's name: with requireCallBack: true the callback
        // is dropped, with false it is called at once, before another step.
        Sounds.Stop(bye, requireCallBack: true);
        Sounds.Stop(again, requireCallBack: false);
        Assert.Equal(["hello", "again"], ended);
        Sounds.StopAll();
        Step(10);
        // Whoever awaits a voice is released normally when everything is stopped, without a
        // cancellation.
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

        // The end of a line starts the next, so StopVoiceAll sets off a new voice while it is
        // still at work. If that one were stopped too, it would start a third and the count would
        // pass 2.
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
        // Begun at 1 s and played for another, the song stands near 2,000 ms.
        Assert.InRange(before, 1_980, 2_060);
        Sounds.PauseIngame(5_000);
        Step(60);
        Sounds.ResumeIngame(5_000);
        Step(60);
        // The second spent paused does not count: 5,000 ms at the resumption plus one second
        // played make 6,000.
        Assert.InRange(Sounds.TimeSyncedWithAudio(id), 5_960, 6_060);

        // Held just before its end, it has not ended.
        Sounds.PauseIngame(19_900);
        Sounds.ResumeIngame(19_900);
        Step(2);
        // 50 ms are left of 20 s. The second that passes while it is held must not use them up, or
        // the end would be called early.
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
        // The song is already running when the measuring begins.
        Step(10);
        long time = 0;
        Assert.Equal(0, GarbageOf(() =>
        {
            for (int i = 0; i < 60; i++)
            {
                time += Sounds.TimeSyncedWithAudio(id);
                Sounds.PlayIngameSEOneShot("tap");
                Sounds.PlayIngameSEOneShot("tap");
                // The mixer's update lies within the measured loop, so its garbage counts as well
                // as that of the calls above.
                Game.Audio.Update();
            }
        }));
        // Proves that the clock really ran, as a clock stuck at 0 would make no garbage either.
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
        // A paused player still reports Playing, so its status alone does not tell that it is
        // held.
        Assert.Equal(PlayerStatus.Playing, effects.Status);
        Sounds.PlayIngameBGM("song", 0);
        // The new song must have stopped the old cut-in by now, otherwise this call would let its
        // remaining seconds be heard.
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
        // Samples of both sides alternate, so this index is sample 48,000 on the right, one second
        // into the song.
        song[2 * 48_000 + 1] = 0.9f;
        byte[] sheet = new CueSheetWriter().Add(new CueSource("song", song, 2)).ToArray();
        Server.Add("music/long/1", ("SoundBundleBuildData.json", JsonBytes(new SoundBundleBuildData
        {
            acbFiles = [new SoundBundleData { assetBundleFileName = "song", cueSheetName = "song" }],
        })), ("song.cues", sheet));
        Open();
        Fetch(1, null, "music/long/1");
        Assert.True(Sounds.LoadSoundBundle("music/long/1"));
        // The marker sounds on the left with its very first sample.
        Sounds.Load("begin", new CueSheetWriter().Add(new CueSource("begin", [0.9f, 0, 0, 0], 2) { Encoding = CueEncoding.Pcm }).ToArray());

        Sounds.PlayIngameBGM("song", startTime);
        Sounds.PlayVRBGM("begin", 0);
        Step(90);
        // Comparing the loudest sample of both sides cancels any delay they share. From 0 s the
        // click follows 48,000 samples after the marker, from 1 s it coincides with it.
        int heard = right.IndexOf(right.Max()) - left.IndexOf(left.Max());
        Assert.InRange(heard, expected - 2, expected + 2);
    }
}
