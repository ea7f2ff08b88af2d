namespace Velmo.Engine;

/// <summary>Keeps the queues of an output filled.</summary>
internal sealed class AudioFeeder : IDisposable
{
    private const double StepsPerSecond = 1000;

    private readonly AudioPath[] paths;
    private readonly IAudioOutput output;
    private readonly PacedTime time;
    private readonly double start;
    private float speed = 1;
    private long steps;

    public AudioFeeder(AudioPath[] paths, IAudioOutput output, PacedTime time)
    {
        this.paths = paths;
        this.output = output;
        this.time = time;
        start = time.Now;
        Step(start);
    }

    public void Step() => Step(time.Now);

    public void Step(double now)
    {
        if (time.Speed != speed) output.SetSpeed(speed = time.Speed);
        output.Update(now);
        foreach (AudioPath path in paths) path.Feed(output, now);
    }

    /// <summary>Does what the audio thread would have done up to now: a step every millisecond.</summary>
    public void RunTo(double now)
    {
        for (double next; (next = start + (steps + 1) / StepsPerSecond) <= now; steps++) Step(next);
    }

    public void Dispose() => output.Dispose();
}
