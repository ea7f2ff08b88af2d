using Kt;

namespace Velmo.SUS;

/// <summary>Makes the notes and events of a live out of the text of a chart.</summary>
public sealed class Converter(LiveBundleBuildData data)
{
    private readonly Dictionary<NoteInfo, NoteBase> noteOfPoint = [];

    /// <exception cref="FormatException">The text is no chart.</exception>
    public MusicScore Convert(string musicScoreData)
    {
        Chart chart = ChartReader.Read(musicScoreData);
        NoteBase[] notes = CreateNotes(chart);
        return new MusicScore(chart.Tempo, notes, EventConverter.Convert(chart, notes));
    }

    private NoteBase[] CreateNotes(Chart chart)
    {
        var ids = new Dictionary<NoteInfo, int>();
        foreach (NoteInfo point in chart.Points) ids.Add(point, ids.Count);

        List<ChartNote> joined = chart.Join(data.longNoteComboBeat);
        foreach (ChartNote note in joined) noteOfPoint.Add(note.Start, Create(note.Start, isEndless: note.End is null));
        foreach (ChartNote note in joined)
            if (noteOfPoint[note.Start] is LongNote hold) Complete(hold, note);
        JoinPairs(chart);
        return [.. joined.Select(note => noteOfPoint[note.Start]).Where(static note => note is not NormalNote { ParentNote: not null })];

        NoteBase Create(NoteInfo point, bool isEndless = false)
        {
            MusicScoreInfo place = chart.PlaceOf(point);
            int id = ids[point], left = point.Lane, right = point.Lane + point.Width - 1;
            if (point.Category == NoteCategory.Long && isEndless) LogUtility.LogError("A hold in bar {0} has no end: it is played as a tap", point.Bar);
            return point.Category switch
            {
                NoteCategory.Long when !isEndless => new LongNote(place, id, left, right, point.Type, point.LineType, data),
                NoteCategory.Normal or NoteCategory.Long => new NormalNote(place, id, left, right, point.Type, data),
                NoteCategory.Flick => new FlickNote(place, id, left, right, point.Type, point.Direction, data),
                _ => new SkipNote(place, id, point.Type),
            };
        }

        void Complete(LongNote hold, ChartNote note)
        {
            foreach (NoteInfo point in note.Points)
            {
                MusicScoreInfo place = chart.PlaceOf(point);
                int id = ids[point], left = point.Lane, right = point.Lane + point.Width - 1;
                hold.AddConnectionNote(point.Category == NoteCategory.Hidden
                    ? new HiddenConnectionNote(place, id, left, right, hold.Type, point.LineType) { IsSkip = point.IsSkip }
                    : new ConnectionNote(place, id, left, right, hold.Type, point.LineType) { IsSkip = point.IsSkip });
            }

            foreach (MusicScoreInfo tick in note.Ticks) hold.AddHoldCombo(new LongHoldCombo(tick, hold.Type));
            if (!noteOfPoint.TryGetValue(note.End!, out NoteBase? end)) noteOfPoint.Add(note.End!, end = Create(note.End!));
            hold.SetChildNote(end);
            end.SetParentNote(hold);
            hold.PlaceSkipPoints();
        }
    }

    /// <summary>Of three notes at one time the first two are a pair, and the last two.</summary>
    private void JoinPairs(Chart chart)
    {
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
