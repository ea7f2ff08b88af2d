namespace Velmo.Engine;

/// <summary>Follows another clock so gently that its corrections do not show, and never runs backwards from one frame to the next.</summary>
internal sealed class SmoothClock(Func<double, double> source)
{
    /// <summary>A larger error is a real gap: chasing it slowly would keep picture and sound apart for long.</summary>
    private const double Jump = 20 * AudioFormat.FramesPerMillisecond;

    /// <summary>An error halves every 80 ms.</summary>
    private const double HalfLife = 0.08;

    private double shift = double.NegativeInfinity;
    private double lastUpdate;

    /// <summary>The frame at the last update.</summary>
    public double Frame { get; private set; }

    public void Update(double now)
    {
        double error = source(now) - FrameAt(now);
        if (double.IsNaN(error) || Math.Abs(error) > Jump) shift = source(now) - now * AudioFormat.SampleRate;
        else shift += error * (1 - Math.Pow(2, (lastUpdate - now) / HalfLife));
        lastUpdate = now;
        Frame = Math.Max(Frame, FrameAt(now));
    }

    /// <summary>The frame at another moment, for example that of a press.</summary>
    public double FrameAt(double now) => now * AudioFormat.SampleRate + shift;
}
