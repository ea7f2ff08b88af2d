using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>
/// Chooses what is played: long notes of the tune as holds, then whatever the ear expects most, as long as hands can follow.
/// </summary>
internal sealed class NotePicker(Score score, ChartLimits limits, ChartTaste taste)
{
    /// <summary>Seconds around a press that decide whether hands reach it.</summary>
    private const double Around = 1.6;

    /// <summary>A flick keeps the hand busy a little longer than a tap.</summary>
    private const double FlickTime = 0.05;

    /// <summary>What a moment must weigh more in a section that asks for nothing.</summary>
    private const double Calm = 0.6;

    private readonly TwoHands player = new(limits.Hands, limits.SameHand);
    private readonly List<(PlannedNote Note, Press Press)> picked = [];

    /// <param name="moments">In order of time.</param>
    public List<PlannedNote> Pick(IReadOnlyList<Moment> moments)
    {
        List<Moment> melody = [.. moments.Where(moment => moment.IsMelody)];
        HashSet<int> taken = [];
        foreach (PlannedNote hold in new HoldFinder(score, limits, taste).Find(melody))
        {
            if (TryAdd(hold)) taken.UnionWith(hold.Passes.Append(hold.Moment).Select(moment => moment.Step));
        }

        foreach (Moment moment in moments.Where(moment => !taken.Contains(moment.Step))
            .OrderByDescending(moment => moment.Weight).ThenBy(moment => moment.Step))
        {
            double share = ShareAt(moment);
            if (moment.Weight < taste.LeastWeight + (Calm * (1 - share)) || !TryAdd(Tap(moment))) continue;
            // Where the music is loudest, both hands come down.
            if (limits.Hands == 2 && moment.Weight * share >= taste.BothHands) TryAdd(Tap(moment));
        }

        return [.. picked.OrderBy(pick => pick.Press.Time).Select(pick => pick.Note)];
    }

    public Press PressOf(PlannedNote note)
    {
        double end = note.IsHold ? score.Tempo.TimeOf(note.EndStep) : note.Moment.Time;
        return new Press(note.Moment.Time, end + (note.Lifts ? FlickTime : 0), Wish: note.Moment.Height);
    }

    private double ShareAt(Moment moment) => ChartTaste.ShareOf(score.SectionAt(moment.Step), moment.Step);

    private PlannedNote Tap(Moment moment) => new(moment, moment.Step)
    {
        Lifts = (moment.EndsPhrase || (limits.IsRich && moment.Leaps)) && moment.Weight >= taste.FlickWeight,
        IsCritical = moment.IsAccent,
    };

    private bool TryAdd(PlannedNote note)
    {
        Press press = PressOf(note);
        int place = picked.FindLastIndex(other => other.Press.Time <= press.Time) + 1;
        picked.Insert(place, (note, press));
        if (IsCalm(note) && IsReached(press)) return true;
        picked.RemoveAt(place);
        return false;
    }

    /// <summary>No second that holds the new press holds too many.</summary>
    private bool IsCalm(PlannedNote note)
    {
        double time = note.Moment.Time, most = Math.Max(2, Math.Round(limits.PressesPerSecond * ShareAt(note.Moment)));
        double[] near = [.. picked.Select(pick => pick.Press.Time).Where(other => Math.Abs(other - time) <= 1)];
        return near.All(start => near.Count(other => other >= start && other - start < 1.0005) <= most);
    }

    private bool IsReached(Press press) => player.Play(
        [.. picked.Select(pick => pick.Press)
            .Where(other => other.EndTime >= press.Time - Around && other.Time <= press.EndTime + Around)]) is not null;
}
