/*
 * Checks the time in milliseconds that a playback claims to be heard, while a virtual device plays
 * under a clock moved by the test. Each test gives the stage's player a counting cue, starts it
 * and steps the stage. Two tests then read the number of the heard frame back from what the device
 * played and compare it with HeardTime; the test of speed compares only spans of time. Where
 * frames are stepped one by one, the time must also never run backwards.
 */
using Velmo.Shared;

namespace Velmo.Engine.Tests.Audio;

public class SongClockTests
{
    [Theory]
    [InlineData(30, 1)]
    [InlineData(60, 1.0002)] // a device that runs a little too fast
    [InlineData(144, 0.9998)]
    public void Three_minutes_of_uneven_frames_and_pauses_stay_within_a_millisecond_of_the_sample_heard(int framesPerSecond, double deviceSpeed)
    {
        using var stage = new SoundStage(deviceSpeed);
        var random = new SeededRandom(5);
        const int loop = 20 * AudioFormat.SampleRate;
        // The loop ends at the last frame, so that a cue of 20 seconds fills the 180 that follow.
        stage.Player.Cue = SoundStage.Counting(loop, loopEnd: loop);
        AudioPlayback music = stage.Player.Start();
        // The comparisons need sound: in silence HeardFrame is negative.
        stage.Run(0.1);

        double before = music.HeardTime;
        double worst = 0;
        double rest = 20;
        while (stage.Now < 180)
        {
            if (stage.Now > rest)
            {
                Rest();
                rest = stage.Now + 20;
            }

            double hitch = random.NextFloat() < 0.02f ? random.NextFloat() * 0.05 : 0;
            stage.Step(1.0 / framesPerSecond + hitch);

            double now = music.HeardTime;
            Assert.True(now >= before, $"{before} ms was followed by {now} ms");
            before = now;
            // A moment 4 ms ago must lie about 4 ms back in the music too, with half a millisecond
            // to spare on either side.
            Assert.InRange(music.HeardTimeAt(stage.Now - 0.004) - now, -4.5, -3.5);
            double heard = stage.HeardFrame() / 48.0;
            double error = Math.Abs(now % 20_000 - heard);
            // HeardTime runs on while the frame numbers start over with each loop. At the seam 19
            // 999.8 against 0.1 looks like an error of 19 999.7 ms, but the shorter way round is
            // 0.3.
            worst = Math.Max(worst, Math.Min(error, 20_000 - error));
        }

        Assert.InRange(worst, 0, 1);

        // Pauses for 40 steps and plays for 20 more. It moves the shared "before" along, so the
        // outer loop goes on comparing with the latest time.
        void Rest()
        {
            stage.Player.Pause();
            for (int i = 0; i < 60; i++)
            {
                if (i == 40) stage.Player.Resume();
                stage.Step();
                Assert.True(music.HeardTime >= before, $"{before} ms was followed by {music.HeardTime} ms");
                before = music.HeardTime;
            }
        }
    }

    [Fact]
    public void A_song_can_go_at_half_speed_and_back_without_a_leap()
    {
        using var stage = new SoundStage();
        stage.Player.Cue = SoundStage.Counting(20 * AudioFormat.SampleRate);
        AudioPlayback music = stage.Player.Start();
        stage.Run(1);
        foreach (float speed in (float[])[0.5f, 1])
        {
            double before = music.HeardTime;
            stage.Audio.Speed = speed;
            stage.Run(2);
            // Two seconds at half speed are 1000 ms of music, give or take 2.
            Assert.InRange(music.HeardTime - before, 2000 * speed - 2, 2000 * speed + 2);
            Assert.InRange(music.HeardTime - music.HeardTimeAt(stage.Now - 0.01), 10 * speed - 0.1, 10 * speed + 0.1);
        }
    }

    [Fact]
    public void When_the_audio_thread_stalls_the_clock_waits_for_the_music()
    {
        using var stage = new SoundStage(through: device => new UnsteadyOutput(device, stallStart: 5, stallEnd: 5.3));
        stage.Player.Cue = SoundStage.Counting(20 * AudioFormat.SampleRate);
        AudioPlayback music = stage.Player.Start();
        stage.Run(1);

        for (double before = music.HeardTime; stage.Now < 15; before = music.HeardTime)
        {
            stage.Step(1 / 60.0);
            Assert.True(music.HeardTime >= before, $"{before} ms was followed by {music.HeardTime} ms");
            // From 5 to 6.5 seconds only the order of the times is checked, which leaves the clock
            // room to find the music again after the stall.
            if (stage.Now is < 5 or > 6.5) Assert.InRange(music.HeardTime - stage.HeardFrame() / 48.0, -1, 1);
        }

        // The stall cannot be made up: after 15 seconds the music is 200 to 500 ms behind the
        // stage.
        Assert.InRange(music.HeardTime, 14_500, 14_800);
    }
}
