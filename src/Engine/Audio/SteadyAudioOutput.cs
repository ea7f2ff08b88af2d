namespace Velmo.Engine;

/// <summary>
/// Keeps time and sound going whatever happens to the device: without one, a virtual device takes over in silence, and a real one is tried
/// now and then, more and more rarely.
/// </summary>
/// <param name="open">Opens the device that sound should come from now, or gives none.</param>
internal sealed class SteadyAudioOutput(Func<IAudioOutput?> open) : IAudioOutput
{
    private const double FirstWait = 2;
    private const double LongestWait = 30;

    private IAudioOutput? device;
    private IAudioOutput standIn = new VirtualAudioOutput();
    private double nextTry = double.NegativeInfinity;
    private double wait = FirstWait;
    private bool isSilent;

    public int BiteFrames => Current.BiteFrames;

    public bool IsLost => false;

    private IAudioOutput Current => device ?? standIn;

    public void Update(double now)
    {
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
            device = open();
            nextTry = now + wait;
            wait = Math.Min(2 * wait, LongestWait);
            if (device is null && !isSilent) Log.Warning("There is no sound device. The game goes on in silence until there is one");
            isSilent = device is null;
        }

        Current.Update(now);
    }

    public int GetQueuedFrames(int queue) => Current.GetQueuedFrames(queue);

    public void Write(int queue, ReadOnlySpan<float> samples) => Current.Write(queue, samples);

    public void Dispose() => device?.Dispose();
}
