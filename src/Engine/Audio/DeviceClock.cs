namespace Velmo.Engine;

/// <summary>
/// The source of song time: how many frames the device has taken by a given moment. The device takes them in bites and is asked only
/// now and then, so each look shows a little less than the truth. The best look of the last second or so is the truth.
/// </summary>
internal sealed class DeviceClock
{
    /// <summary>Long enough to see a bite from close by, short enough to follow a device that runs 0.02 % too slowly.</summary>
    private const double Window = 0.5;

    private double best = double.NegativeInfinity;
    private double bestBefore = double.NegativeInfinity;
    private double windowEnd;
    private double shift = double.NegativeInfinity;

    /// <param name="now">Seconds, from the clock that the frames of the game use.</param>
    /// <param name="taken">Frames that the device has taken since the start.</param>
    public void Observe(double now, long taken)
    {
        if (now >= windowEnd)
        {
            bestBefore = best;
            best = double.NegativeInfinity;
            windowEnd = now + Window;
        }

        best = Math.Max(best, taken - now * AudioFormat.SampleRate);
        Volatile.Write(ref shift, Math.Max(best, bestBefore));
    }

    /// <summary>After a gap in the sound or a change of device, older looks no longer count.</summary>
    public void Forget() => best = bestBefore = double.NegativeInfinity;

    public double FrameAt(double now) => now * AudioFormat.SampleRate + Volatile.Read(ref shift);
}
