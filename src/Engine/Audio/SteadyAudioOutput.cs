namespace Velmo.Engine;

/// <summary>
/// Keeps time and sound going whatever happens to the device: without one, a virtual device takes over in silence, and a real one is tried
/// now and then, more and more rarely.
/// </summary>
/// <param name="open">Opens the device that sound should come from now, with bites of so many frames, or gives none.</param>
internal sealed class SteadyAudioOutput(Func<int, IAudioOutput?> open) : IAudioOutput
{
    /// <summary>Frames. Two of the smallest last 5 ms; the largest last 43 ms, which a hand feels, but never crackle.</summary>
    private const int SmallestBite = 128, LargestBite = 1024;

    private const double FirstWait = 2;
    private const double LongestWait = 30;

    private IAudioOutput? device;
    private IAudioOutput standIn = new VirtualAudioOutput();
    private DevicePace pace = new();
    private int bite = SmallestBite;
    private long written;
    private double nextTry = double.NegativeInfinity;
    private double wait = FirstWait;
    private bool isSilent;
    private float speed = 1;

    public int BiteFrames => Current.BiteFrames;

    public bool IsLost => false;

    private IAudioOutput Current => device ?? standIn;

    public void Update(double now)
    {
        if (device is not null && bite < LargestBite && FallsBehind(device, now))
        {
            device.Dispose();
            bite *= 2;
            Open();
        }

        if (device is { IsLost: true })
        {
            device.Dispose();
            device = null;
            standIn = new VirtualAudioOutput();
            nextTry = now;
            wait = FirstWait;
        }

        if (device is null && now >= nextTry)
        {
            Open();
            nextTry = now + wait;
            wait = Math.Min(2 * wait, LongestWait);
            if (device is null && !isSilent) Log.Warning("There is no sound device. The game goes on in silence until there is one");
            isSilent = device is null;
        }

        Current.Update(now);
    }

    public void SetSpeed(float speed)
    {
        this.speed = speed;
        device?.SetSpeed(speed);
    }

    public int GetQueuedFrames(int queue) => Current.GetQueuedFrames(queue);

    public void Write(int queue, ReadOnlySpan<float> samples)
    {
        Current.Write(queue, samples);
        if (queue == IAudioOutput.SteadyQueue) written += samples.Length / AudioFormat.Channels;
    }

    public void Dispose() => device?.Dispose();

    private void Open()
    {
        (device, pace) = (open(bite), new DevicePace());
        if (speed != 1) device?.SetSpeed(speed);
    }

    private bool FallsBehind(IAudioOutput device, double now)
    {
        int queued = device.GetQueuedFrames(IAudioOutput.SteadyQueue);
        return pace.FallsBehind(now, written - queued, wasDry: queued == 0);
    }
}
