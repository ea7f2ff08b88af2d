using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>
/// Chooses what is played: the turns that the song is known by, long notes of the tune as holds, then whatever the ear expects most, as long
/// as hands can follow.
/// </summary>
internal sealed class NotePicker(Score score, ChartLimits limits, ChartTaste taste, Refrains refrains)
{
    /// <summary>A flick keeps the hand busy a little longer than a tap.</summary>
    public const double FlickTime = 0.05;

    /// <summary>Seconds from one flick of a turn to the next, and from one that takes both hands.</summary>
    public const double BetweenFlicks = 0.17, BetweenWings = 0.3;

    /// <summary>Seconds around a press that decide whether hands reach it.</summary>
    private const double Around = 1.6;

    /// <summary>Each note of the tune weighs more.</summary>
    private const double Tune = 1.2;

    /// <summary>What a step between eighths weighs on which the band only strums.</summary>
    private const double Strummed = 0.36;

    /// <summary>A hand whose fellow holds a note takes its time: so many times the shortest.</summary>
    private const double Alone = 1.5;

    /// <summary>How much the hand whose turn it is wants a note, and how little the other one.</summary>
    private const double Eager = 1.5;

    private readonly TwoHands player = new(limits.Hands, limits.SameHand);
    private readonly List<(PlannedNote Note, Press Press)> picked = [];

    /// <summary>Steps on which both hands come down.</summary>
    private readonly List<int> pairs = [];

    /// <summary>Steps between eighths that a drummer strikes: with their neighbours they are rolls.</summary>
    private readonly HashSet<int> quick = [];

    /// <summary>All that sounds, by its step.</summary>
    private readonly Dictionary<int, Moment> heard = [];

    /// <summary>Steps that are settled.</summary>
    private readonly HashSet<int> taken = [];

    /// <param name="moments">In order of time.</param>
    public List<PlannedNote> Pick(IReadOnlyList<Moment> moments)
    {
        foreach (Moment moment in moments) heard.Add(moment.Step, moment);
        List<Moment> melody = [.. moments.Where(moment => moment.IsMelody)];
        List<Moment> open = [.. moments.Where(moment => moment.Step % taste.Grid == 0)];
        quick.UnionWith(open.Where(moment => moment.Step % 2 == 1 && moment.Weight > Strummed && IsHeard(moment)).Select(moment => moment.Step));
        AddTurns(open);
        AddHolds(melody, open);
        if (limits.Difficulty >= MusicDifficulty.expert) ClapBesideHolds();
        AddTaps(open.Where(moment => refrains.FirstOf(moment.Step) == moment.Step), TryAddEverywhere);
        CrownLastChorus([.. open.Where(moment => score.SectionAt(moment.Step).Kind == SectionKind.Last && !score.IsHushed(moment.Step))]);
        CalmBuildUps();
        return [.. picked.OrderBy(pick => pick.Press.Time).Select(pick => pick.Note)];
    }

    public Press PressOf(PlannedNote note)
    {
        double end = note.IsHold ? score.Tempo.TimeOf(note.EndStep) : note.Moment.Time;
        return new Press(note.Moment.Time, end + (note.Lifts ? FlickTime : 0), Wish: WishOf(note));
    }

    /// <summary>The last chorus has all of the first one, and more: both hands together, then what else there is to hear.</summary>
    private void CrownLastChorus(IReadOnlyList<Moment> moments)
    {
        foreach (Moment moment in moments.Where(moment => !taken.Contains(moment.Step) && IsLoud(moment) && picked.Count(pick => pick.Note.Step == moment.Step) == 1)
            .OrderByDescending(moment => moment.Weight)) AddSecondHand(moment, TryAdd);
        AddTaps(moments, TryAdd);
    }

    /// <summary>A build-up is never busier than the chorus to which it leads: what weighs least goes.</summary>
    private void CalmBuildUps()
    {
        foreach ((Section build, Section chorus) in score.Sections.Zip(score.Sections.Skip(1)).Where(it => it.First.Kind == SectionKind.Build && it.Second.IsChorus))
        {
            while (PaceIn(build) > PaceIn(chorus) && picked.Select(pick => pick.Note).Where(note => build.Holds(note.Step) && !note.IsHold && !note.Turns)
                .MinBy(note => note.Moment.Weight) is { } least)
                picked.RemoveAll(pick => !pick.Note.IsHold && refrains.FirstOf(pick.Note.Step) == refrains.FirstOf(least.Step));
        }

        double PaceIn(Section section) => picked.Count(pick => section.Holds(pick.Note.Step)) / (section.EndTime - section.Time);
    }

    private void AddHolds(IReadOnlyList<Moment> melody, IReadOnlyList<Moment> open)
    {
        // What follows a bar may come sooner the next time: the shortest hold leaves room for it.
        foreach (IGrouping<int, PlannedNote> same in new HoldFinder(score, limits, taste).Find(melody).ToLookup(hold => refrains.FirstOf(hold.Step)))
        {
            PlannedNote found = same.MinBy(hold => hold.EndStep - hold.Step)!;
            if (OnGrid(found, open) is not { } hold || taken.Contains(hold.Step) || !TryAddEverywhere(hold)) continue;
            if (IsForBoth(hold)) TryAdd(hold.Again());
            foreach (int by in refrains.PlacesOf(hold.Step).Select(step => step - hold.Step))
                taken.UnionWith(hold.Passes.Append(hold.Moment).Select(moment => moment.Step + by));
        }
    }

    private void AddTaps(IEnumerable<Moment> moments, Func<PlannedNote, bool> tryAdd)
    {
        foreach (IGrouping<int, Moment> equals in moments.Where(moment => !taken.Contains(moment.Step))
            .OrderByDescending(moment => moment.Weight).ThenBy(moment => moment.Step).GroupBy(RankOf).OrderBy(same => same.Key).ToArray())
        {
            // Both hands come down together before those of the next rank take their time.
            Moment[] played = [.. equals.Where(moment => IsHeard(moment) && !picked.Exists(pick => pick.Note.Step == moment.Step) && tryAdd(Tap(moment)))];
            foreach (Moment moment in played.Where(IsLoud)) AddSecondHand(moment, tryAdd);
        }
    }

    /// <summary>While one hand follows the tune, the other has the beat.</summary>
    private void ClapBesideHolds()
    {
        Moment[] passes = [.. picked.SelectMany(pick => pick.Note.Passes).Distinct()];
        foreach (Moment beat in passes.Where(pass => pass.Step % Score.StepsPerBeat == 0 && refrains.FirstOf(pass.Step) == pass.Step))
            TryAddEverywhere(new PlannedNote(beat.AsStroke(), beat.Step));
    }

    /// <summary>One hand asks, the other answers: with whole bars where hands have time, else with what they hold.</summary>
    private double WishOf(PlannedNote note)
    {
        if (note.MeantFor is { } hand) return hand == TwoHands.Right ? Eager : 1 - Eager;
        if (limits.IsRich && !note.IsHold) return note.Moment.Height;
        Section section = score.SectionAt(note.Step);
        // The next phrase begins with the other hand.
        bool isOther = note.IsHold && (note.Step - section.Step) / (Signature.Bars * Score.StepsPerBar) % 2 == 1;
        return Signature.Answers(section, note.Step) != isOther ? Eager : 1 - Eager;
    }

    /// <summary>Where phrases begin, then the tune, then what only accompanies.</summary>
    private static int RankOf(Moment moment) =>
        moment.IsAccent || moment.Step % (2 * Score.StepsPerBar) == 0 ? 0 : moment.Weight >= Tune ? 1 : 2;

    private double ShareAt(Moment moment) => ChartTaste.ShareOf(score.SectionAt(moment.Step), moment.Step);

    private bool IsHeard(Moment moment) =>
        moment.Weight >= taste.LeastWeight + (taste.Calm * (1 - ShareAt(moment))) && (limits.Hands == 2 || !IsBreath(moment));

    /// <summary>Whoever plays for the first time rests on the last beat of every two bars.</summary>
    private bool IsBreath(Moment moment) =>
        (moment.Step - score.SectionAt(moment.Step).Step) % (2 * Score.StepsPerBar) >= (2 * Score.StepsPerBar) - Score.StepsPerBeat;

    private bool IsLoud(Moment moment) => limits.Hands == 2 && moment.Weight * ShareAt(moment) >= taste.BothHands;

    /// <summary>
    /// In the hardest charts both hands draw the tune, mirrored, when the last chorus comes to its height, and both let the last chord ring.
    /// </summary>
    private bool IsForBoth(PlannedNote hold)
    {
        Section section = score.SectionAt(hold.Step);
        if (limits.Difficulty != MusicDifficulty.master) return false;
        return section.Kind == SectionKind.End
            || (section.Kind == SectionKind.Last && hold.Passes.Count > 0 && hold.Step >= section.EndStep - (Signature.Bars * Score.StepsPerBar));
    }

    /// <summary>Where notes fall on beats alone, a hold that comes before its beat waits for it.</summary>
    private PlannedNote? OnGrid(PlannedNote hold, IReadOnlyList<Moment> open)
    {
        if (hold.Step % taste.Grid == 0) return hold;
        Moment? beat = open.FirstOrDefault(moment => moment.Step > hold.Step);
        return beat is not null && hold.Passes.Count == 0 && score.Tempo.TimeOf(hold.EndStep) - beat.Time >= taste.HoldTime * 0.7
            ? new PlannedNote(beat, hold.EndStep) : null;
    }

    private PlannedNote Tap(Moment moment) => new(moment, moment.Step)
    {
        Lifts = (moment.EndsPhrase || (limits.IsRich && moment.Leaps)) && moment.Weight >= taste.FlickWeight
            && (limits.Hands == 2 || score.SectionAt(moment.Step).IsChorus) && !LeadsToTurn(moment),
        IsCritical = moment.IsAccent,
    };

    /// <summary>Flicks of the turn stand alone, or nobody sees where it begins.</summary>
    private bool LeadsToTurn(Moment moment) =>
        picked.Exists(pick => pick.Note.Turns && Math.Abs(pick.Press.Time - moment.Time) < 1.5 * BetweenWings);

    /// <summary>Turns grow, and what stands in the way of a larger one is never learnt: so a bar keeps its rhythm to the last chorus.</summary>
    private void AddTurns(IReadOnlyList<Moment> moments)
    {
        foreach ((IReadOnlyList<PlannedNote> strokes, int end) in new TurnFinder(score, limits, taste).Find([.. moments.Where(moment => Returns(moment.Step))]))
        {
            foreach (IGrouping<int, PlannedNote> same in strokes.GroupBy(stroke => stroke.Step))
                if (same.Count(TryAdd) > 1) pairs.Add(same.Key);
            // Nothing else stands between them, and nothing follows: a breath before the next phrase.
            int[] between = [.. Enumerable.Range(strokes[0].Step, end - strokes[0].Step)];
            taken.UnionWith(between);
            taken.UnionWith(between.Where(step => strokes.All(stroke => stroke.Step != step)).SelectMany(refrains.PlacesOf));
        }
    }

    /// <summary>Whether something sounds there in all bars that sing alike. A hush has little but its tune.</summary>
    private bool Returns(int step) => refrains.PlacesOf(step).All(place => heard.ContainsKey(place) || score.IsHushed(place));

    /// <summary>Two notes at once are an event. In the last chorus they come twice as often, but they never halt a roll.</summary>
    private void AddSecondHand(Moment moment, Func<PlannedNote, bool> tryAdd)
    {
        int between = score.SectionAt(moment.Step).Kind == SectionKind.Last ? taste.BetweenPairs / 2 : taste.BetweenPairs;
        bool isEvent = moment.IsAccent || !(quick.Contains(moment.Step + 1) || pairs.Exists(step =>
            Math.Abs(step - moment.Step) < between || Math.Abs(score.Tempo.TimeOf(step) - moment.Time) < BetweenWings));
        if (isEvent && tryAdd(Tap(moment))) pairs.Add(moment.Step);
    }

    /// <summary>Adds a note to all bars that sing alike, or to none.</summary>
    private bool TryAddEverywhere(PlannedNote note)
    {
        if (!Returns(note.Step)) return false;
        PlannedNote[] all = [.. refrains.PlacesOf(note.Step).Where(step => !taken.Contains(step)).Select(step => note.MovedBy(step - note.Step, heard)).OfType<PlannedNote>()];
        PlannedNote[] added = [.. all.TakeWhile(TryAdd)];
        if (added.Length == all.Length) return added.Length > 0;
        picked.RemoveAll(pick => added.Contains(pick.Note));
        return false;
    }

    private bool TryAdd(PlannedNote note)
    {
        Press press = PressOf(note);
        int place = picked.FindLastIndex(other => other.Press.Time <= press.Time) + 1;
        picked.Insert(place, (note, press));
        if (IsCalm(note) && IsUnhurried(note) && IsReached(press)) return true;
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

    /// <summary>Whether the hand beside a hold has time for the note.</summary>
    private bool IsUnhurried(PlannedNote note) => note.IsHold
        || !picked.Exists(other => other.Note.IsHold && other.Note.Step < note.Step && other.Note.EndStep > note.Step)
        || !picked.Exists(other => other.Note != note && !other.Note.IsHold
            && Math.Abs(other.Press.Time - note.Moment.Time) < Alone * limits.SameHand);

    private bool IsReached(Press press) => player.Play(
        [.. picked.Select(pick => pick.Press)
            .Where(other => other.EndTime >= press.Time - Around && other.Time <= press.EndTime + Around)]) is not null;
}
