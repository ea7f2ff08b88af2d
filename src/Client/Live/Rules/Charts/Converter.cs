/*
 * Turns a chart text into linked note objects and the events that go with them. Convert keeps a
 * fixed order: each point first gets its index as id, which Create looks up, then CreateNotes
 * fills noteOfPoint, which JoinPairs reads. Events come last because making them also marks the
 * finished notes.
 */
namespace Velmo.SUS;

/// <summary>Makes the notes and events of a live out of the text of a chart. Each chart needs a converter of its own.</summary>
public sealed class Converter(LiveBundleBuildData data)
{
    private readonly Dictionary<NoteInfo, int> ids = [];
    private readonly Dictionary<NoteInfo, NoteBase> noteOfPoint = [];
    private Chart chart = null!;

    /// <exception cref="FormatException">The text is no chart.</exception>
    public MusicScore Convert(string musicScoreData)
    {
        chart = ChartReader.Read(musicScoreData);
        foreach (NoteInfo point in chart.Points) ids.Add(point, ids.Count);
        NoteBase[] notes = CreateNotes();
        JoinPairs();
        return new MusicScore(chart.Tempo, notes, EventConverter.Convert(chart, notes));
    }

    /// <summary>
    /// Lets a LongNote be made only where there is an end, which Complete relies on when it reads
    /// note.End.
    /// </summary>
    private static NoteCategory CategoryOf(ChartNote note)
    {
        if (note.Start.Category != NoteCategory.Long || note.End is not null) return note.Start.Category;
        LogUtility.LogError("A hold in bar {0} has no end: it is played as a tap", note.Start.Bar);
        return NoteCategory.Normal;
    }

    private NoteBase[] CreateNotes()
    {
        List<ChartNote> joined = chart.Join(data.longNoteComboBeat);
        // Every start gets its note before any hold is completed, so a hold ending on a point that
        // also starts a note finds that note instead of making a second one.
        foreach (ChartNote note in joined) noteOfPoint.Add(note.Start, Create(note.Start, CategoryOf(note), note.Start.Type));
        foreach (ChartNote note in joined)
            if (noteOfPoint[note.Start] is LongNote hold) Complete(hold, note);
        // A tap that became the end of a hold is left out here, as it is reached through the hold.
        return [.. joined.Select(note => noteOfPoint[note.Start]).Where(static note => note is not NormalNote { ParentNote: not null })];
    }

    private void Complete(LongNote hold, ChartNote note)
    {
        // Points take the type of the hold, while its end keeps its own. The cast throws if a
        // point's category yields another kind of note.
        foreach (NoteInfo point in note.Points) hold.AddConnectionNote((ConnectionNote)Create(point, point.Category, hold.Type));
        foreach (MusicScoreInfo tick in note.Ticks) hold.AddHoldCombo(new LongHoldCombo(tick, hold.Type));

        NoteInfo last = note.End!;
        if (!noteOfPoint.TryGetValue(last, out NoteBase? end)) noteOfPoint.Add(last, end = Create(last, last.Category, last.Type));
        hold.SetChildNote(end);
        end.SetParentNote(hold);
        hold.PlaceSkipPoints();
    }

    private NoteBase Create(NoteInfo point, NoteCategory category, NoteType type)
    {
        MusicScoreInfo place = chart.PlaceOf(point);
        // Both lanes are inclusive: lane 3 with width 2 covers 3 to 4.
        int id = ids[point], left = point.Lane, right = point.Lane + point.Width - 1;
        return category switch
        {
            NoteCategory.Normal => new NormalNote(place, id, left, right, type, data),
            NoteCategory.Flick => new FlickNote(place, id, left, right, type, point.Direction, data),
            NoteCategory.Long => new LongNote(place, id, left, right, type, point.LineType, data),
            NoteCategory.Connection => new ConnectionNote(place, id, left, right, type, point.LineType) { IsSkip = point.IsSkip },
            NoteCategory.Hidden => new HiddenConnectionNote(place, id, left, right, type, point.LineType) { IsSkip = point.IsSkip },
            _ => new SkipNote(place, id, type),
        };
    }

    /// <summary>Of three notes at one time the first two are a pair, and the last two.</summary>
    private void JoinPairs()
    {
        // Only neighbouring playable points are compared. With A, B and C at one time, B points to
        // A and then to C, while A and C both point to B.
        NoteBase? before = null;
        foreach (NoteInfo point in chart.Points)
        {
            if (point.Category is not (NoteCategory.Normal or NoteCategory.Long or NoteCategory.Flick)) continue;
            NoteBase note = noteOfPoint[point];
            if (before is not null && before.Time == note.Time) (before.PairNote, note.PairNote) = (note, before);
            before = note;
        }
    }
}
