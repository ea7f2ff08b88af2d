namespace Velmo.Engine;

/// <summary>Counts the frames that are heard. The mixing thread tells it what the device takes, the game reads it once a frame.</summary>
internal sealed class AudioClock
{
    private readonly DeviceClock device = new();
    private readonly SmoothClock heard;
    private int deviceFrames;
    private long taken;

    public AudioClock() => heard = new SmoothClock(now => device.FrameAt(now) - Volatile.Read(ref deviceFrames));

    /// <summary>Frames that the device has taken so far.</summary>
    public long Taken => Volatile.Read(ref taken);

    /// <summary>Frames that the device holds itself: those that it has taken, but not played.</summary>
    public int DeviceFrames => Volatile.Read(ref deviceFrames);

    /// <summary>The frame that is being heard.</summary>
    public double Heard => heard.Frame;

    public double HeardAt(double now) => heard.FrameAt(now);

    /// <summary>Called by the mixing thread.</summary>
    /// <param name="hadGap">The device had nothing to take for a while.</param>
    public void Observe(double now, long frames, int biteFrames, bool hadGap)
    {
        if (hadGap) device.Forget();
        Volatile.Write(ref deviceFrames, 2 * biteFrames);
        Volatile.Write(ref taken, frames);
        device.Observe(now, frames);
    }

    public void Update(double now) => heard.Update(now);
}
