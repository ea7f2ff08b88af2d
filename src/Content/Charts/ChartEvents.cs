using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>Where skills fire and the fever comes, as steps of the song.</summary>
internal sealed record ChartEvents(IReadOnlyList<int> Skills, int FeverBegin, int FeverStart)
{
    public const int SkillCount = 5;

    /// <summary>Seconds from one skill to the next, at least.</summary>
    public const double Distance = 8;

    /// <param name="first">The step of the first note.</param>
    public static ChartEvents Of(Score score, int first)
    {
        Section last = score.Sections.Last(section => section.IsChorus);
        Section before = score.Sections[score.Sections.ToList().IndexOf(last) - 1];
        int end = score.Sections[^1].Step;
        // Bar lines that share the song evenly, the last one early enough for its skill to matter.
        int distance = BarLine((end - first) / (double)SkillCount);
        while (score.Tempo.TimeOf(end) - score.Tempo.TimeOf(end - distance) < Distance) distance += Score.StepsPerBar;
        int[] skills = [.. Enumerable.Range(0, SkillCount).Select(i => end - Score.StepsPerBar - ((SkillCount - 1 - i) * distance))];
        return new ChartEvents(skills, before.Step, last.Step);
    }

    private static int BarLine(double step) => (int)Math.Round(step / Score.StepsPerBar) * Score.StepsPerBar;
}
