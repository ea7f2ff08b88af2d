namespace Velmo;

/// <summary>Tells how many notes of a kind a chart shows at once.</summary>
public static class NoteCrowd
{
    /// <summary>Notes that nobody plays go on past the judgement line for a tenth of their way, but not less than this.</summary>
    private const float LeastDelay = 0.15f;

    /// <param name="displayTime">Seconds that a note is in view before its time.</param>
    public static int Count(IReadOnlyList<NoteBase> chart, NoteCategory category, NoteType type, float displayTime)
    {
        float delay = MathF.Max(LeastDelay, displayTime * 0.11f);
        var changes = new List<(float Time, int By)>();
        foreach (INote note in chart.SelectMany(static it => it.ViewNoteList))
        {
            if (note.Category != category || note.Type != type) continue;
            changes.Add((note.MusicScoreInfo.time - displayTime, 1));
            changes.Add(((note.ChildNote ?? note).MusicScoreInfo.time + delay, -1));
        }

        int now = 0, most = 0;
        foreach ((_, int by) in changes.OrderBy(static it => it.Time)) most = Math.Max(most, now += by);
        return most;
    }
}
