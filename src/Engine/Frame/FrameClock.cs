namespace Velmo.Engine;

/// <summary>The time of the frames, as the game sees it. Read it through <see cref="Time"/>.</summary>
public sealed class FrameClock
{
    /// <summary>After a hitch the game goes on slower rather than leaping.</summary>
    public const double LongestFrame = 1 / 3.0;

    /// <summary>By so much the sum of frame times can miss a round number: 60 sixtieths are not quite 1.</summary>
    internal const double Hair = 1e-6;

    private const double SixtiethOfASecond = 1 / 60.0;

    private float timeScale = 1;
    private double sinceLastStep;

    /// <summary>Where real time comes from: seconds, monotonic, running on while the game is paused.</summary>
    public Func<double> RealTime { get; set; } = static () => Environment.TickCount64 / 1000.0;

    public long Frame { get; private set; }

    public float DeltaTime { get; private set; }

    public float UnscaledDeltaTime { get; private set; }

    /// <summary>Sums of the frame times since the start.</summary>
    public double Now { get; private set; }

    public double UnscaledNow { get; private set; }

    public double SceneStart { get; internal set; }

    /// <summary>0 stands still, 5 is the fastest.</summary>
    public float TimeScale
    {
        get => timeScale;
        set => timeScale = Math.Clamp(value, 0, 5);
    }

    /// <summary>
    /// Whether formulas stated "per frame" run in this frame: at most once in a frame and about 60 times a second, so that a display
    /// of 144 Hz does not speed them up. A frame within 10 % of 1/60 s always carries a step.
    /// </summary>
    public bool HasSixtiethStep { get; private set; }

    /// <summary>How many such steps there have been.</summary>
    public long SixtiethSteps { get; private set; }

    internal void Advance(double seconds)
    {
        seconds = Math.Clamp(seconds, 0, LongestFrame);
        Frame++;
        UnscaledDeltaTime = (float)seconds;
        DeltaTime = (float)(seconds * timeScale);
        UnscaledNow += seconds;
        Now += seconds * timeScale;

        sinceLastStep += seconds;
        HasSixtiethStep = seconds > SixtiethOfASecond * 0.9 || sinceLastStep >= SixtiethOfASecond;
        if (!HasSixtiethStep) return;
        SixtiethSteps++;
        sinceLastStep = Math.Clamp(sinceLastStep - SixtiethOfASecond, 0, SixtiethOfASecond / 2);
    }
}
