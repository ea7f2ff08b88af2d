namespace Velmo.Engine.Tests.Audio;

/// <summary>
/// An audio system under a clock that the test moves, with a device that remembers the last seconds it played. Its counting cue tells its
/// own place: each frame holds its number (from 1 on the left side), so a test knows for certain which sample is being heard.
/// </summary>
internal sealed class SoundStage : IDisposable
{
    private const int Digit = 20_000; // stays below the level at which the mixer begins to limit
    private const int Memory = 1 << 20;

    private readonly float[] played = new float[Memory];
    private readonly double speed;
    private long playedSamples;

    public SoundStage(double speed = 1, Func<IAudioOutput, IAudioOutput>? through = null)
    {
        this.speed = speed;
        IAudioOutput device = new VirtualAudioOutput(Remember, speed: speed);
        Audio = AudioSystem.Stepped(through?.Invoke(device) ?? device, () => Now);
        Player = Audio.CreatePlayer("test");
    }

    public double Now { get; private set; }

    public AudioSystem Audio { get; }

    public AudioPlayer Player { get; }

    public static Cue Counting(int frames, int loopStart = 0, int loopEnd = 0)
    {
        var samples = new float[frames * 2];
        for (int i = 0; i < frames; i++)
        {
            samples[2 * i] = (i % Digit + 1) / 32768f;
            samples[2 * i + 1] = (i / Digit + 1) / 32768f;
        }

        return Make(new CueSource("count", samples, 2) { Encoding = CueEncoding.Pcm, LoopStart = loopStart, LoopEnd = loopEnd });
    }

    public static Cue Constant(float level, int frames = 48_000)
    {
        var samples = new float[frames];
        samples.AsSpan().Fill(level);
        return Make(new CueSource("constant", samples, 1) { Encoding = CueEncoding.Pcm });
    }

    public static Cue Make(CueSource source) => CueSheet.Read("test", new CueSheetWriter().Add(source).ToArray()).Cues[0];

    public static Sound Decode(Cue cue)
    {
        Sound sound = cue.GetSound();
        sound.Decoding.Wait();
        return sound;
    }

    public void Step(double seconds = 1 / 60.0)
    {
        Now += seconds;
        Audio.Update();
    }

    /// <summary>Steps through frames of a sixtieth.</summary>
    public void Run(double seconds)
    {
        for (double end = Now + seconds - 1e-9; Now < end;) Step(Math.Min(1 / 60.0, end - Now + 1e-9));
    }

    /// <summary>The frame of the counting cue that is being heard at this moment, or a negative number in silence.</summary>
    public int HeardFrame()
    {
        long frame = (long)(Now * AudioFormat.SampleRate * speed);
        int low = (int)Math.Round(Sample(frame, 0) * 32768) - 1;
        int high = (int)Math.Round(Sample(frame, 1) * 32768);
        return (high - 1) * Digit + low;
    }

    /// <summary>What was played since a moment, left side only.</summary>
    public float[] PlayedSince(double moment)
    {
        long first = (long)Math.Round(moment * AudioFormat.SampleRate);
        var samples = new float[playedSamples / 2 - first];
        for (int i = 0; i < samples.Length; i++) samples[i] = Sample(first + i, 0);
        return samples;
    }

    /// <summary>All that was played from the first sound on, left side only.</summary>
    public float[] Heard() => [.. PlayedSince(0).SkipWhile(static sample => sample == 0)];

    public void Dispose() => Audio.Dispose();

    private float Sample(long frame, int side) => played[(frame * 2 + side) % Memory];

    private void Remember(ReadOnlySpan<float> samples)
    {
        foreach (float sample in samples) played[playedSamples++ % Memory] = sample;
    }
}
