namespace Velmo.Engine;

/// <summary>Motions and calls one after the other and side by side. Can be kept after its end and started again.</summary>
public sealed class MotionSequence : Motion
{
    private readonly List<(double Start, Motion Part)> parts = [];
    private double lastStart;
    private float reached;

    public MotionSequence() : base(0) => With(Ease.Linear);

    /// <summary>Begins when all before it have ended.</summary>
    public MotionSequence Append(Motion part) => Insert(Duration, part);

    /// <summary>Begins together with the one added last.</summary>
    public MotionSequence Join(Motion part) => Insert((float)lastStart, part);

    public MotionSequence Insert(float seconds, Motion part)
    {
        if (double.IsInfinity(part.TotalTime)) throw new ArgumentException("An endless motion has no place in a sequence");
        part.IsPart = true;
        lastStart = seconds;
        int at = parts.FindLastIndex(other => other.Start <= seconds) + 1;
        parts.Insert(at, (seconds, part));
        Duration = Math.Max(Duration, (float)(seconds + part.TotalTime));
        return this;
    }

    public MotionSequence AppendInterval(float seconds)
    {
        Duration += seconds;
        lastStart = Duration;
        return this;
    }

    public MotionSequence AppendCall(Action action) => Append(new MotionCall(action));

    private protected override void ReadStart() => reached = 0;

    private protected override void Apply(float t)
    {
        double now = (double)t * Duration;
        if (t < reached) GoBackTo(now);
        else
        {
            foreach ((double start, Motion part) in parts)
                if (now >= start) part.MoveTo(t == 1 ? double.MaxValue : now - start);
        }

        reached = t;
    }

    private protected override void Rewind()
    {
        GoBackTo(double.NegativeInfinity);
        reached = 0;
    }

    /// <summary>Last first, so that each value returns to what the first of its motions found.</summary>
    private void GoBackTo(double seconds)
    {
        for (int i = parts.Count - 1; i >= 0; i--) parts[i].Part.GoBack(seconds - parts[i].Start);
    }
}
