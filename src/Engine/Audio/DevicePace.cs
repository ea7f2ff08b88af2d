namespace Velmo.Engine;

/// <summary>
/// Tells whether a device takes sound as fast as time goes by. One that is fed in too small bites falls behind again and again, and each time
/// it crackles.
/// </summary>
internal sealed class DevicePace
{
    /// <summary>Seconds from one look to the next.</summary>
    private const double Look = 0.5;

    /// <summary>Seconds. More than a device takes at once, so that one with large bites of its own is never blamed.</summary>
    private const double Limit = 0.06;

    /// <summary>Seconds. A look counts for no more than an accident, and each good one makes up for a little.</summary>
    private const double Accident = 0.02, Forgiven = 0.001;

    private double start = double.NaN;
    private long takenAtStart;
    private double behind;

    /// <param name="taken">Frames that the device has taken so far.</param>
    /// <param name="wasDry">It had nothing to take, which is not its fault.</param>
    public bool FallsBehind(double now, long taken, bool wasDry)
    {
        if (double.IsNaN(start) || wasDry) Begin(now, taken);
        if (now - start < Look) return false;
        double missing = now - start - (double)(taken - takenAtStart) / AudioFormat.SampleRate;
        // One that takes nothing at all has not begun yet, or is gone.
        if (taken > takenAtStart) behind = Math.Max(0, behind + Math.Min(missing, Accident) - Forgiven);
        Begin(now, taken);
        return behind > Limit;
    }

    private void Begin(double now, long taken) => (start, takenAtStart) = (now, taken);
}
