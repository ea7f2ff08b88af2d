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
    private const double Calm = 1;

    /// <summary>Each note of the tune weighs more.</summary>
    private const double Tune = 1.2;

    private readonly TwoHands player = new(limits.Hands, limits.SameHand);
    private readonly List<(PlannedNote Note, Press Press)> picked = [];

    /// <summary>Steps on which both hands come down.</summary>
    private readonly List<int> doubles = [];

    /// <param name="moments">In order of time.</param>
    public List<PlannedNote> Pick(IReadOnlyList<Moment> moments)
    {
        List<Moment> melody = [.. moments.Where(moment => moment.IsMelody)];
        HashSet<int> taken = [];
        foreach (PlannedNote hold in new HoldFinder(score, limits, taste).Find(melody))
        {
            if (TryAdd(hold)) taken.UnionWith(hold.Passes.Append(hold.Moment).Select(moment => moment.Step));
        }

        foreach (IGrouping<int, Moment> equals in moments.Where(moment => !taken.Contains(moment.Step))
            .OrderByDescending(moment => moment.Weight).ThenBy(moment => moment.Step).GroupBy(RankOf).OrderBy(same => same.Key))
        {
            // Both hands come down together before those of the next rank take their time.
            Moment[] played = [.. equals.Where(moment => IsHeard(moment) && TryAdd(Tap(moment)))];
            foreach (Moment moment in played.Where(IsLoud)) AddSecondHand(moment);
        }

        return [.. picked.OrderBy(pick => pick.Press.Time).Select(pick => pick.Note)];
    }

    public Press PressOf(PlannedNote note)
    {
        double end = note.IsHold ? score.Tempo.TimeOf(note.EndStep) : note.Moment.Time;
        return new Press(note.Moment.Time, end + (note.Lifts ? FlickTime : 0), Wish: note.Moment.Height);
    }

    /// <summary>Where phrases begin, then the tune, then what only accompanies.</summary>
    private static int RankOf(Moment moment) =>
        moment.IsAccent || moment.Step % (2 * Score.StepsPerBar) == 0 ? 0 : moment.Weight >= Tune ? 1 : 2;

    private double ShareAt(Moment moment) => ChartTaste.ShareOf(score.SectionAt(moment.Step), moment.Step);

    private bool IsHeard(Moment moment) => moment.Weight >= taste.LeastWeight + (Calm * (1 - ShareAt(moment)));

    private bool IsLoud(Moment moment) => limits.Hands == 2 && moment.Weight * ShareAt(moment) >= taste.BothHands;

    private PlannedNote Tap(Moment moment) => new(moment, moment.Step)
    {
        Lifts = (moment.EndsPhrase || (limits.IsRich && moment.Leaps)) && moment.Weight >= taste.FlickWeight,
        IsCritical = moment.IsAccent,
    };

    /// <summary>Two notes at once are an event, so never on each beat.</summary>
    private void AddSecondHand(Moment moment)
    {
        if (doubles.Exists(step => Math.Abs(step - moment.Step) <= Score.StepsPerBeat) || !TryAdd(Tap(moment))) return;
        doubles.Add(moment.Step);
    }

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
