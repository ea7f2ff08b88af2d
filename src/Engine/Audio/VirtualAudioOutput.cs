namespace Velmo.Engine;

/// <summary>
/// A device without a loudspeaker, which keeps time like a real one. Tests and recordings read what it plays; without a sound card it lets
/// the song clock run on.
/// </summary>
/// <param name="played">Gets every bite in the moment it is taken. Sample n is heard n / 48,000 s after the first update.</param>
/// <param name="speed">A real device never runs exactly as fast as the clock of the computer.</param>
public sealed class VirtualAudioOutput(Action<ReadOnlySpan<float>>? played = null, int biteFrames = 128, double speed = 1) : IAudioOutput
{
    private readonly Queued[] queues = [.. Enumerable.Range(0, IAudioOutput.QueueCount).Select(static _ => new Queued())];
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

    public int GetQueuedFrames(int queue) => queues[queue].Length / AudioFormat.Channels;

    public void Write(int queue, ReadOnlySpan<float> samples) => queues[queue].Add(samples);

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
        private float[] samples = new float[4096];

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
