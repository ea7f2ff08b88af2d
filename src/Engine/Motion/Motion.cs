namespace Velmo.Engine;

/// <summary>
/// A value on its way. Made by <c>Motion.To(…)</c> or by short forms such as <c>transform.MoveLocalTo(…)</c>, then told more:
/// <c>.After(0.5f).With(Ease.OutBack).Loop(2)</c>. It runs by itself from the next frame on.
/// </summary>
public abstract partial class Motion
{
    private double time;
    private double loopReached;
    private bool hasStarted;

    private protected Motion(float duration)
    {
        Duration = Math.Max(0, duration);
        Runner.Add(this);
    }

    /// <summary>Under way and not paused, its delay included.</summary>
    public bool IsPlaying => !IsOver && !IsPaused;

    public bool IsPaused { get; private set; }

    /// <summary>Arrived, killed or dropped.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Seconds from the start of the delay to the end of the last loop; endless motions have no end.</summary>
    public double TotalTime => loops < 0 ? double.PositiveInfinity : delay + (double)Duration * loops;

    internal float Duration { get; private protected set; }

    /// <summary>Driven by a sequence instead of the frame.</summary>
    internal bool IsPart { get; set; }

    internal bool IsListed { get; set; }

    internal bool HasLostTarget => Target is { } target && !target.IsAlive();

    private static MotionRunner Runner => GameLoop.Current.Motions;

    public void Pause() => IsPaused = true;

    public void Resume() => IsPaused = false;

    /// <summary>From the very beginning, with its delay.</summary>
    public void Restart()
    {
        GoBack(-1);
        time = 0;
        IsOver = false;
        IsPaused = false;
        if (!IsPart) Runner.Add(this);
    }

    /// <summary>Stays where it is, or takes its end value first.</summary>
    public void Kill(bool complete = false)
    {
        if (IsOver) return;
        if (complete && !HasLostTarget) Arrive();
        else End();
    }

    /// <summary>For <c>await</c>. Cancelling the wait completes the motion.</summary>
    public async Task WaitForEnd(CancellationToken token = default)
    {
        using CancellationTokenRegistration completing = token.Register(() => Kill(complete: true));
        await Frames.Until(() => IsOver, token);
    }

    internal void Drop() => IsOver = true;

    internal void Advance(double seconds) => MoveTo(time + seconds);

    /// <summary>Forwards: starts, steps and ends are told on the way.</summary>
    internal void MoveTo(double seconds)
    {
        if (IsOver || HasLostTarget) return;
        time = Math.Max(0, seconds);
        if (time < delay) return;
        StartOnce();
        if (time >= TotalTime - FrameClock.Hair)
        {
            Arrive();
            return;
        }

        double loop = (time - delay) / Duration;
        // A loop is played to its end before the next begins, so that a sequence skips none of its parts.
        if (Math.Floor(loop) > Math.Floor(loopReached))
        {
            Apply(ValueAt(Math.Floor(loop), endOfLoop: true));
            if (loopKind == LoopKind.Restart) Rewind();
        }

        loopReached = loop;
        Apply(ValueAt(loop));
        stepped?.Invoke();
    }

    /// <summary>Backwards, in silence. Before its start, the value returns to what it was there.</summary>
    internal void GoBack(double seconds)
    {
        if (!hasStarted || HasLostTarget || seconds >= TotalTime) return;
        IsOver = false;
        time = Math.Max(0, seconds);
        hasStarted = seconds >= delay;
        loopReached = hasStarted && Duration > 0 ? (time - delay) / Duration : 0;
        if (!hasStarted) Rewind();
        Apply(ValueAt(loopReached));
    }

    private protected abstract void ReadStart();

    /// <param name="t">0 at the start value, exactly 1 at the end value, beyond both where the curve goes beyond.</param>
    private protected abstract void Apply(float t);

    /// <summary>Everything inside stands before its start again.</summary>
    private protected virtual void Rewind()
    {
    }

    private void StartOnce()
    {
        if (hasStarted) return;
        hasStarted = true;
        loopReached = 0;
        ReadStart();
        started?.Invoke();
    }

    private void Arrive()
    {
        StartOnce();
        Apply(ValueAt(Math.Max(loops, 1), endOfLoop: true));
        stepped?.Invoke();
        if (IsOver) return;
        IsOver = true;
        finished?.Invoke();
        ended?.Invoke();
    }

    private void End()
    {
        IsOver = true;
        ended?.Invoke();
    }

    /// <param name="loop">2.25 is a quarter of the third loop.</param>
    /// <param name="endOfLoop">2 is then the end of the second loop, not the beginning of the third.</param>
    private float ValueAt(double loop, bool endOfLoop = false)
    {
        double whole = endOfLoop ? loop - 1 : Math.Floor(loop);
        var within = (float)(loop - whole);
        return curve(loopKind == LoopKind.ToAndFro && whole % 2 != 0 ? 1 - within : within);
    }
}
