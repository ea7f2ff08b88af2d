/*
 * Tests what lies between the mixer and a device: replacing a lost device, choosing the size of
 * its bites, recording to a file and playing on real hardware. Apart from the last, the tests use
 * AudioSystem.Stepped with a clock that is a plain variable, so they run as fast as the machine
 * allows and come out the same each time. FakeDevice stands in for hardware and can be lost, late,
 * slow or greedy.
 */
namespace Velmo.Engine.Tests.Audio;

public class AudioOutputTests
{
    [Fact]
    public void A_lost_device_breaks_nothing_and_the_next_one_takes_over()
    {
        double now = 0;
        FakeDevice? device = null;
        bool isPluggedIn = true;
        // The factory returns null while nothing is plugged in, and the output has to bear that
        // and ask again later.
        using var output = new SteadyAudioOutput(bite => isPluggedIn ? device = new FakeDevice(bite) : null);
        using AudioSystem audio = AudioSystem.Stepped(output, () => now);
        AudioPlayer player = audio.CreatePlayer("music");
        // 960,000 frames are 20 seconds, which outlasts the 10 seconds of the test.
        player.Cue = SoundStage.Constant(0.5f, 960_000);
        AudioPlayback music = player.Start();
        double last = 0;

        Run(3);
        Assert.Equal(0.5f, device!.Last);

        isPluggedIn = false;
        device.IsLost = true;
        Run(3);
        Assert.True(device.IsDisposed);

        isPluggedIn = true;
        Run(4);
        Assert.False(device.IsDisposed);
        Assert.Equal(0.5f, device.Last);
        // 3 + 3 + 4 seconds have passed on the clock, so the music went on during the 3 seconds
        // without a device.
        Assert.InRange(music.Time, 9950, 10_200);

        void Run(double seconds)
        {
            for (int frame = 0; frame < seconds * 60; frame++)
            {
                now += 1 / 60.0;
                audio.Update();
                // Checked on each frame of about 17 ms: the time never runs backwards and never
                // leaps by more than 100 ms, even while devices change.
                Assert.InRange(music.Time - last, 0, 100);
                last = music.Time;
            }
        }
    }

    /// <summary>It would crackle all the time. One that begins late, or takes larger bites by itself, is left alone.</summary>
    [Theory]
    [InlineData(512, 0, 0, 512)]
    [InlineData(int.MaxValue, 0, 0, 1024)]
    [InlineData(0, 2, 0, 128)]
    [InlineData(0, 0, 2500, 128)]
    public void A_device_that_falls_behind_gets_larger_bites(int firstGoodBite, double silence, int ownBite, int expected)
    {
        double now = 0;
        var bites = new List<int>();
        using var output = new SteadyAudioOutput(bite =>
        {
            bites.Add(bite);
            // Below the first good size the device takes sound at 0.97 of real time and so falls
            // behind steadily. With int.MaxValue no size is good, and the requests must stop at
            // 1024.
            return new FakeDevice(Math.Max(bite, ownBite), speed: bite < firstGoodBite ? 0.97 : 1) { Start = silence };
        });
        using AudioSystem audio = AudioSystem.Stepped(output, () => now);
        // The loop variable is also the clock that the audio system reads, so this simulates 20
        // seconds.
        for (; now < 20; now += 1 / 60.0) audio.Update();
        Assert.Equal(expected, bites[^1]);
    }

    [Fact]
    public void A_recording_has_the_same_bytes_every_time()
    {
        byte[] first = Record();
        Assert.Equal(first, Record());
        // 120 frames of 1/60 second make 2 seconds of 48,000 frames, each 4 bytes for two 16-bit
        // channels. The upper bound leaves 5 percent for the header and for sound written ahead.
        Assert.InRange(first.Length, 2 * 48_000 * 4, 2.1 * 48_000 * 4);
        // Skips the 44 bytes of the wave header, which would pass this check even if the recording
        // were silent.
        Assert.Contains(first.Skip(44), value => value != 0);
    }

    [Fact]
    public void Sound_reaches_a_real_device_from_a_thread_of_its_own()
    {
        long start = Environment.TickCount64;
        using AudioSystem audio = AudioSystem.OnDevice(() => Environment.TickCount64 / 1000.0);
        LatencyEstimator estimator = audio.CreateLatencyEstimator();
        estimator.Start();
        AudioPlayer player = audio.CreatePlayer("tap");
        player.Route = AudioRoute.Quick;
        player.Cue = SoundStage.Constant(0.01f, 9600);
        player.Start();

        Assert.True(SpinWait.SpinUntil(IsOver, GameTest.Patience));
        // The cue lasts 9600 frames, or 200 ms, so a much earlier end would mean that it was not
        // played in real time.
        Assert.True(Environment.TickCount64 - start > 150);
        Assert.InRange(estimator.Latency, 45u, 200u);

        bool IsOver()
        {
            // SpinUntil calls this again and again, and that is what drives the audio system here.
            audio.Update();
            if (estimator.Status == LatencyStatus.Error) estimator.Start(); // Others had the machine for seconds.
            return player.Status == PlayerStatus.PlayEnd && estimator.Status == LatencyStatus.Done;
        }
    }

    private static byte[] Record()
    {
        string path = Path.GetTempFileName();
        try
        {
            double now = 0;
            // The audio system is disposed before the file, and both before the bytes are read
            // below.
            using (var file = new WaveFile(path))
            using (AudioSystem audio = AudioSystem.Stepped(new VirtualAudioOutput(file.Write), () => now))
            {
                AudioPlayer player = audio.CreatePlayer("music");
                float[] tone = [.. Enumerable.Range(0, 96_000).Select(i => 0.3f * MathF.Sin(i * 0.05f))];
                player.Cue = SoundStage.Make(new CueSource("tone", tone, 2));
                player.HasFader = player.Loops = true;
                player.FadeInTime = player.FadeOutTime = 300;
                player.Start();
                for (int frame = 0; frame < 120; frame++)
                {
                    now += 1 / 60.0;
                    // The second start, halfway through, brings a crossfade of two looping sounds
                    // into the recording, so the comparison covers fading and looping too.
                    if (frame == 60) player.Start();
                    audio.Update();
                }
            }

            return File.ReadAllBytes(path);
        }
        finally
        {
            File.Delete(path);
        }
    }

    /// <summary>
    /// Passes the work to a VirtualAudioOutput and notes the last sample it took. Dispose only sets
    /// a flag, so a test can see whether the output let go of the device.
    /// </summary>
    private sealed class FakeDevice : IAudioOutput
    {
        private readonly VirtualAudioOutput device;

        public FakeDevice(int bite, double speed = 1) => device = new VirtualAudioOutput(samples => Last = samples[^1], bite, speed);

        /// <summary>Takes nothing before.</summary>
        public double Start { get; init; }

        public float Last { get; private set; }

        public bool IsDisposed { get; private set; }

        public bool IsLost { get; set; }

        public int BiteFrames => device.BiteFrames;

        public void Update(double now)
        {
            // Until Start the inner device gets no time, so it takes nothing from its queues.
            if (now >= Start) device.Update(now);
        }

        public int GetQueuedFrames(int queue) => device.GetQueuedFrames(queue);

        public void Write(int queue, ReadOnlySpan<float> samples) => device.Write(queue, samples);

        public void Dispose() => IsDisposed = true;
    }
}
