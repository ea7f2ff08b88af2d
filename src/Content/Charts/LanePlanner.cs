using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>
/// Puts notes on the field: high notes right, low ones left, each hand on its own side. A held note takes touches beside it too, so one lane
/// between it and everything else stays free.
/// </summary>
internal sealed class LanePlanner(Score score, ChartLimits limits, ChartTaste taste)
{
    private const int Lanes = 12;

    /// <summary>Seconds from which on a hold bends and shows its beats.</summary>
    private const double LongHold = 1.1;

    /// <param name="notes">In order of time, with their hands.</param>
    public void Place(IReadOnlyList<PlannedNote> notes)
    {
        for (int i = 0; i < notes.Count; i++)
        {
            PlannedNote note = notes[i];
            bool hurries = IsNear(notes, i, 1.5 * limits.SameHand);
            // A winding hold is narrow: it needs room to wind.
            int wanted = note.Passes.Count > 0 ? limits.Narrowest
                : taste.Width + (note.IsCritical ? 1 : 0) - (hurries || (note.IsHold && limits.IsRich) ? 1 : 0);
            note.Width = Math.Clamp(wanted, limits.Narrowest, 5);
            (int first, int end) = SideOf(notes, i);
            bool isDouble = notes.Any(other => other != note && other.Step == note.Step);
            // Two notes at once mirror each other.
            double height = isDouble && note.Hand == TwoHands.Left ? 1 - note.Moment.Height : note.Moment.Height;
            note.Lane = At(height, note.Width, first, end);
            if (note.Lifts && limits.IsRich && !note.Moment.IsAccent) note.Direction = DirectionOf(note);
            if (note.IsHold) Bend(note, NextHeight(notes, i), first, end);
        }
    }

    private static int At(double height, int width, int first, int end) =>
        first + (int)Math.Round(height * (end - first - width), MidpointRounding.AwayFromZero);

    /// <summary>Hands open outwards. Every second phrase of four bars ends upwards.</summary>
    private static NoteDirection DirectionOf(PlannedNote note) =>
        note.Moment.EndsPhrase && note.EndStep / Score.StepsPerBar / 4 % 2 == 1 ? NoteDirection.Default
        : note.Hand == TwoHands.Left ? NoteDirection.Left
        : NoteDirection.Right;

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
