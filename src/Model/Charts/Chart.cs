using Kt;

namespace Velmo.SUS;

/// <summary>A chart as it was read: its points and marks in the order of their times.</summary>
/// <param name="Tempo">Places in time.</param>
/// <param name="Points">Points of one place stand in the order in which their lanes first appear.</param>
public sealed record Chart(TempoMap Tempo, IReadOnlyList<NoteInfo> Points, IReadOnlyList<EventInfo> Events)
{
    /// <summary>Puts the points together: taps, flicks, and holds with all that belongs to them.</summary>
    /// <param name="ticksPerBar">How often a hold counts while it lasts.</param>
    /// <param name="report">Takes what is wrong; without it, it is logged as an error.</param>
    public List<ChartNote> Join(int ticksPerBar, Action<string>? report = null)
    {
        report ??= fault => LogUtility.LogError("{0}", fault);
        var notes = new List<ChartNote>();
        var open = new Dictionary<int, ChartNote>();
        foreach (NoteInfo point in Points)
        {
            ChartNote? hold = open.GetValueOrDefault(point.LongNo);
            if (point.Category is NoteCategory.Connection or NoteCategory.Hidden)
            {
                if (hold is null) report("親ロングノーツがないんじゃない？");
                else hold.Points.Add(point);
                continue;
            }

            if (hold is not null && point.Category != NoteCategory.Skip)
            {
                hold.End = point;
                hold.Ticks = TicksBetween(hold.Start, point, ticksPerBar);
                open.Remove(point.LongNo);
                if (point.Category != NoteCategory.Long) continue;
            }

            var note = new ChartNote(point);
            notes.Add(note);
            if (point.Category == NoteCategory.Long) open[point.LongNo] = note;
        }

        return notes;
    }

    public MusicScoreInfo PlaceOf(NoteInfo point) => Tempo.At(point.Bar, point.Rhythm, point.Beat);

    public float TimeOf(NoteInfo point) => Tempo.GetTimeFromBar(point.Bar, point.BarProgress);

    /// <summary>The lines of the grid that lie strictly between two points.</summary>
    private MusicScoreInfo[] TicksBetween(NoteInfo start, NoteInfo end, int ticksPerBar)
    {
        int first = (int)MathF.Floor(start.Rhythm / ((float)start.Beat / ticksPerBar)) + (ticksPerBar * start.Bar) + 1;
        int last = (int)MathF.Ceiling(end.Rhythm / ((float)end.Beat / ticksPerBar)) + (ticksPerBar * end.Bar) - 1;
        return first > last
            ? []
            : [.. Enumerable.Range(first, last - first + 1).Select(tick => Tempo.At(tick / ticksPerBar, tick % ticksPerBar, ticksPerBar))];
    }
}
