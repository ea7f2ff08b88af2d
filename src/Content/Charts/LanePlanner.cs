using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>
/// Puts notes on the field: high notes right, low ones left, each hand on its own side. A held note takes touches beside it too, so one lane
/// between it and everything else stays free.
/// </summary>
internal sealed class LanePlanner(Score score, ChartLimits limits, ChartTaste taste)
{
    public const int Lanes = 12;

    /// <summary>Seconds from which on a hold bends and shows its beats.</summary>
    private const double LongHold = 1.1;

    /// <summary>Lanes that a hand can cover in the shortest time between two of its presses.</summary>
    private const double Leap = 3.5;

    private readonly Figures figures = new();

    /// <summary>When and where each hand was last.</summary>
    private readonly (double Time, double Place)[] hands = [(0, Lanes * 0.25), (0, Lanes * 0.75)];

    /// <param name="notes">In order of time, with their hands.</param>
    public void Place(IReadOnlyList<PlannedNote> notes)
    {
        if (limits.IsRich) figures.Find(notes, 2 * limits.SameHand);
        for (int i = 0; i < notes.Count; i++)
        {
            PlannedNote note = notes[i];
            bool hurries = IsNear(notes, i, 1.2 * limits.SameHand);
            // A winding hold is narrow: it needs room to wind.
            int wanted = note.Passes.Count > 0 ? limits.Narrowest
                : taste.Width + (note.IsCritical ? 1 : 0) - (hurries || (note.IsHold && limits.IsRich) ? 1 : 0);
            note.Width = Math.Clamp(wanted, limits.Narrowest, 5);
            (int first, int end) = SideOf(notes, i);
            bool isDouble = notes.Any(other => other != note && other.Step == note.Step);
            // Two notes at once mirror each other.
            double height = isDouble && note.Hand == TwoHands.Left ? 1 - note.Moment.Height : note.Moment.Height;
            note.Lane = figures.PlaceOf(note) is { } place
                ? Math.Clamp((int)Math.Round(place - (note.Width / 2.0), MidpointRounding.AwayFromZero), 0, Lanes - note.Width)
                : At(height, note.Width, first, end);
            if (limits.IsRich) note.Lane = Walked(note, Reached(note, first, end), first, end);
            if (note.Lifts && limits.IsRich && !note.Moment.IsAccent) note.Direction = DirectionOf(note, i > 0 ? notes[i - 1] : note);
            if (note.IsHold) Bend(note, NextHeight(notes, i), first, end);
            int last = note.IsHold ? note.Points[^1].Lane : note.Lane;
            hands[note.Hand] = (score.Tempo.TimeOf(note.EndStep), last + (note.Width / 2.0));
        }

        if (limits.IsRich) UseAllSides([.. notes.Where(note => note.Lifts)]);
    }

    /// <summary>However short the chart, there is a flick to each side. The latest of those that have company gives way.</summary>
    private static void UseAllSides(IReadOnlyList<PlannedNote> flicks)
    {
        foreach (NoteDirection side in Enum.GetValues<NoteDirection>().Except(flicks.Select(flick => flick.Direction)))
            if (flicks.LastOrDefault(flick => flicks.Count(other => other.Direction == flick.Direction) > 1) is { } spare) spare.Direction = side;
    }

    /// <summary>As near to its lane as the hand comes in time.</summary>
    private int Reached(PlannedNote note, int first, int end)
    {
        (double time, double place) = hands[note.Hand];
        double way = Leap * (note.Moment.Time - time) / limits.SameHand, start = place - (note.Width / 2.0);
        if (figures.PlaceOf(note) is not null) (first, end) = (0, Lanes);
        int lane = (int)Math.Round(Math.Clamp(note.Lane, start - way, start + way));
        return Math.Clamp(lane, first, end - note.Width);
    }

    /// <summary>What only accompanies does not hammer on one spot: the hand walks to and fro.</summary>
    private int Walked(PlannedNote note, int lane, int first, int end)
    {
        (double time, double place) = hands[note.Hand];
        bool hammers = note.Moment.Time - time <= 3 * limits.SameHand && Math.Abs(lane + (note.Width / 2.0) - place) < 0.75;
        if (!hammers || note.IsHold || note.Moment.IsMelody || figures.PlaceOf(note) is not null) return lane;
        return lane + note.Width < end ? lane + 1 : Math.Max(first, lane - 1);
    }

    private static int At(double height, int width, int first, int end) =>
        first + (int)Math.Round(height * (end - first - width), MidpointRounding.AwayFromZero);

    /// <summary>Every second phrase of four bars ends upwards. A stair goes on where it was going, and a hand by itself opens outwards.</summary>
    private NoteDirection DirectionOf(PlannedNote note, PlannedNote before)
    {
        if (note.Moment.EndsPhrase && note.EndStep / Score.StepsPerBar / 4 % 2 == 1) return NoteDirection.Default;
        bool goesRight = figures.PlaceOf(note) is not null && note.Lane != before.Lane ? note.Lane > before.Lane : note.Hand == TwoHands.Right;
        return goesRight ? NoteDirection.Right : NoteDirection.Left;
    }

    private static double NextHeight(IReadOnlyList<PlannedNote> notes, int place) =>
        notes.Skip(place + 1).FirstOrDefault(note => note.Moment.IsMelody && note.Step >= notes[place].EndStep)?.Moment.Height ?? 0.5;

    private bool IsNear(IReadOnlyList<PlannedNote> notes, int place, double time) =>
        (place > 0 && notes[place].Moment.Time - notes[place - 1].Moment.Time < time)
        || (place + 1 < notes.Count && notes[place + 1].Moment.Time - notes[place].Moment.Time < time);

    /// <summary>The lanes open to a note.</summary>
    private (int First, int End) SideOf(IReadOnlyList<PlannedNote> notes, int place)
    {
        PlannedNote note = notes[place];
        if (limits.Hands == 1) return (0, Lanes);
        bool isLeft = note.Hand == TwoHands.Left;
        if (note.IsHold) return isLeft ? (0, 5) : (7, Lanes);

        // Two notes at once leave the middle free, to be seen as two.
        if (notes.Any(other => other != note && other.Step == note.Step)) return isLeft ? (0, 5) : (7, Lanes);
        bool meets = notes.Any(other => other != note && other.Step <= note.Step && other.EndStep >= note.Step);
        // With time to spare a hand reaches across the middle, and the tune keeps its shape.
        if (!meets && !IsNear(notes, place, 2 * limits.SameHand)) return isLeft ? (0, 8) : (4, Lanes);
        return isLeft ? (0, 6) : (6, Lanes);
    }

    private void Bend(PlannedNote hold, double next, int first, int end)
    {
        double length = score.Tempo.TimeOf(hold.EndStep) - hold.Moment.Time;
        var stops = hold.Passes.Where(moment => moment.Step < hold.EndStep)
            .Select(moment => (moment.Step, moment.Height, Kind: HoldPointKind.Visible)).ToList();
        double last = stops.Count > 0 ? stops[^1].Height : next;
        if (stops.Count == 0 && limits.IsRich && length >= LongHold)
        {
            // A long note sways: away from where it is going, then there.
            stops.Add(
                (hold.Step + ((hold.EndStep - hold.Step) / 2), Math.Clamp((2 * hold.Moment.Height) - last, 0, 1), HoldPointKind.Hidden));
            for (int beat = ((hold.Step / 4) + 1) * 4; beat < hold.EndStep; beat += 4) stops.Add((beat, 0, HoldPointKind.OnCurve));
        }

        stops.Add((hold.EndStep, last, HoldPointKind.End));
        int lane = hold.Lane;
        foreach ((int step, double height, HoldPointKind kind) in stops.DistinctBy(stop => stop.Step).OrderBy(stop => stop.Step))
        {
            // A point on the curve needs some lane in the text; the curve decides.
            int to = kind == HoldPointKind.OnCurve ? lane : At(height, hold.Width, first, end);
            hold.Points.Add(new HoldPoint(step, to, hold.Width, kind));
            lane = to;
        }
    }
}
