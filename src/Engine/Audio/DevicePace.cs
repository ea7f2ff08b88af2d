namespace Velmo.Engine;

/// <summary>
/// Tells whether a device takes sound as fast as time goes by. One that is fed in too small bites falls behind again and again, and each time
/// it crackles.
/// </summary>
internal sealed class DevicePace
{
    /// <summary>Seconds of one look, and how many more bad looks than good ones are no accident.</summary>
    private const double Look = 0.5;
    private const int Patience = 3;

    private double start = double.NaN;
    private long takenAtStart;
    private int badLooks;

    /// <param name="taken">Frames that the device has taken so far.</param>
    /// <param name="wasDry">It had nothing to take, which is not its fault.</param>
    public bool FallsBehind(double now, long taken, int biteFrames, bool wasDry)
    {
        if (double.IsNaN(start) || wasDry) Begin(now, taken);
        if (now - start < Look) return false;
        double missing = (now - start) * AudioFormat.SampleRate - (taken - takenAtStart);
        if (taken > takenAtStart) badLooks = missing > 2 * biteFrames ? badLooks + 1 : Math.Max(0, badLooks - 1);
        Begin(now, taken);
        return badLooks >= Patience;
    }

    private void Begin(double now, long taken) => (start, takenAtStart) = (now, taken);
}
