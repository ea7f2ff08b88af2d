namespace Velmo.Content.Charts;

/// <summary>A note on its way into a chart.</summary>
internal sealed class PlannedNote(Moment moment, int endStep)
{
    public Moment Moment => moment;

    public int Step => moment.Step;

    /// <summary>Where a hold ends; for all else the note's own step.</summary>
    public int EndStep => endStep;

    public bool IsHold => endStep > moment.Step;

    /// <summary>The notes of the tune that a hold follows on its way.</summary>
    public IReadOnlyList<Moment> Passes { get; init; } = [];

    /// <summary>A tap becomes a flick, a hold ends with one.</summary>
    public bool Lifts { get; init; }

    /// <summary>Belongs to the turn at the end of a phrase, which has directions of its own.</summary>
    public bool Turns { get; init; }

    /// <summary>The hand that the note is meant for, if any.</summary>
    public int? MeantFor { get; init; }

    public bool IsCritical { get; init; }

    public NoteDirection Direction { get; set; }

    public int Hand { get; set; }

    public int Lane { get; set; }

    public int Width { get; set; }

    public List<HoldPoint> Points { get; } = [];

    /// <summary>The same in another bar, if all of it sounds there.</summary>
    public PlannedNote? MovedBy(int steps, IReadOnlyDictionary<int, Moment> heard)
    {
        if (steps == 0) return this;
        Moment?[] passes = [.. Passes.Select(pass => heard.GetValueOrDefault(pass.Step + steps))];
        return heard.GetValueOrDefault(moment.Step + steps) is not { } first || passes.Contains(null) ? null
            : new PlannedNote(first, endStep + steps) { Passes = passes!, Lifts = Lifts, Turns = Turns, IsCritical = IsCritical };
    }

    /// <summary>The same for the other hand.</summary>
    public PlannedNote Again() => new(moment, endStep) { Passes = Passes, Lifts = Lifts, Turns = Turns, IsCritical = IsCritical };
}

/// <summary>A place that a hold passes, its end included.</summary>
internal sealed record HoldPoint(int Step, int Lane, int Width, HoldPointKind Kind);

internal enum HoldPointKind
{
    Visible,
    Hidden,

    /// <summary>Seen on the curve, wherever that passes.</summary>
    OnCurve,

    End,
}
