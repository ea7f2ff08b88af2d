/*
 * Follows sounds through an AudioPlayer, from the exact first sample to loops, pauses, layers,
 * statuses and many voices at once. A SoundStage supplies the player and a clock that moves only
 * when a test calls Run or Step, so times can be checked to the millisecond. Many tests play a
 * counting cue, whose samples rise by one step of 1/32768 and thus tell which frame of the cue is
 * being heard. Heard is used where the sound's own first sample matters, PlayedSince where silence
 * counts as well.
 */
namespace Velmo.Engine.Tests.Audio;

public sealed class AudioPlayerTests : IDisposable
{
    private readonly SoundStage stage = new();

    private AudioPlayer Player => stage.Player;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(1000)]
    [InlineData(1999)]
    public void A_start_begins_with_the_very_sample_and_leaves_none_out(int startTime)
    {
        Player.Cue = SoundStage.Counting(96_000);
        Player.StartTime = startTime;
        Player.Start();
        stage.Run(0.1);

        float[] heard = stage.Heard();
        // There are 48 frames to a millisecond, and the count starts again after 20,000. For 1999:
        // 95,952 % 20,000 + 1 = 15,953. The cue has 96,000 frames, so exactly the 48 checked below
        // are left.
        int first = startTime * 48 % 20_000 + 1;
        for (int i = 0; i < 48; i++) Assert.Equal(first + i, heard[i] * 32768);
    }

    [Fact]
    public void Loops_have_no_gap_and_the_time_grows_past_the_length_of_the_cue()
    {
        Player.Cue = SoundStage.Counting(9000, loopStart: 1000, loopEnd: 5000);
        AudioPlayback playback = Player.Start();
        stage.Run(1);

        float[] heard = stage.Heard();
        for (int i = 0; i < 40_000; i++)
        {
            // The first pass runs to frame 5000, then the 4000 frames from 1000 on repeat: at i =
            // 5000 frame 1000 is heard, and at i = 9000 again.
            int expected = i < 5000 ? i : 1000 + (i - 1000) % 4000;
            Assert.Equal(expected + 1, heard[i] * 32768);
        }

        // The cue is only 187.5 ms long, so the time counts what has been played and not the place
        // within the cue.
        Assert.InRange(playback.Time, 950, 1001);
    }

    [Theory]
    [InlineData(false)] // goes on by itself
    [InlineData(true)] // is told the time again, as a live does
    public void Paused_at_five_seconds_the_time_stands_there_and_moves_on_without_a_jump(bool tellsTime)
    {
        Player.Cue = SoundStage.Counting(960_000);
        Player.StartTime = 4000;
        AudioPlayback music = Player.Start();
        while (music.Time < 5000) stage.Step(0.001);
        // ResumeAt takes whole milliseconds, so the time is cut down and may lie up to 1 ms back.
        // The range checked after resuming allows for that.
        double paused = Math.Floor(music.Time);
        Player.Pause();
        double before = music.Time;
        stage.Run(1);
        Assert.Equal(before, music.Time);
        Assert.Equal(PlaybackStatus.Playing, music.Status);

        if (tellsTime) Player.ResumeAt((long)paused);
        else Player.Resume();
        Assert.InRange(music.Time, before - 1, before + 0.1);
        double last = music.Time;
        for (int i = 0; i < 200; i++)
        {
            stage.Step(0.001);
            Assert.InRange(music.Time - last, 0, 7);
            last = music.Time;
        }

        // Compares the reported time with the frame really heard, at 48 frames to a millisecond;
        // 0.1 ms is about five frames.
        Assert.InRange(music.HeardTime - stage.HeardFrame() / 48.0, -0.1, 0.1);
    }

    /// <summary>After a while that nobody heard.</summary>
    [Theory]
    [InlineData(0, false, 500.0)]
    [InlineData(1, false, 1500.0)]
    [InlineData(2, false, null)]
    [InlineData(2, true, 500.0)]
    public void What_was_paused_is_where_it_would_be_by_now(double seconds, bool loops, double? expected)
    {
        (Player.Cue, Player.Loops) = (SoundStage.Counting(96_000), loops);
        AudioPlayback sound = Player.Start();
        while (sound.Time < 500) stage.Step(0.001);
        Player.Pause();
        stage.Run(0.1);
        // The cue lasts 2000 ms and was paused at 500. One second later it would be at 1500. Two
        // seconds later it would be past its end, so it is removed, or back at 500 if it loops.
        Player.ResumeAfter(seconds);
        Assert.Equal(expected is null ? PlaybackStatus.Removed : PlaybackStatus.Playing, sound.Status);
        if (expected is { } time) Assert.InRange(sound.Time, time - 1, time + 10);
    }

    /// <summary>They begin with the piece, stay in step with it, and each is heard when it is its turn. A stop ends all.</summary>
    [Fact]
    public void A_band_plays_in_step_and_its_instruments_join_one_after_the_other()
    {
        Player.Cue = SoundStage.Constant(0.1f);
        Player.Layers = [SoundStage.Constant(0.2f), SoundStage.Constant(0.4f)];
        Player.Start();
        // A fraction lets the next layer in partly: at 1.5 the level is 0.1 + 0.2 + half of 0.4 =
        // 0.5.
        foreach ((float joined, float level) in ((float, float)[])[(0, 0.1f), (1, 0.3f), (1.5f, 0.5f), (2, 0.7f)])
        {
            Player.HeardLayers = joined;
            Player.Apply();
            stage.Run(0.2);
            Assert.Equal(level, stage.Heard()[^480], 2);
        }

        Player.Stop();
        stage.Run(0.2);
        Assert.Equal(0, stage.PlayedSince(0)[^480]);
    }

    [Fact]
    public void Music_held_before_its_first_sample_begins_with_it()
    {
        Player.Cue = SoundStage.Counting(96_000);
        AudioPlayback music = Player.Start();
        // Paused before the stage has moved, so not a single sample may have gone out; after the
        // resume the count must begin with 1.
        Player.Pause();
        stage.Run(1);
        Assert.Equal(PlaybackStatus.Playing, music.Status);
        Assert.Equal(0, music.Time);
        Assert.All(stage.PlayedSince(0), sample => Assert.Equal(0, sample));

        Player.ResumeAt(0);
        stage.Run(0.1);
        Assert.Equal([1, 2, 3], stage.Heard()[..3].Select(sample => sample * 32768));
    }

    [Fact]
    public void Only_what_was_paused_is_resumed()
    {
        AudioPlayer other = stage.Audio.CreatePlayer("other");
        other.Cue = Player.Cue = SoundStage.Constant(0.1f, 480_000);
        AudioPlayback paused = Player.Start();
        AudioPlayback apart = other.Start();
        stage.Run(0.2);
        Player.Pause();
        other.Pause();
        // Started while the player is paused, yet it runs at once: 0.2 + 0.5 seconds give 700 ms.
        // The first sound also reaches 700, as its pause does not count. The other player was
        // never resumed and stays at 200.
        AudioPlayback later = Player.Start();
        stage.Run(0.2);

        Player.Resume();
        stage.Run(0.5);
        Assert.InRange(paused.Time, 690, 710);
        Assert.InRange(later.Time, 690, 710);
        Assert.InRange(apart.Time, 190, 210);
    }

    [Fact]
    public void Statuses_tell_the_life_of_a_sound()
    {
        Assert.Equal(PlayerStatus.Stop, Player.Status);
        // A start without a cue returns a playback with the id 0 and puts the player into the
        // error status.
        Assert.Equal(0u, Player.Start().Id);
        Assert.Equal(PlayerStatus.Error, Player.Status);

        Player.Cue = SoundStage.Constant(0.1f, 4800);
        AudioPlayback playback = Player.Start();
        Assert.NotEqual(0u, playback.Id);
        Assert.Equal((PlaybackStatus.Preparing, PlayerStatus.Preparing), (playback.Status, Player.Status));
        // The cue lasts 4800 frames, or 100 ms, so this looks at its middle and the next run goes
        // past its end.
        stage.Run(0.05);
        Assert.Equal((PlaybackStatus.Playing, PlayerStatus.Playing), (playback.Status, Player.Status));
        stage.Run(0.2);
        Assert.Equal((PlaybackStatus.Removed, PlayerStatus.PlayEnd), (playback.Status, Player.Status));
        Assert.Equal(0, playback.Time);
    }

    [Fact]
    public void A_quick_sound_is_heard_within_two_bites_of_the_device_however_many_sound_already()
    {
        Player.Route = AudioRoute.Quick;
        Player.Cue = SoundStage.Constant(0.02f, 480_000);
        for (int i = 1; i <= 20; i++)
        {
            // An uneven time, so that the starts fall at different places within the bites of the
            // device.
            stage.Run(0.0171);
            double start = stage.Now;
            Player.Start();
            stage.Run(0.03);
            // Each sound adds 0.02, so this level is passed only once the newest one is heard: for
            // the third it is 0.05, between 0.04 and 0.06. If it never is, FindIndex gives -1,
            // which the range refuses.
            Assert.InRange(Array.FindIndex(stage.PlayedSince(start), sample => sample > 0.02f * (i - 0.5f)), 0, 2 * 128);
        }
    }

    [Fact]
    public void A_quick_sound_has_no_gap_when_the_mixing_thread_is_late()
    {
        // The stall of 10 ms falls while the sound plays, from 0.1 to about 0.5 seconds. The cue
        // has fewer than 20,000 frames, so its count does not start again.
        using var busy = new SoundStage(through: device => new UnsteadyOutput(device, stallStart: 0.3, stallEnd: 0.31));
        busy.Player.Route = AudioRoute.Quick;
        busy.Player.Cue = SoundStage.Counting(19_200);
        busy.Run(0.1);
        busy.Player.Start();
        busy.Run(0.5);

        float[] heard = busy.Heard();
        for (int i = 0; i < 19_200; i++) Assert.Equal(i + 1, heard[i] * 32768);
    }

    [Fact]
    public void Two_hundred_taps_at_once_neither_overdrive_the_sound_nor_silence_the_music()
    {
        Player.Cue = SoundStage.Constant(0.2f, 4_800_000);
        AudioPlayback music = Player.Start();
        AudioPlayer taps = stage.Audio.CreatePlayer("taps");
        taps.Cue = SoundStage.Constant(0.3f, 24_000);
        for (int i = 0; i < 200; i++) taps.Start();
        stage.Run(0.2);

        // Added up plainly, the voices would reach 200 * 0.3 + 0.2 = 60.2. The output must come
        // close to 1 but not pass it.
        Assert.InRange(stage.PlayedSince(0).Max(), 0.9f, 1);
        stage.Run(1);
        Assert.Equal(PlaybackStatus.Playing, music.Status);
        Assert.Equal(0.2f, stage.PlayedSince(0)[^1], 4);
    }

    [Fact]
    public void A_frame_that_reads_the_clock_and_starts_two_taps_allocates_nothing()
    {
        Player.Cue = SoundStage.Constant(0.2f, 4_800_000);
        Player.Analyzer = new AudioAnalyzer();
        AudioPlayback music = Player.Start();
        AudioPlayer taps = stage.Audio.CreatePlayer("taps");
        taps.Cue = SoundStage.Constant(0.01f, 4800);
        taps.Route = AudioRoute.Quick;
        // The first 60 frames run unmeasured, so that what is allocated once at the beginning does
        // not count.
        double sum = PlayFrames(60);

        long before = GC.GetAllocatedBytesForCurrentThread();
        sum += PlayFrames(600);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(sum > 0);

        double PlayFrames(int count)
        {
            double read = 0;
            for (int i = 0; i < count; i++)
            {
                stage.Step();
                taps.Start();
                taps.Start();
                read += music.HeardTime + Player.Analyzer!.Rms;
            }

            return read;
        }
    }
}
