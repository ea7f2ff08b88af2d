namespace Velmo.Engine;

/// <summary>
/// What a routine can wait for with <c>yield return</c>. Besides these: <c>null</c> for one frame, another routine, an iterator to run
/// first, and any <see cref="IRequest"/>.
/// </summary>
public abstract class Wait
{
    /// <summary>The next 60 Hz step; see <see cref="Time.HasSixtiethStep"/>.</summary>
    public static readonly Wait SixtiethStep = new ForCondition(static () => Time.HasSixtiethStep, atOnce: false);

    /// <summary>After the cameras have drawn.</summary>
    public static readonly Wait EndOfFrame = new ForEndOfFrame();

    /// <summary>Under the time scale. Costs at least one frame, also for 0.</summary>
    public static Wait Seconds(float seconds) => new ForTime(static () => Time.Now, seconds);

    /// <summary>Goes on while the game is paused or its time stands still.</summary>
    public static Wait RealSeconds(float seconds) => new ForTime(static () => Time.RealtimeSinceStartup, seconds);

    /// <summary>Asked at once, then once a frame.</summary>
    public static Wait Until(Func<bool> condition) => new ForCondition(condition, atOnce: true);

    /// <summary>Called when the wait begins; true when there is nothing to wait for.</summary>
    internal virtual bool Begin() => false;

    internal abstract bool IsOver();

    internal sealed class ForEndOfFrame : Wait
    {
        internal override bool IsOver() => false;
    }

    private sealed class ForTime(Func<double> clock, float seconds) : Wait
    {
        private double end;

        internal override bool Begin()
        {
            end = clock() + seconds - FrameClock.Hair;
            return false;
        }

        internal override bool IsOver() => clock() >= end;
    }

    private sealed class ForCondition(Func<bool> condition, bool atOnce) : Wait
    {
        internal override bool Begin() => atOnce && condition();

        internal override bool IsOver() => condition();
    }
}
