/*
 * Reads a chart's text and returns what is wrong with it as sentences; an empty list means that no
 * rule was broken. Faults is the way in: it builds a check, whose constructor parses the text,
 * joins its points into notes and lays a path for each, and then runs it. Reader, joiner and rules
 * all add to the one list of faults, so faults of reading come before faults of play. The notes
 * and paths stand in the same order and are not changed after the constructor. Times are those of
 * the chart, without the song's lead-in.
 */
using Velmo.SUS;

namespace Velmo.Content.Charts;

/// <summary>Reads a chart as the game does and names every rule that it breaks.</summary>
internal sealed class ChartCheck
{
    /// <summary>
    /// Passed to Join wherever a chart is checked, measured, drawn or sounded, so that all of them
    /// see the same notes and the same judged count.
    /// </summary>
    public const int TicksPerBar = 8;

    private const int FewestJudged = 10;

    private readonly ChartLimits limits;
    private readonly List<string> faults = [];
    private readonly Chart chart;
    private readonly List<ChartNote> notes;
    private readonly List<HoldPath> paths;

    private ChartCheck(string text, ChartLimits limits)
    {
        this.limits = limits;
        // The list of faults exists by now, since field initialisers run before the constructor's
        // body; the reader and the joiner can add to it at once.
        chart = ChartReader.Read(text, faults.Add);
        notes = chart.Join(TicksPerBar, faults.Add);
        paths = [.. notes.Select(note => new HoldPath(chart, note))];
    }

    public static IReadOnlyList<string> Faults(string text, ChartLimits limits)
    {
        try
        {
            var check = new ChartCheck(text, limits);
            check.Run();
            return check.faults;
        }
        catch (FormatException error)
        {
            // A text that cannot be parsed yields this message alone: faults gathered before the
            // exception are lost with the half-built check.
            return [error.Message];
        }
    }

    private void Run()
    {
        // Besides naming the fault, the early return guards what follows: a chart without notes
        // sums to 0 and stops here, so CheckEvents may take the last path.
        if (notes.Sum(note => note.JudgedCount) < FewestJudged)
        {
            faults.Add($"there are fewer than {FewestJudged} judged notes");
            return;
        }

        CheckShapes();
        CheckDensity();
        CheckHands();
        CheckFreeLanes();
        CheckEvents();
        if (limits.IsRich) CheckRichness();
    }

    private void Add(double time, string fault) => faults.Add(FormattableString.Invariant($"at {time:0.00} s {fault}"));

    private void CheckShapes()
    {
        foreach (ChartNote note in notes)
        {
            if (note.Start.Width < limits.Narrowest)
                Add(chart.TimeOf(note.Start), $"a note is {note.Start.Width} lanes wide, not {limits.Narrowest}");
            if (note.Start.Category == NoteCategory.Skip) Add(chart.TimeOf(note.Start), "a mark on a curve has no hold");
            if (note.Start.Category == NoteCategory.Long && note.End is null) Add(chart.TimeOf(note.Start), "a hold never ends");
            // Only notes that start on a lane this one covers are sought; an overlap from the left
            // is found when the other note has its turn. With lanes 2 to 4 covered, a note on 4 is
            // reported once, but two notes that both begin on 2 are reported twice.
            if (notes.Any(other => other != note && other.Start.Lane >= note.Start.Lane && other.Start.Lane < note.Start.Lane + note.Start.Width
                && chart.TimeOf(other.Start) == chart.TimeOf(note.Start))) Add(chart.TimeOf(note.Start), "two notes share a lane");
            if (note.End?.Category == NoteCategory.Long) Add(chart.TimeOf(note.End), "a hold begins while one of its number lasts");
        }
    }

    private void CheckDensity()
    {
        // Counts the presses from each path onwards and stops at the first one outside the second,
        // which relies on paths in order of time. The limit of 0.9995 keeps a press exactly one
        // second later out of the count despite rounding. Only the first crowded second is
        // reported.
        for (int i = 0; i < paths.Count; i++)
        {
            int count = 1;
            while (i + count < paths.Count && paths[i + count].Time - paths[i].Time < 0.9995) count++;
            if (count <= limits.PressesPerSecond) continue;
            Add(paths[i].Time, $"{count} presses come in one second, not {limits.PressesPerSecond}");
            return;
        }
    }

    private void CheckHands()
    {
        List<Press> presses = [.. paths.Select(path => new Press(path.Time, path.EndTime, path.CentreAt))];
        // The presses keep the order of the paths, and a null result means that no way to play
        // them was found; stuck is then the index of the press to report.
        if (new TwoHands(limits.Hands, limits.SameHand).Play(presses, out int stuck) is null)
            Add(presses[stuck].Time, limits.Hands == 1 ? "one finger cannot reach the next note" : "two hands cannot reach the next note");
    }

    private void CheckFreeLanes()
    {
        foreach (HoldPath hold in paths.Where(path => path.EndTime > path.Time))
        {
            foreach (HoldPath other in paths)
            {
                if (other == hold || other.Time > hold.EndTime || other.EndTime < hold.Time) continue;
                // The two are compared only while both last. For a hold from 1 s to 3 s and a tap
                // at 2 s, both ends are 2 s and all nine samples fall on it.
                double from = Math.Max(hold.Time, other.Time), to = Math.Min(hold.EndTime, other.EndTime);
                for (int i = 0; i <= 8; i++)
                {
                    double time = double.Lerp(from, to, i / 8.0);
                    (double left, double right) = hold.At(time);
                    (double otherLeft, double otherRight) = other.At(time);
                    // A gap of one whole lane is enough, and 0.999 allows for rounding. If the
                    // hold's right edge is at 5, a note from 6 passes and one from 5 does not. The
                    // break below ends the samples, so a pair gives one fault for each hold in it.
                    if (otherLeft - right > 0.999 || left - otherRight > 0.999) continue;
                    Add(time, "a note lies beside a hold without a free lane between them");
                    break;
                }
            }
        }
    }

    private void CheckEvents()
    {
        double[] skills = [.. TimesOf(EventType.Skill)];
        if (skills.Length != ChartEvents.SkillCount) faults.Add($"there are {skills.Length} skill marks, not {ChartEvents.SkillCount}");
        for (int i = 1; i < skills.Length; i++)
        {
            if (skills[i] - skills[i - 1] < ChartEvents.Distance) Add(skills[i], "a skill comes too soon after the one before");
        }

        // The patterns match only a list of exactly one time, so a missing or doubled mark ends in
        // the same message as a wrong order.
        if (TimesOf(EventType.FeverBegin) is not [var begin] || TimesOf(EventType.FeverStart) is not [var start] || start <= begin)
            faults.Add("there must be one beginning of the fever and, after it, one start");
        else if (start >= paths[^1].Time) faults.Add("no note comes after the fever's start");
    }

    private double[] TimesOf(EventType type) =>
        [.. chart.Events.Where(mark => mark.EventType == type)
            .Select(mark => (double)chart.Tempo.GetTimeFromBar(mark.Bar, mark.BarProgress))];

    private void CheckRichness()
    {
        List<NoteInfo> flicks = [.. chart.Points.Where(point => point.Category == NoteCategory.Flick)];
        Require(flicks.Select(flick => flick.Direction).Distinct().Count() == 3, "flicks to all three sides");
        Require(chart.Points.Any(point => point.Category == NoteCategory.Connection && !point.IsSkip), "a hold with a visible point");
        Require(chart.Points.Any(point => point.Category == NoteCategory.Hidden), "a hold with a hidden point");
        Require(chart.Points.Any(point => point.IsSkip && point.Category == NoteCategory.Connection), "a hold with a point on its curve");
        Require(chart.Points.Select(point => point.LineType).Distinct().Count() == 3, "both curves");
        Require(chart.Points.Any(point => point.Type == NoteType.Critical), "a critical note");
    }

    private void Require(bool found, string what)
    {
        if (!found) faults.Add($"it lacks {what}");
    }
}
