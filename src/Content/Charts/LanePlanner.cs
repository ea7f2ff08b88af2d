using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>
/// Puts notes on the field: high notes right, low ones left, each hand on its own side. A held note takes touches beside it too, so one lane
/// between it and everything else stays free.
/// </summary>
internal sealed class LanePlanner(Score score, ChartLimits limits, ChartTaste taste, Refrains refrains)
{
    public const int Lanes = 12;

    /// <summary>Lanes over which a hold for one finger wanders.</summary>
    private const int OneHold = 8;

    /// <summary>Seconds from which on a hold bends and shows its beats.</summary>
    private const double LongHold = 1.1;

    /// <summary>Lanes that a hand can cover in the shortest time between two of its presses, and in a second at most.</summary>
    private const double Leap = 3.5, Fastest = 20;

    /// <summary>Seconds between two notes of a run, at most: eighths of all but the slowest songs.</summary>
    private const double Quick = 0.42;

    /// <summary>How much of one finger's way the tune decides. The rest is a swing to the right and back, learnt in one phrase.</summary>
    private const double Tune = 0.25;

    /// <summary>Lanes a second over which a finger follows a hold at ease.</summary>
    private const double Drift = 11;

    /// <summary>Seconds within which no note lies on the spot of the one before, and lanes by which it steps aside.</summary>
    private const double TooFast = 0.205;
    private const int Aside = 2;

    private readonly Dictionary<(int Step, int Hand), PlannedNote> learnt = [];
    private readonly Signature signature = Signature.Of(score.Page.Style);
    private readonly Figures figures = new(Signature.Of(score.Page.Style));

    /// <summary>When and where each hand was last, and how often it came back there.</summary>
    private readonly (double Time, double Place, int Again)[] hands = [(0, Lanes * 0.25, 0), (0, Lanes * 0.75, 0)];

    /// <param name="notes">In order of time, with their hands.</param>
    public void Place(IReadOnlyList<PlannedNote> notes)
    {
        if (limits.IsRich) figures.Find(notes, Quick);
        for (int i = 0; i < notes.Count; i++)
        {
            PlannedNote note = notes[i];
            if (!PlaceAgain(notes, i)) PlaceAnew(notes, i);
            learnt.TryAdd((refrains.FirstOf(note.Step), note.Hand), note);
            int last = note.IsHold ? note.Points[^1].Lane : note.Lane;
            double centre = last + (note.Width / 2.0);
            hands[note.Hand] = (score.Tempo.TimeOf(note.EndStep), centre, centre == hands[note.Hand].Place ? hands[note.Hand].Again + 1 : 0);
        }

        if (limits.IsRich) UseAllSides([.. notes.Where(note => note.Lifts)]);
    }

    /// <summary>Where a bar is sung again, its notes lie where they were learnt, unless what is around them is in their way.</summary>
    private bool PlaceAgain(IReadOnlyList<PlannedNote> notes, int i)
    {
        PlannedNote note = notes[i];
        if (!learnt.TryGetValue((refrains.FirstOf(note.Step), note.Hand), out PlannedNote? known)) return false;
        int by = note.Step - known.Step;
        bool isBesideHold = notes.Any(other => other != note && other.IsHold && other.Step <= note.EndStep && other.EndStep >= note.Step);
        (int first, int end) = isBesideHold ? SideOf(notes, i) : !IsDouble(notes, note) || IsDouble(notes, known) ? (0, Lanes) : note.Hand == TwoHands.Left ? (0, 8) : (4, Lanes);
        bool fits = known.EndStep + by == note.EndStep && known.Lifts == note.Lifts
            && known.Points.Append(new HoldPoint(0, known.Lane, known.Width, HoldPointKind.Visible)).All(point => point.Lane >= first && point.Lane + point.Width <= end);
        (note.Lane, note.Width) = (known.Lane, known.Width);
        if (!fits || Reached(note, 0, Lanes) != known.Lane || Before(notes, i).Contains(known.Lane)
            || (i > 0 && notes[i - 1].Step == note.Step && Beside(notes[i - 1], note) != known.Lane)) return false;
        note.Direction = known.Direction;
        note.Points.AddRange(known.Points.Select(point => point with { Step = point.Step + by }));
        return true;
    }

    private void PlaceAnew(IReadOnlyList<PlannedNote> notes, int i)
    {
        PlannedNote note = notes[i];
        note.Width = WidthOf(note);
        (int first, int end) = SideOf(notes, i);
        bool isDouble = IsDouble(notes, note);
        // Two notes at once mirror each other.
        double height = isDouble && note.Hand == TwoHands.Left ? 1 - note.Moment.Height : note.Moment.Height;
        if (limits.Hands == 1) height = double.Lerp(SwingAt(note.Step), height, Tune);
        note.Lane = figures.PlaceOf(note) is { } place
            ? Math.Clamp((int)Math.Round(place - (note.Width / 2.0), MidpointRounding.AwayFromZero), 0, Lanes - note.Width)
            : At(height, note.Width, first, end);
        note.Lane = Reached(note, first, end);
        bool isWorn = notes.Take(i).Count(other => other.Lane == note.Lane && note.Moment.Time - other.Moment.Time < 1) > 2;
        if (limits.IsRich) note.Lane = Walked(note, first, end, isWorn);
        note.Lane = Apart(note, [.. Before(notes, i), .. After(notes, i)], first, end);
        if (i > 0 && notes[i - 1].Step == note.Step) note.Lane = Beside(notes[i - 1], note);
        if (note.Lifts && limits.IsRich && (note.Turns || !note.Moment.IsAccent)) note.Direction = DirectionOf(note, i > 0 ? notes[i - 1] : note);
        if (note.IsHold) Bend(note, NextHeight(notes, i), first, end, isDouble && note.Hand == TwoHands.Left, Before(notes, i));
    }

    private static bool IsDouble(IReadOnlyList<PlannedNote> notes, PlannedNote note) => notes.Any(other => other != note && other.Step == note.Step);

    /// <summary>The lanes of what came just before, where no other finger should land so soon.</summary>
    private static HashSet<int> Before(IReadOnlyList<PlannedNote> notes, int i)
    {
        int last = i - 1;
        while (last >= 0 && notes[last].Step == notes[i].Step) last--;
        return last < 0 || notes[i].Moment.Time - notes[last].Moment.Time > TooFast ? []
            : [.. notes.Take(last + 1).Reverse().TakeWhile(note => note.Step == notes[last].Step).Select(note => note.Lane)];
    }

    /// <summary>The lanes on which something that was learnt comes so soon that it would have to give way.</summary>
    private IEnumerable<int> After(IReadOnlyList<PlannedNote> notes, int i) => notes.Skip(i + 1).SkipWhile(note => note.Step == notes[i].Step)
        .TakeWhile(note => note.Moment.Time - notes[i].Moment.Time <= TooFast)
        .Select(note => learnt.GetValueOrDefault((refrains.FirstOf(note.Step), note.Hand))).OfType<PlannedNote>().Select(note => note.Lane);

    /// <summary>Beside the spot of the note before, rather on the side of its own hand.</summary>
    private static int Apart(PlannedNote note, HashSet<int> before, int first, int end)
    {
        if (!before.Contains(note.Lane)) return note.Lane;
        int outwards = note.Hand == TwoHands.Right ? 1 : -1;
        return Enumerable.Range(first, Math.Max(1, end - first - note.Width + 1)).Where(lane => !before.Contains(lane))
            .OrderBy(lane => Math.Abs(lane - note.Lane - (outwards * Aside))).FirstOrDefault(note.Lane);
    }

    /// <summary>
    /// The tune is wide, what accompanies as narrow as may be. A winding hold needs room to wind, a finger that flicks has no time to aim.
    /// </summary>
    private int WidthOf(PlannedNote note)
    {
        if (note.Passes.Count > 0 && limits.IsRich) return limits.Narrowest;
        return Math.Min(5, (note.Moment.IsMelody ? taste.Width : limits.Narrowest) + (note.IsCritical || note.Turns ? 1 : 0));
    }

    /// <summary>Two notes at once never share a lane.</summary>
    private static int Beside(PlannedNote other, PlannedNote note) => note.Hand == TwoHands.Right
        ? Math.Min(Math.Max(note.Lane, other.Lane + other.Width), Lanes - note.Width)
        : Math.Max(Math.Min(note.Lane, other.Lane - note.Width), 0);

    /// <summary>However short the chart, there is a flick to each side. The latest of those that have company gives way.</summary>
    private static void UseAllSides(IReadOnlyList<PlannedNote> flicks)
    {
        foreach (NoteDirection side in Enum.GetValues<NoteDirection>().Except(flicks.Select(flick => flick.Direction)))
            if (flicks.LastOrDefault(flick => flicks.Count(other => other.Direction == flick.Direction) > 1) is { } spare) spare.Direction = side;
    }

    private double SwingAt(int step)
    {
        double place = (double)(step - score.SectionAt(step).Step) / (Signature.Bars * Score.StepsPerBar) % 1;
        return 1 - Math.Abs((2 * place) - 1);
    }

    /// <summary>As near to its lane as the hand comes in time.</summary>
    private int Reached(PlannedNote note, int first, int end)
    {
        (double time, double place, _) = hands[note.Hand];
        double way = Math.Min(Leap / limits.SameHand, Fastest) * (note.Moment.Time - time), start = place - (note.Width / 2.0);
        if (figures.PlaceOf(note) is not null) (first, end) = (0, Lanes);
        int lane = (int)Math.Round(Math.Clamp(note.Lane, start - way, start + way));
        return Math.Clamp(lane, first, end - note.Width);
    }

    /// <summary>What only accompanies does not hammer on one spot, and no hand comes to a lane four times running: it walks to and fro.</summary>
    /// <param name="isWorn">Either hand has come there three times within a second.</param>
    private int Walked(PlannedNote note, int first, int end, bool isWorn)
    {
        (double time, double place, int again) = hands[note.Hand];
        bool hammers = note.Moment.Time - time <= 3 * limits.SameHand && Math.Abs(note.Lane + (note.Width / 2.0) - place) < 0.75;
        bool isFree = !note.Moment.IsMelody && figures.PlaceOf(note) is null;
        if (note.IsHold || (!isWorn && (!hammers || (!isFree && again < 2)))) return note.Lane;
        return note.Lane + note.Width < end ? note.Lane + 1 : Math.Max(first, note.Lane - 1);
    }

    private static int At(double height, int width, int first, int end) =>
        first + (int)Math.Round(height * (end - first - width), MidpointRounding.AwayFromZero);

    /// <summary>Every second phrase of four bars ends upwards. A stair goes on where it was going, and a hand by itself opens outwards.</summary>
    private NoteDirection DirectionOf(PlannedNote note, PlannedNote before)
    {
        if (note.Turns && signature.Turn == Turn.Sweep) return Signature.SweepOf(note.Step) > 0 ? NoteDirection.Right : NoteDirection.Left;
        if (note.Turns) return note.Hand == TwoHands.Right ? NoteDirection.Right : NoteDirection.Left;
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
        if (limits.Hands == 1)
        {
            // One finger follows a hold over a few lanes only.
            int from = note.IsHold ? (int)Math.Round(SwingAt(note.Step) * (Lanes - OneHold)) : 0;
            return (from, note.IsHold ? from + OneHold : Lanes);
        }

        bool isLeft = note.Hand == TwoHands.Left;
        if (IsWide(notes, note)) return isLeft ? (0, 7) : (5, Lanes);
        if (notes.Any(other => other != note && other.Step <= note.EndStep && other.EndStep >= note.Step && IsWide(notes, other)))
            return isLeft ? (0, 4) : (8, Lanes);
        if (note.IsHold) return isLeft ? (0, 5) : (7, Lanes);

        // Two notes at once leave the middle free, to be seen as two.
        if (IsDouble(notes, note)) return isLeft ? (0, 5) : (7, Lanes);
        bool meets = notes.Any(other => other != note && other.Step <= note.Step && other.EndStep >= note.Step);
        // With time to spare a hand reaches across the middle, and the tune keeps its shape.
        if (!meets && !IsNear(notes, place, 2 * limits.SameHand)) return isLeft ? (0, 8) : (4, Lanes);
        return isLeft ? (0, 6) : (6, Lanes);
    }

    /// <summary>A winding hold takes more than its half of the field, if it does not share it with another one.</summary>
    private bool IsWide(IReadOnlyList<PlannedNote> notes, PlannedNote note) =>
        limits.Difficulty >= MusicDifficulty.expert && note.Passes.Count > 0
        && !notes.Any(other => other != note && other.IsHold && other.Step <= note.EndStep && other.EndStep >= note.Step);

    private void Bend(PlannedNote hold, double next, int first, int end, bool mirrors, HashSet<int> before)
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
        if (hold.Passes.Count > 0)
        {
            // However small the tune's steps, the hand feels them.
            double[] heights = [hold.Moment.Height, .. stops.Select(stop => stop.Height)];
            double low = heights.Min(), high = heights.Max();
            stops = [.. stops.Select(stop => (stop.Step, (stop.Height - low) / (high - low), stop.Kind))];
            hold.Lane = At(Mirrored((hold.Moment.Height - low) / (high - low)), hold.Width, first, end);
            hold.Lane = Apart(hold, before, first, end);
        }

        int lane = hold.Lane, since = hold.Step;
        foreach ((int step, double height, HoldPointKind kind) in stops.DistinctBy(stop => stop.Step).OrderBy(stop => stop.Step))
        {
            // A point on the curve needs some lane in the text; the curve decides.
            int way = Math.Max(1, (int)(Drift * (score.Tempo.TimeOf(step) - score.Tempo.TimeOf(since))));
            int to = kind == HoldPointKind.OnCurve ? lane
                : Math.Clamp(At(Mirrored(height), hold.Width, first, end), lane - way, lane + way);
            hold.Points.Add(new HoldPoint(step, to, hold.Width, kind));
            if (kind != HoldPointKind.OnCurve) since = step;
            lane = to;
        }

        double Mirrored(double height) => mirrors ? 1 - height : height;
    }
}
