namespace Velmo.Engine;

/// <summary>
/// A device without a loudspeaker, which keeps time like a real one. Tests and recordings read what it plays; without a sound card it lets
/// the song clock run on.
/// </summary>
/// <param name="played">Gets every bite in the moment it is taken. Sample n is heard n / 48,000 s after the first update.</param>
/// <param name="speed">A real device never runs exactly as fast as the clock of the computer.</param>
public sealed class VirtualAudioOutput(Action<ReadOnlySpan<float>>? played = null, int biteFrames = 256, double speed = 1) : IAudioOutput
{
    private readonly Queued[] queues = [new(), new()];
    private readonly float[] sum = new float[biteFrames * AudioFormat.Channels];
    private double start = double.NaN;
    private long taken;

    public int BiteFrames => biteFrames;

    public bool IsLost => false;

    public void Update(double now)
    {
        if (double.IsNaN(start)) start = now;
        double heard = (now - start) * AudioFormat.SampleRate * speed;
        for (; taken <= heard + biteFrames; taken += biteFrames) Take();
    }

    public int GetQueuedFrames(AudioRoute route) => queues[(int)route].Length / AudioFormat.Channels;

    public void Write(AudioRoute route, ReadOnlySpan<float> samples) => queues[(int)route].Add(samples);

    public void Dispose() { }

    private void Take()
    {
        sum.AsSpan().Clear();
        foreach (Queued queue in queues) queue.TakeInto(sum);
        SampleMath.Limit(sum);
        played?.Invoke(sum);
    }

    private sealed class Queued
    {
        private float[] samples = new float[8192];

        public int Length { get; private set; }

        public void Add(ReadOnlySpan<float> more)
        {
            if (Length + more.Length > samples.Length) Array.Resize(ref samples, 2 * (Length + more.Length));
            more.CopyTo(samples.AsSpan(Length));
            Length += more.Length;
        }

        public void TakeInto(Span<float> sum)
        {
            int count = Math.Min(Length, sum.Length);
            SampleMath.Add(samples.AsSpan(0, count), sum);
            samples.AsSpan(count, Length - count).CopyTo(samples);
            Length -= count;
        }
    }
}
