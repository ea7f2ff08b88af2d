using Velmo.SUS;

namespace Velmo.Content.Charts;

/// <summary>How much a chart asks of two hands: in its hardest moments and all through it.</summary>
internal static class Strain
{
    /// <summary>Seconds that a hand remembers.</summary>
    private const double Window = 4;

    /// <summary>The share of the chart that a player means who calls it hard.</summary>
    private const double Hardest = 0.25;

    /// <summary>What a press costs more: for each press a second of its hand, each lane a second, and each lane less than six.</summary>
    private const double Haste = 0.12, Way = 0.012, Aim = 0.1;

    /// <summary>What a flick and a press beside a hold cost, in ordinary presses.</summary>
    private const double Flick = 1.25, Beside = 1.3;

    /// <param name="notes">In order of time.</param>
    public static double Of(Chart chart, IReadOnlyList<ChartNote> notes, ChartLimits limits)
    {
        HoldPath[] paths = [.. notes.Select(note => new HoldPath(chart, note))];
        Press[] presses = [.. paths.Select(path => new Press(path.Time, path.EndTime, path.CentreAt))];
        int[] hands = new TwoHands(limits.Hands, limits.SameHand).Play(presses)
            ?? throw new ArgumentException("No hands can play the chart", nameof(notes));
        var last = new HoldPath?[2];
        double[] efforts = new double[notes.Count];
        for (int i = 0; i < notes.Count; i++)
        {
            HoldPath path = paths[i];
            double effort = 1;
            if (last[hands[i]] is { } before)
            {
                double rest = Math.Max(limits.SameHand, path.Time - before.EndTime);
                effort += (Haste + (Way * Math.Abs(path.CentreAt(path.Time) - before.CentreAt(before.EndTime)))) / rest;
            }

            effort *= 1 + (Aim * (6 - notes[i].Start.Width));
            if (notes[i].Start.Category == NoteCategory.Flick || notes[i].End?.Category == NoteCategory.Flick) effort *= Flick;
            if (last[1 - hands[i]]?.EndTime > path.Time) effort *= Beside;
            efforts[i] = effort;
            last[hands[i]] = path;
        }

        double[] loads = [.. paths.Select(path => path.Time).Select(time =>
            efforts.Where((_, i) => paths[i].Time >= time && paths[i].Time < time + Window).Sum() / Window)];
        return (loads.OrderDescending().Take((int)Math.Ceiling(loads.Length * Hardest)).Average() + loads.Average()) / 2;
    }
}
