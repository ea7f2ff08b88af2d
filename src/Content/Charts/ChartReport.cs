using Velmo.Content.Music;
using Velmo.SUS;

namespace Velmo.Content.Charts;

/// <summary>How well a chart plays its song.</summary>
/// <param name="Paces">Notes a second in each section; the last chorus counts from where its hush ends.</param>
/// <param name="SameSpot">Notes that come on the lane of the one before, too soon after it.</param>
/// <param name="Late">Seconds that the voice sings before the first note.</param>
/// <param name="Returning">Bars that were sung before.</param>
/// <param name="Kept">Those of them with the rhythm that was learnt there. The last chorus may add to it, a hush leaves out what is silent.</param>
/// <param name="Placed">Those with its lanes, too.</param>
internal sealed record ChartReport(
    int Notes, IReadOnlyList<(Section Section, double Pace)> Paces, int SameSpot, double Late, int Returning, int Kept, int Placed)
{
    /// <summary>Seconds within which a spot is pressed too fast.</summary>
    private const double TooFast = 0.2;

    /// <summary>Seconds that a voice may begin early: the gentlest charts wait for the beat.</summary>
    private const double Unnoticed = 0.35;

    /// <summary>Notes a second that nobody feels.</summary>
    private const double Equal = 0.05;

    /// <summary>Seconds by which times that are the same may differ.</summary>
    private const double Blink = 0.005;

    public static ChartReport Of(Score score, string text)
    {
        Chart chart = ChartReader.Read(text);
        (double Time, int Lane)[] notes = [.. chart.Join(ChartCheck.TicksPerBar)
            .Select(note => (chart.TimeOf(note.Start) + score.Page.LeadIn, note.Start.Lane)).OrderBy(note => note)];
        var refrains = new Refrains(score, notes[0].Time - Blink);
        int[] bars = [.. Enumerable.Range(0, score.Bars).Where(bar => refrains.FirstOf(bar * Score.StepsPerBar) < bar * Score.StepsPerBar)];
        return new ChartReport(
            notes.Length, [.. score.Sections.Select(section => (section, PaceOf(section)))],
            CountSameSpots(notes),
            Math.Max(0, notes[0].Time - score.Voice[0].Note.Time),
            bars.Length, bars.Count(bar => IsKept(bar, withLanes: false)), bars.Count(bar => IsKept(bar, withLanes: true)));

        double PaceOf(Section section)
        {
            double from = section.Kind == SectionKind.Last ? score.TimeOfBar(section.FirstBar + score.Page.Hush) : section.Time;
            return Between(from, section.EndTime).Count() / (section.EndTime - from);
        }

        IEnumerable<(double Time, int Lane)> Between(double from, double to) => notes.Where(note => note.Time >= from - Blink && note.Time < to - Blink);

        HashSet<(int Step, int Lane)> StepsOf(int bar, bool withLanes)
        {
            int start = bar * Score.StepsPerBar;
            return [.. Between(score.TimeOfBar(bar), score.TimeOfBar(bar + 1)).Select(note => (
                Enumerable.Range(0, Score.StepsPerBar).MinBy(step => Math.Abs(score.Tempo.TimeOf(start + step) - note.Time)), withLanes ? note.Lane : 0))];
        }

        bool IsKept(int bar, bool withLanes)
        {
            int start = bar * Score.StepsPerBar;
            HashSet<(int Step, int Lane)> learnt = StepsOf(refrains.FirstOf(start) / Score.StepsPerBar, withLanes), played = StepsOf(bar, withLanes);
            if (score.IsHushed(start)) learnt.RemoveWhere(note => !score.Voice.Any(sung => sung.Note.Step == start + note.Step));
            return score.SectionAt(start).Kind == SectionKind.Last ? learnt.IsSubsetOf(played) : learnt.SetEquals(played);
        }
    }

    private static int CountSameSpots(IEnumerable<(double Time, int Lane)> notes)
    {
        (double Time, int[] Lanes)[] strokes = [.. notes.GroupBy(note => note.Time, note => note.Lane).Select(same => (same.Key, same.ToArray()))];
        return strokes.Zip(strokes.Skip(1)).Where(it => it.Second.Time - it.First.Time < TooFast + Blink).Sum(it => it.Second.Lanes.Intersect(it.First.Lanes).Count());
    }

    public override string ToString() => FormattableString.Invariant(
        $"{Notes,4} notes, {SameSpot} on one spot, {Kept} of {Returning} bars return, {Placed} with their lanes; a second: ")
        + string.Join(", ", Paces.Select(part => FormattableString.Invariant($"{part.Section.Kind.ToString().ToLowerInvariant()} {part.Pace:0.0}")));

    /// <summary>One line for each thing that players would feel.</summary>
    public IEnumerable<string> Faults()
    {
        double first = PaceOf(SectionKind.Chorus), last = PaceOf(SectionKind.Last);
        if (last < first - Equal) yield return FormattableString.Invariant($"the last chorus has {last:0.0} notes a second, the first one {first:0.0}");
        if (Late > Unnoticed) yield return FormattableString.Invariant($"the voice begins {Late:0.0} s before the first note");
        if (SameSpot > 0) yield return $"{SameSpot} notes come on the spot of the one before, within {TooFast * 1000:0} ms";
    }

    private double PaceOf(SectionKind kind) => Paces.Where(part => part.Section.Kind == kind).Select(part => part.Pace).FirstOrDefault();
}
