namespace Velmo.Engine;

public enum LatencyStatus
{
    Stop, Processing, Done, Error,
}

/// <summary>
/// Tells how long a sound takes from the mixer to the ear, as far as the program can know: what is kept in store and what the device holds.
/// A wireless headphone adds its own part, for which players have a setting.
/// </summary>
public sealed class LatencyEstimator
{
    /// <summary>The device has to be seen taking sound for a moment, or the figure would be a guess.</summary>
    private const int FramesToSee = AudioFormat.SampleRate / 10;
    private const double Patience = 2;

    private readonly AudioSystem system;
    private readonly AudioPath path;
    private long startFrame;
    private double startTime;
    private LatencyStatus status;

    internal LatencyEstimator(AudioSystem system, AudioPath path)
    {
        this.system = system;
        this.path = path;
    }

    public LatencyStatus Status
    {
        get
        {
            if (status != LatencyStatus.Processing) return status;
            if (path.Clock.Taken - startFrame >= FramesToSee)
            {
                path.MeasureLatency();
                status = LatencyStatus.Done;
            }
            else if (system.Now - startTime > Patience)
            {
                status = LatencyStatus.Error;
            }

            return status;
        }
    }

    /// <summary>In milliseconds; 0 until the estimate is done.</summary>
    public uint Latency => Status == LatencyStatus.Done ? (uint)path.Latency : 0;

    public void Start()
    {
        startFrame = path.Clock.Taken;
        startTime = system.Now;
        status = LatencyStatus.Processing;
    }

    public void Stop() => status = LatencyStatus.Stop;
}
