using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>
/// Finds the runs of quick notes in a chart and gives each a figure that hands remember: a climb where the tune climbs or falls, a wave where it
/// turns back, a trill where it stays, and the song's own pulse where only the band plays.
/// </summary>
internal sealed class Figures(Signature signature)
{
    private const int Fewest = 3;

    /// <summary>The share of the tune's height that makes a climb or a turn.</summary>
    private const double Rise = 0.22;

    /// <summary>Lanes from one note of a stair to the next, at least and at most. A long run takes smaller steps.</summary>
    private const double LeastStride = 1, MostStride = 1.8;

    /// <summary>Lanes between the middle of a note and the border of the field.</summary>
    private const double Margin = 1.5;

    /// <summary>Lanes from the first note of a stair to its last, at most.</summary>
    private const double Longest = LanePlanner.Lanes - (2 * Margin);

    /// <summary>Lanes between each hand and the middle of a trill, and how far it strays from there.</summary>
    private const double Reach = 2.6, Sway = 0.9;

    /// <summary>The same for a fan, closed and open.</summary>
    private const double Closed = 1.2, Open = 4.5;

    /// <summary>Lanes between each hand and the middle of a walk, or of two notes that hop.</summary>
    private const double Shoulder = 1.2;

    /// <summary>Lanes between each of two notes at once and their middle, at least.</summary>
    private const double Half = 2.3;

    /// <summary>Lanes and seconds within which a run takes up where the one before has ended.</summary>
    private const double Flow = 3.5, Pause = 0.5;

    private readonly Dictionary<PlannedNote, double> places = [];

    /// <summary>Where the last run ended.</summary>
    private (double Time, double Place) before = (double.MinValue, 0);

    /// <param name="notes">In order of time, with their hands.</param>
    /// <param name="quick">Seconds between two notes of a run, at most.</param>
    public void Find(IReadOnlyList<PlannedNote> notes, double quick)
    {
        var run = new List<PlannedNote[]>();
        int busy = -1;
        foreach (PlannedNote[] beat in notes.GroupBy(note => note.Step).Select(same => same.ToArray()))
        {
            bool isFree = beat[0].Step > busy && !beat.Any(note => note.IsHold);
            busy = Math.Max(busy, beat.Max(note => note.EndStep));
            if (run.Count > 0 && !(isFree && Continues(run, beat, quick)))
            {
                Shape(run);
                run.Clear();
            }

            if (isFree) run.Add(beat);
        }

        Shape(run);
    }

    /// <summary>The middle of a note in lanes; none for one that stands alone.</summary>
    public double? PlaceOf(PlannedNote note) => places.TryGetValue(note, out double place) ? place : null;

    /// <summary>A run stays within a bar and its hands take turns. A flick ends it, unless it belongs to the turn of a phrase.</summary>
    private static bool Continues(List<PlannedNote[]> run, PlannedNote[] beat, double quick)
    {
        PlannedNote last = run[^1][^1], next = beat[0];
        return next.Moment.Time - last.Moment.Time <= quick && next.Step / Score.StepsPerBar == last.Step / Score.StepsPerBar
            && (beat.Length > 1 || run[^1].Length > 1 || next.Hand != last.Hand) && next.Turns == last.Turns && (next.Turns || !last.Lifts);
    }

    private void Shape(List<PlannedNote[]> run)
    {
        if (run.Count == 0) return;
        if (run[0][0].Turns) Lead(run);
        else if (run.Count < Fewest) return;
        else Follow(run);
        before = (run[^1][0].Moment.Time, run[^1].Average(note => places[note]));
    }

    private void Follow(List<PlannedNote[]> run)
    {
        double[] tune = [.. run.Where(beat => beat[0].Moment.IsMelody).Select(beat => beat[0].Moment.Height)];
        if (tune.Length < 2) Beat(run);
        else if (Math.Abs(tune[^1] - tune[0]) >= Rise) Stair(run, tune[0], tune[^1]);
        else if (tune.Max() - Math.Max(tune[0], tune[^1]) >= Rise) Wave(run, 1);
        else if (Math.Min(tune[0], tune[^1]) - tune.Min() >= Rise) Wave(run, -1);
        else Trill(run, Lanes(tune.Average()));
    }

    private void Stair(List<PlannedNote[]> run, double from, double to)
    {
        int steps = run.Count - 1, way = Math.Sign(to - from);
        double length = Math.Min(Longest, Math.Clamp(Lanes(Math.Abs(to - from)), steps * LeastStride, steps * MostStride));
        double start = Lanes((from + to) / 2) - (way * length / 2);
        if (run[0][0].Moment.Time - before.Time <= Pause) start = Math.Clamp(start, before.Place - Flow, before.Place + Flow);
        double middle = Math.Clamp(start + (way * length / 2), Margin + (length / 2), LanePlanner.Lanes - Margin - (length / 2));
        for (int i = 0; i < run.Count; i++)
        {
            double part = signature.Climb == Climb.Hop ? i / 2 * 2 : i;
            double apart = signature.Climb == Climb.Stair ? 0 : Shoulder;
            Line(run[i], middle + (way * length * ((part / steps) - 0.5)), apart);
        }
    }

    private void Wave(List<PlannedNote[]> run, int side)
    {
        int half = run.Count / 2;
        double stride = Math.Min(MostStride, Longest / half), start = (LanePlanner.Lanes / 2.0) - (side * half * stride / 2);
        for (int i = 0; i < run.Count; i++) Line(run[i], start + (side * stride * (half - Math.Abs(i - half))), 0);
    }

    private void Beat(List<PlannedNote[]> run)
    {
        // Every second bar answers the one before.
        bool asks = run[0][0].Step / Score.StepsPerBar % 2 == 0;
        switch (signature.Pulse)
        {
            case Pulse.Fan:
                Fan(run, asks);
                break;
            case Pulse.Trill:
                Trill(run, LanePlanner.Lanes * (asks ? 0.36 : 0.64));
                break;
            default:
                Seesaw(run, asks ? 1 : -1);
                break;
        }
    }

    /// <summary>Each hand goes to and fro between two places of its own.</summary>
    private void Trill(List<PlannedNote[]> run, double middle)
    {
        middle = Math.Clamp(middle, Reach + Sway + 1, LanePlanner.Lanes - Reach - Sway - 1);
        for (int i = 0; i < run.Count; i++) Put(run[i], middle, Reach + (i / 2 % 2 == 0 ? -Sway : Sway));
    }

    private void Fan(List<PlannedNote[]> run, bool opens)
    {
        for (int i = 0; i < run.Count; i++)
        {
            double part = (double)i / (run.Count - 1);
            Put(run[i], LanePlanner.Lanes / 2.0, double.Lerp(Closed, Open, opens ? part : 1 - part));
        }
    }

    private void Seesaw(List<PlannedNote[]> run, int side)
    {
        for (int i = 0; i < run.Count; i++)
            Put(run[i], (LanePlanner.Lanes / 2.0) + (side * 2.2 * (1 - (2.0 * Math.Abs((2.0 * i / (run.Count - 1)) - 1)))), Reach - Sway);
    }

    /// <summary>The turn of a phrase opens outwards, closes like a funnel or runs to one side.</summary>
    private void Lead(List<PlannedNote[]> run)
    {
        const double middle = LanePlanner.Lanes / 2.0, wide = Open - 0.5;
        Turn turn = run.Count > 1 ? signature.Turn : Turn.Chain;
        double way = Signature.SweepOf(run[0][0].Step) * wide;
        for (int i = 0; i < run.Count; i++)
        {
            double part = run.Count == 1 ? 1 : (double)i / (run.Count - 1);
            if (turn == Turn.Sweep) Put(run[i], middle + double.Lerp(-way, way, part), 0);
            else Put(run[i], middle, turn == Turn.Roll ? double.Lerp(wide, Closed, part) : double.Lerp(Half, wide, part));
        }
    }

    /// <summary>Two notes at once open around the line. They follow it with smaller steps, for the field ends sooner for two.</summary>
    private void Line(PlannedNote[] beat, double place, double apart)
    {
        const double middle = LanePlanner.Lanes / 2.0, room = (middle - Margin - Half) / (middle - Margin);
        if (beat.Length == 1) Put(beat, place, apart);
        else Put(beat, middle + ((place - middle) * room), Half);
    }

    /// <param name="apart">Lanes between the hands and the place.</param>
    private void Put(PlannedNote[] beat, double place, double apart)
    {
        if (beat.Length > 1)
        {
            apart = Math.Max(apart, Half);
            place = Math.Clamp(place, apart + Margin, LanePlanner.Lanes - apart - Margin);
        }

        foreach (PlannedNote note in beat)
            places[note] = Math.Clamp(place + (note.Hand == TwoHands.Left ? -apart : apart), Margin, LanePlanner.Lanes - Margin);
    }

    private static double Lanes(double height) => height * LanePlanner.Lanes;
}
