/*
 * Turns planned notes and events into the text of a chart. Write first files every piece under its
 * line, by way of the Add methods, and only then prints the tempo lines and the sorted lines.
 * PlaceOf finds the bar and the part of it for a step, and Line shortens each line to the fewest
 * slots that hold its pieces. The pieces stay in the instance, so one instance serves one chart.
 */
using System.Globalization;
using System.Text;
using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>Writes a chart as the lines that the game reads.</summary>
internal sealed class ChartText(Score score)
{
    private const char Taps = '1', Holds = '3', Marks = '5';
    /// <summary>
    /// LaneSign yields neither of these signs, so events never share a line with notes.
    /// </summary>
    private const char FeverLane = 'f', NoLane = '0';

    /// <summary>Seconds by which a place may miss its note.</summary>
    private const double Precision = 0.0004;

    /// <summary>Pieces by line: marks stand before holds, since a mark on the curve counts only when it comes first.</summary>
    private readonly SortedDictionary<LineKey, SortedDictionary<int, string>> lines = [];

    public string Write(IEnumerable<PlannedNote> notes, ChartEvents events)
    {
        foreach (PlannedNote note in notes) Add(note);
        foreach (int step in events.Skills) Add(step, Taps, NoLane, "41");
        Add(events.FeverBegin, Taps, FeverLane, "11");
        Add(events.FeverStart, Taps, FeverLane, "21");
        return string.Join('\n', [.. TempoLines(), .. lines.Select(line => Line(line.Key, line.Value)), ""]);
    }

    /// <summary>Bars and parts of a bar are counted without swing, so a swung note lies between them.</summary>
    private (int Bar, int Part, int Parts) PlaceOf(int step)
    {
        double place = score.Page.Style.Swing.Move(step) / Score.StepsPerBar;
        int bar = (int)Math.Floor(place);
        double time = score.TimeOfBar(bar + 1) - score.TimeOfBar(bar);
        // Looks for the coarsest division, from the ordinary steps upwards, that comes close
        // enough in seconds. If a bar of 2 s starts with 16 parts, a place at one third misses by
        // about 42 ms; 17 parts still miss, and 18 hit it exactly, as part 6.
        int parts = Score.StepsPerBar;
        while (Math.Abs((Math.Round((place - bar) * parts) / parts) - (place - bar)) * time > Precision) parts++;
        return (bar, (int)Math.Round((place - bar) * parts), parts);
    }

    private void Add(PlannedNote note)
    {
        char lane = LaneSign(note.Lane);
        // A piece is a sign for its kind and a digit for its width. Widths must stay within 1 to
        // 9, since slots are joined without separators. A critical hold gets this piece in
        // addition to its start.
        if (!note.IsHold || note.IsCritical) Add(note.Step, Taps, lane, (note.IsCritical ? "2" : "1") + note.Width);
        if (!note.IsHold)
        {
            if (note.Lifts) Add(note.Step, Marks, lane, FlickSign(note.Direction) + note.Width);
            return;
        }

        Add(note.Step, Holds, lane, "1" + note.Width, note.Hand);
        AddCurve(note, note.Step, note.Lane, 0);
        for (int i = 0; i < note.Points.Count; i++)
        {
            HoldPoint point = note.Points[i];
            lane = LaneSign(point.Lane);
            // A point on the curve does not bend the hold, so it gets a mark instead of a curve of
            // its own.
            if (point.Kind == HoldPointKind.OnCurve) Add(point.Step, Taps, lane, "3" + point.Width);
            else AddCurve(note, point.Step, point.Lane, i + 1);
            if (point.Kind == HoldPointKind.End && note.Lifts) Add(point.Step, Marks, lane, FlickSign(note.Direction) + point.Width);
            Add(point.Step, Holds, lane, KindSign(point.Kind) + point.Width, note.Hand);
        }
    }

    /// <summary>Outwards the hold swings out, inwards in, so that two of them mirror each other.</summary>
    private void AddCurve(PlannedNote hold, int step, int lane, int next)
    {
        // The curve leads to the next point that shapes the hold, past those that merely lie on
        // it. After the end there is none, and a stretch that stays on its lane needs no curve.
        HoldPoint? to = hold.Points.Skip(next).FirstOrDefault(point => point.Kind != HoldPointKind.OnCurve);
        if (to is null || to.Lane == lane) return;
        // The right hand going from lane 6 to 8 and the left from 4 to 2 both go outwards; the
        // left from 2 to 4 goes inwards.
        bool isOutwards = to.Lane > lane == (hold.Hand == TwoHands.Right);
        Add(step, Marks, LaneSign(lane), (isOutwards ? "2" : "6") + hold.Width);
    }

    private void Add(int step, char channel, char lane, string piece, int longNo = -1)
    {
        (int bar, int part, int parts) = PlaceOf(step);
        // The number of parts belongs to the key, because pieces counted in different divisions
        // cannot stand in one line.
        var key = new LineKey(bar, longNo >= 0, channel, lane, longNo, parts);
        if (!lines.TryGetValue(key, out SortedDictionary<int, string>? pieces)) lines.Add(key, pieces = []);
        // Throws if the place is taken, so two notes must not ask for the same lane, channel and
        // step.
        pieces.Add(part, piece);
    }

    private static string Line(LineKey line, SortedDictionary<int, string> pieces)
    {
        var text = new StringBuilder();
        text.Append(CultureInfo.InvariantCulture, $"#{line.Bar:000}{line.Channel}{line.Lane}");
        if (line.IsHold) text.Append(line.LongNo);
        text.Append(':');
        // The greatest common divisor of the division and all places taken. With 16 parts and
        // pieces at 4 and 12 it is 4, which leaves four slots: empty, piece, empty, piece. A
        // single piece at 0 gives one slot.
        int shared = pieces.Keys.Aggregate(line.Parts, Common);
        for (int part = 0; part < line.Parts; part += shared) text.Append(pieces.GetValueOrDefault(part, "00"));
        return text.ToString();
    }

    private static int Common(int a, int b) => b == 0 ? a : Common(b, a % b);

    private IEnumerable<string> TempoLines()
    {
        // Sections that keep the tempo of the one before are dropped, so each change is defined
        // once and set at its first bar.
        List<Section> changes = [.. score.Sections.Where((section, i) => i == 0 || section.Tempo != score.Sections[i - 1].Tempo)];
        for (int i = 0; i < changes.Count; i++)
        {
            yield return string.Create(CultureInfo.InvariantCulture, $"#BPM{i + 1:00}: {changes[i].Tempo}");
            yield return string.Create(CultureInfo.InvariantCulture, $"#{changes[i].FirstBar:000}08:{i + 1:00}");
        }
    }

    /// <summary>In the order in which lines are written.</summary>
    private readonly record struct LineKey(int Bar, bool IsHold, char Channel, char Lane, int LongNo, int Parts) : IComparable<LineKey>
    {
        public int CompareTo(LineKey other) =>
            Order.CompareTo(other.Order);

        /// <summary>
        /// Tuples compare field by field, and false comes before true. Every field must be here,
        /// since the dictionary takes keys that compare as equal for one line.
        /// </summary>
        private (int, bool, char, char, int, int) Order => (Bar, IsHold, Channel, Lane, LongNo, Parts);
    }

    /// <summary>
    /// Lane 0 is written as 2 and lane 11 as d; any other lane throws.
    /// </summary>
    private static char LaneSign(int lane) => "23456789abcd"[lane];

    private static string FlickSign(NoteDirection direction) => direction switch
    {
        NoteDirection.Left => "3",
        NoteDirection.Right => "4",
        _ => "1",
    };

    private static string KindSign(HoldPointKind kind) => kind switch
    {
        HoldPointKind.End => "2",
        HoldPointKind.Hidden => "5",
        _ => "3",
    };
}
