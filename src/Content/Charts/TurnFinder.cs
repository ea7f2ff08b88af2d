using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>Finds the strokes that lead from each phrase of four bars to the next: the song's own turn, larger from section to section.</summary>
internal sealed class TurnFinder(Score score, ChartLimits limits, ChartTaste taste)
{
    private const int Phrase = Signature.Bars * Score.StepsPerBar;

    private readonly Signature signature = Signature.Of(score.Page.Style);

    /// <param name="moments">In order of time.</param>
    /// <returns>The strokes of each turn and the step on which the next phrase begins.</returns>
    public IEnumerable<(IReadOnlyList<PlannedNote> Strokes, int End)> Find(IReadOnlyList<Moment> moments)
    {
        foreach (Section section in score.Sections.Where(section => limits.IsRich || section.IsChorus))
        {
            int size = Math.Min(taste.Turn, Signature.GrowthIn(section));
            for (int end = section.Step + Phrase; end <= section.EndStep; end += Phrase)
            {
                Moment[] open = [.. moments.Where(moment => moment.Step >= end - Signature.TurnSteps && moment.Step < end)];
                if (Strokes(open, score.Tempo.TimeOf(end), size) is { Count: > 0 } strokes) yield return (strokes, end);
            }
        }
    }

    /// <summary>The last strokes that leave both hands free for the first beat of the next phrase.</summary>
    private List<PlannedNote> Strokes(IReadOnlyList<Moment> moments, double next, int size)
    {
        Turn turn = size == 1 ? Turn.Chain : signature.Turn;
        (int grid, int count, double pause) = turn switch
        {
            Turn.Wings => (2, size / 2, NotePicker.BetweenWings),
            Turn.Roll => (1, 2 * size, limits.SameHand / 2),
            _ => (2, size, NotePicker.BetweenFlicks),
        };
        double until = next - Math.Max(limits.SameHand + NotePicker.FlickTime, turn == Turn.Wings ? pause : 0);
        var strokes = new List<PlannedNote>();
        foreach (Moment moment in moments.Where(moment => moment.Step % grid == 0).Reverse())
        {
            if (count == 0) break;
            if (moment.Time > until) continue;
            // Hands take turns. The last one is on the side to which a sweep goes.
            int hand = Signature.SweepOf(moment.Step) > 0 == (strokes.Count % 2 == 0) ? TwoHands.Right : TwoHands.Left;
            var stroke = new PlannedNote(moment.AsStroke(), moment.Step)
            {
                Turns = true,
                Lifts = turn != Turn.Roll || strokes.Count == 0,
                IsCritical = moment.IsAccent,
                MeantFor = turn == Turn.Wings ? null : hand,
            };
            strokes.Add(stroke);
            if (turn == Turn.Wings) strokes.Add(stroke.Again());
            count--;
            until = moment.Time - pause + 0.001;
        }

        strokes.Reverse();
        return strokes;
    }
}
