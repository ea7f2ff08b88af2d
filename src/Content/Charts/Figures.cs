using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>
/// Finds the runs of quick notes in a chart and gives each a figure that hands remember: stairs where the tune climbs or falls, a wave where it
/// turns back, a trill where it stays, and an opening or closing fan where only the band plays.
/// </summary>
internal sealed class Figures
{
    private const int Fewest = 3;

    /// <summary>The share of the tune's height that makes a climb or a turn.</summary>
    private const double Climb = 0.22;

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

    private readonly Dictionary<PlannedNote, double> places = [];

    /// <param name="notes">In order of time, with their hands.</param>
    /// <param name="quick">Seconds between two notes of a run, at most.</param>
    public void Find(IReadOnlyList<PlannedNote> notes, double quick)
    {
        var run = new List<PlannedNote>();
        int busy = -1;
        for (int i = 0; i < notes.Count; i++)
        {
            PlannedNote note = notes[i];
            bool isAlone = !note.IsHold && note.Step > busy && (i + 1 == notes.Count || notes[i + 1].Step > note.Step);
            busy = Math.Max(busy, note.EndStep);
            if (run.Count > 0 && !(isAlone && Continues(run, note, quick)))
            {
                Shape(run);
                run.Clear();
            }

            if (isAlone) run.Add(note);
        }

        Shape(run);
    }

    /// <summary>The middle of a note in lanes; none for one that stands alone.</summary>
    public double? PlaceOf(PlannedNote note) => places.TryGetValue(note, out double place) ? place : null;

    /// <summary>A run stays within a bar, its hands take turns, and a flick ends it.</summary>
    private static bool Continues(List<PlannedNote> run, PlannedNote note, double quick) =>
        note.Moment.Time - run[^1].Moment.Time <= quick && note.Hand != run[^1].Hand && !run[^1].Lifts
        && note.Step / Score.StepsPerBar == run[0].Step / Score.StepsPerBar;

    private void Shape(List<PlannedNote> run)
    {
        if (run.Count < Fewest) return;
        double[] tune = [.. run.Where(note => note.Moment.IsMelody).Select(note => note.Moment.Height)];
        if (tune.Length < 2) Fan(run);
        else if (Math.Abs(tune[^1] - tune[0]) >= Climb) Stair(run, tune[0], tune[^1]);
        else if (tune.Max() - Math.Max(tune[0], tune[^1]) >= Climb) Wave(run, 1);
        else if (Math.Min(tune[0], tune[^1]) - tune.Min() >= Climb) Wave(run, -1);
        else Trill(run, tune.Average());
    }

    private void Stair(List<PlannedNote> run, double from, double to)
    {
        int steps = run.Count - 1;
        double length = Math.Min(Longest, Math.Clamp(Lanes(Math.Abs(to - from)), steps * LeastStride, steps * MostStride));
        double middle = Math.Clamp(Lanes((from + to) / 2), Margin + (length / 2), LanePlanner.Lanes - Margin - (length / 2));
        for (int i = 0; i < run.Count; i++)
            places[run[i]] = middle + (Math.Sign(to - from) * length * (((double)i / steps) - 0.5));
    }

    private void Wave(List<PlannedNote> run, int side)
    {
        int half = run.Count / 2;
        double stride = Math.Min(MostStride, Longest / half), start = (LanePlanner.Lanes / 2.0) - (side * half * stride / 2);
        for (int i = 0; i < run.Count; i++) places[run[i]] = start + (side * stride * (half - Math.Abs(i - half)));
    }

    /// <summary>Each hand goes to and fro between two places of its own.</summary>
    private void Trill(List<PlannedNote> run, double height)
    {
        double middle = Math.Clamp(Lanes(height), Reach + Sway + 1, LanePlanner.Lanes - Reach - Sway - 1);
        for (int i = 0; i < run.Count; i++)
        {
            double reach = Reach + (i / 2 % 2 == 0 ? -Sway : Sway);
            places[run[i]] = middle + (run[i].Hand == TwoHands.Left ? -reach : reach);
        }
    }

    /// <summary>Every second bar closes what the one before has opened.</summary>
    private void Fan(List<PlannedNote> run)
    {
        bool opens = run[0].Step / Score.StepsPerBar % 2 == 0;
        for (int i = 0; i < run.Count; i++)
        {
            double part = (double)i / (run.Count - 1), reach = double.Lerp(Closed, Open, opens ? part : 1 - part);
            places[run[i]] = (LanePlanner.Lanes / 2.0) + (run[i].Hand == TwoHands.Left ? -reach : reach);
        }
    }

    private static double Lanes(double height) => height * LanePlanner.Lanes;
}
