namespace Velmo;

/// <summary>Where an evening is: its parts follow each other with a gap in which one fades out. The gap belongs to what comes.</summary>
public static class StateExt
{
    /// <param name="fadeOffset">Seconds of each gap.</param>
    /// <returns>Milliseconds of the whole evening.</returns>
    public static long CalculateLiveTime(IState[] states, float fadeOffset) =>
        states.Sum(static state => state.Duration) + Math.Max(0, states.Length - 1) * Milliseconds(fadeOffset);

    /// <summary>Behind the last part when the evening is over.</summary>
    /// <inheritdoc cref="CalculateLiveTime"/>
    public static int CalculateCurrentStateIndex(IState[] states, long liveElapsedTime, float fadeOffset) => Find(states, liveElapsedTime, fadeOffset).Index;

    /// <summary>Milliseconds since the part began, below 0 in the gap before it.</summary>
    /// <inheritdoc cref="CalculateLiveTime"/>
    public static long CalculateCurrentStateTime(IState[] states, long liveElapsedTime, float fadeOffset) => Find(states, liveElapsedTime, fadeOffset).Time;

    private static (int Index, long Time) Find(IState[] states, long time, float fadeOffset)
    {
        for (int i = 0; i < states.Length; i++)
        {
            if (i > 0) time -= Milliseconds(fadeOffset);
            if (time < states[i].Duration) return (i, time);
            time -= states[i].Duration;
        }

        return (states.Length, time);
    }

    private static long Milliseconds(float seconds) => (long)(seconds * 1000);
}
