namespace Velmo.Engine;

/// <summary>The running game's clocks.</summary>
public static class Time
{
    /// <summary>Seconds that this frame stands for, under the time scale.</summary>
    public static float DeltaTime => Clock.DeltaTime;

    public static float UnscaledDeltaTime => Clock.UnscaledDeltaTime;

    public static double Now => Clock.Now;

    public static double UnscaledNow => Clock.UnscaledNow;

    public static long Frame => Clock.Frame;

    public static float TimeScale
    {
        get => Clock.TimeScale;
        set => Clock.TimeScale = value;
    }

    public static double SinceSceneLoad => Clock.Now - Clock.SceneStart;

    /// <inheritdoc cref="FrameClock.HasSixtiethStep"/>
    public static bool HasSixtiethStep => Clock.HasSixtiethStep;

    /// <summary>Seconds since the start, unscaled, running on while the game is paused or minimised.</summary>
    public static double RealtimeSinceStartup => GameLoop.Current.RealtimeSinceStartup;

    private static FrameClock Clock => GameLoop.Current.Clock;
}
