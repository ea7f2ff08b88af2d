namespace Velmo;

/// <summary>How far somebody has got with what they do.</summary>
/// <param name="Step">The number of the step, or that of all steps when they are done.</param>
/// <param name="Seconds">Of the town, spent in that step.</param>
public readonly record struct ActionSetProgress(int Step, double Seconds)
{
    /// <summary>All scenes began at midnight and have gone on since. One that repeats without lasting any time stays at its first step.</summary>
    /// <param name="elapsed">Seconds of the town since the scene began.</param>
    public static ActionSetProgress After(double elapsed, ActionSetDetail detail)
    {
        double total = AreaClock.TickToTime(detail.ActionPaths.Sum(static path => (double)path.DurationTick));
        if (detail.PlayType == ActionSetDetail.ActionPlayType.Loop)
        {
            if (total <= 0) return default;
            elapsed %= total;
        }

        for (int step = 0; step < detail.ActionPaths.Length; step++)
        {
            double length = AreaClock.TickToTime(detail.ActionPaths[step].DurationTick);
            if (elapsed < length) return new ActionSetProgress(step, elapsed);
            elapsed -= length;
        }

        return new ActionSetProgress(detail.ActionPaths.Length, 0);
    }
}
