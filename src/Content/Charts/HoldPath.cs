/*
 * Flattens a hold into timed stops once, on construction, then finds its edges or centre at a
 * given time by easing between the two stops around it.
 */
using Velmo.SUS;

namespace Velmo.Content.Charts;

/// <summary>The lanes that a hold covers while it lasts.</summary>
internal sealed class HoldPath
{
    /// <summary>
    /// Kept in the order the note gives, unsorted; At needs them by time. Line shapes the stretch
    /// to the next stop.
    /// </summary>
    private readonly List<(double Time, double Left, double Right, NoteLineType Line)> stops;

    public HoldPath(Chart chart, ChartNote note)
    {
        List<NoteInfo> points = [note.Start, .. note.Points.Where(point => !point.IsSkip)];
        if (note.End is not null) points.Add(note.End);
        stops =
        [
            .. points.Select(point => ((double)chart.TimeOf(point), (double)point.Lane, (double)point.Lane + point.Width, point.LineType)),
        ];
    }

    public double Time => stops[0].Time;

    public double EndTime => stops[^1].Time;

    /// <summary>The left and the right edge, counted in lanes.</summary>
    public (double Left, double Right) At(double time)
    {
        int i = stops.FindLastIndex(stop => stop.Time <= time);
        // Outside the hold's time the nearest end stop holds still.
        if (i < 0 || i == stops.Count - 1) return (stops[Math.Max(i, 0)].Left, stops[Math.Max(i, 0)].Right);
        // Never divides by zero: the stop after i is later than the time asked for.
        double c = (time - stops[i].Time) / (stops[i + 1].Time - stops[i].Time);
        // Halfway, EaseOut gives 0.25 and EaseIn 0.75: from lane 2 to 6, that is 3 or 5.
        c = stops[i].Line switch
        {
            NoteLineType.EaseOut => c * c,
            NoteLineType.EaseIn => (2 - c) * c,
            _ => c,
        };
        return (double.Lerp(stops[i].Left, stops[i + 1].Left, c), double.Lerp(stops[i].Right, stops[i + 1].Right, c));
    }

    public double CentreAt(double time)
    {
        (double left, double right) = At(time);
        return (left + right) / 2;
    }
}
