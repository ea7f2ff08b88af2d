using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>Finds the notes of the tune that are held, and the runs that become one winding hold.</summary>
internal sealed class HoldFinder(Score score, ChartLimits limits, ChartTaste taste)
{
    /// <summary>Only notes that are long for their song: in a ballad nearly all would be.</summary>
    private const double LongerThanUsual = 1.5;

    /// <summary>Steps after the last note's own start: the cue ends soon after it.</summary>
    private const double LongestEnding = 1.5;

    private const double LongestSlide = 2.6;

    /// <summary>A tune that stays on its note makes no slide.</summary>
    private const double Winding = 0.3;

    public IEnumerable<PlannedNote> Find(IReadOnlyList<Moment> melody)
    {
        double usual = melody.Select(LengthOf).Order().ElementAt(melody.Count / 2);
        int free = 0;
        for (int i = 0; i < melody.Count; i++)
        {
            Moment first = melody[i];
            if (first.Step < free) continue;
            int run = RunFrom(melody, i);
            PlannedNote? hold = run > 1 ? Slide(melody, i, run)
                : LengthOf(first) >= Math.Max(taste.HoldTime, usual * LongerThanUsual) ? Hold(melody, i)
                : null;
            if (hold is null) continue;
            yield return hold;
            free = hold.EndStep + 1;
        }
    }

    private double LengthOf(Moment moment) => score.Tempo.TimeOf(moment.EndStep) - moment.Time;

    /// <summary>How many notes a slide takes that begins with this one; 0 for none.</summary>
    private int RunFrom(IReadOnlyList<Moment> melody, int first)
    {
        int bar = melody[first].Step / Score.StepsPerBar;
        if ((bar - score.SectionAt(melody[first].Step).FirstBar) % taste.SlideEvery != Signature.Of(score.Page.Style).Ribbon) return 0;
        int count = 1;
        while (first + count < melody.Count && melody[first + count].Step == melody[first + count - 1].EndStep
            && melody[first + count].Step / Score.StepsPerBar == bar
            && score.Tempo.TimeOf(melody[first + count].EndStep) - melody[first].Time <= LongestSlide
            && (limits.Hands == 2 || score.Tempo.TimeOf(melody[first + count].EndStep) + limits.SameHand <= score.TimeOfBar(bar + 1))) count++;
        IEnumerable<double> heights = melody.Skip(first).Take(count).Select(moment => moment.Height);
        return count >= 3 && heights.Max() - heights.Min() >= Winding ? count : 0;
    }

    private PlannedNote Slide(IReadOnlyList<Moment> melody, int first, int count) =>
        new(melody[first], melody[first + count - 1].EndStep - 1)
    {
        Passes = [.. melody.Skip(first + 1).Take(count - 1)],
        IsCritical = melody[first].IsAccent,
        Lifts = melody[first + count - 1].EndsPhrase,
    };

    /// <summary>Where the phrase's turn needs both hands.</summary>
    private int TurnAfter(int step)
    {
        int start = score.SectionAt(step).Step, phrase = Signature.Bars * Score.StepsPerBar;
        return start + (((step - start) / phrase) + 1) * phrase - Signature.TurnSteps;
    }

    private PlannedNote? Hold(IReadOnlyList<Moment> melody, int place)
    {
        Moment note = melody[place];
        int end = note.EndStep;
        // The hand needs a moment before the next note; with one finger, all of it.
        if (place + 1 < melody.Count)
        {
            double until = melody[place + 1].Time - (limits.Hands == 1 ? limits.SameHand : limits.SameHand / 2);
            while (end > note.Step && score.Tempo.TimeOf(end) > until) end--;
        }

        if (limits.IsRich || score.SectionAt(note.Step).IsChorus) end = Math.Min(end, TurnAfter(note.Step));
        while (note.Step >= score.Sections[^1].Step && score.Tempo.TimeOf(end) > note.Time + LongestEnding) end--;
        bool isLong = score.Tempo.TimeOf(end) - note.Time >= taste.HoldTime * 0.7;
        bool lifts = limits.IsRich && note.EndsPhrase && score.SectionAt(note.Step) is { IsChorus: true } or { Kind: SectionKind.End };
        if (!isLong) return null;
        bool isCritical = note.IsAccent || (lifts && limits.Difficulty >= MusicDifficulty.expert);
        return new PlannedNote(note, end) { IsCritical = isCritical, Lifts = lifts };
    }
}
