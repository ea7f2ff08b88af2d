namespace Velmo.Engine;

/// <summary>Spaces the frames evenly and tells how long each of them lasted.</summary>
/// <param name="now">Seconds, monotonic.</param>
/// <param name="wait">Waits so many seconds.</param>
public sealed class FramePacer(Func<double> now, Action<double> wait)
{
    private double last = double.NaN;
    private double due;

    /// <summary>Waits until a frame is due at this rate, and gives the seconds since the one before. The first one is a normal frame.</summary>
    public double NextFrame(double rate)
    {
        double interval = 1 / rate;
        if (now() < due) wait(due - now());

        double time = now();
        double passed = double.IsNaN(last) ? interval : time - last;
        last = time;
        // A late frame moves the plan; a slightly late one does not, so that the rate is met on average.
        due = Math.Max(due + interval, time + interval / 2);
        return passed;
    }

    /// <summary>After a pause: the time that has passed meanwhile belongs to no frame.</summary>
    public void Restart()
    {
        last = double.NaN;
        due = 0;
    }
}
