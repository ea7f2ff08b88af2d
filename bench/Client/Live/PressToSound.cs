using BenchmarkDotNet.Attributes;

namespace Velmo.Client.Bench.Live;

/// <summary>
/// How long a press in a live takes to be heard: from the stamp of the device to the first sample of its sound. It may be a frame, which shows
/// the press, and a buffer of the device. The line at the end tells it for presses all over a frame.
/// </summary>
[InProcess]
[WarmupCount(0)]
[IterationCount(1)]
[InvocationCount(1, 1)]
public class PressToSound
{
    private const int Presses = 10;

    /// <summary>Frames after which the sound of a press has died away.</summary>
    private const int Apart = 20;

    private readonly List<double> ways = [];
    private VirtualAudioOutput output = null!;
    private Stage stage = null!;
    private long samples;
    private long firstLoud;

    [Params(60, 144)]
    public int FrameRate { get; set; }

    [GlobalSetup]
    public void Begin()
    {
        output = new VirtualAudioOutput(Hear);
        stage = new Stage(song: 1, MusicDifficulty.easy, speed: 5, output);
        SoundManager.Instance.SetupVolume(master: 1, bgm: 0, se: 1, voice: 0);
        SoundManager.Instance.BGMPlayer.UpdateAll();
    }

    [Benchmark]
    public void Press()
    {
        double frame = 1.0 / FrameRate;
        for (int i = 0; i < Presses; i++)
        {
            for (int wait = 0; wait < Apart; wait++) stage.Step();
            firstLoud = 0;
            double stamp = stage.Now + (frame * (i + 0.5) / Presses);
            stage.Game.Devices.Press(new Vector2(Screen.Width / 2f, Screen.Height * 0.2f), stamp);
            for (int wait = 0; wait < Apart && firstLoud == 0; wait++) stage.Step(frame);
            stage.Game.Devices.Release();
            if (firstLoud > 0) ways.Add(((double)firstLoud / AudioFormat.SampleRate) - stamp);
        }
    }

    [GlobalCleanup]
    public void End()
    {
        stage.Dispose();
        double buffer = 2.0 * output.BiteFrames / AudioFormat.SampleRate; // While one bite is played, the next is waiting.
        Console.WriteLine(FormattableString.Invariant(
            $"// {FrameRate} frames a second: {ways.Count} presses heard after {ways.Min() * 1000:0.0} to {ways.Max() * 1000:0.0} ms, {ways.Average() * 1000:0.0} on average; a frame and a buffer are {1000.0 / FrameRate + buffer * 1000:0.0} ms"));
    }

    private void Hear(ReadOnlySpan<float> bite)
    {
        int loud = bite.IndexOfAnyExceptInRange(-0.0005f, 0.0005f);
        if (loud >= 0 && firstLoud == 0) firstLoud = samples + (loud / AudioFormat.Channels);
        samples += bite.Length / AudioFormat.Channels;
    }
}
