/*
 * Walks the chart's events once, turning skills into events directly and pairing each fever begin
 * with the next event that is neither. A begin that is never closed yields nothing, and a second
 * begin replaces the first. The result is sorted by time because LiveLogic stops at the first
 * event that is not yet due.
 */
namespace Velmo.SUS;

/// <summary>Makes the events of a chart, and marks the notes that charge its fever.</summary>
internal static class EventConverter
{
    private const float FeverCharge = 0.9f;

    public static EventBase[] Convert(Chart chart, NoteBase[] notes)
    {
        NoteBase[] judged = [.. notes.SelectMany(static note => note.NoteList).Where(static note => note.HasJudgment).OrderBy(static note => note.Time)];
        var events = new List<EventBase>();
        MusicScoreInfo? begin = null;
        foreach (EventInfo info in chart.Events)
        {
            MusicScoreInfo place = chart.Tempo.At(info.Bar, info.Rhythm, info.Beat);
            if (info.EventType == EventType.Skill) events.Add(new SkillEvent(place));
            else if (info.EventType == EventType.FeverBegin) begin = place;
            else if (begin is { } open)
            {
                AddFever(events, judged, open, place);
                begin = null;
            }
        }

        return [.. events.OrderBy(static it => it.MusicScoreInfo.time)];
    }

    /// <summary>The fever lasts for a tenth of all notes. Where none are left for it, there is no fever.</summary>
    private static void AddFever(List<EventBase> events, NoteBase[] judged, in MusicScoreInfo begin, in MusicScoreInfo start)
    {
        // Charging stops before the fever starts: from 10 to a start at 20, notes count up to but
        // not including 19.
        float from = begin.time, startTime = start.time, to = from + (startTime - from) * FeverCharge;
        // Integer division: 57 judged notes give a fever of 5, and fewer than 10 give none.
        // Returning here leaves every note unmarked.
        if (judged.Where(note => note.Time >= startTime).Take(judged.Length / 10).LastOrDefault() is not { } last) return;

        NoteBase[] charging = [.. judged.Where(note => from <= note.Time && note.Time < to)];
        foreach (NoteBase note in charging) note.IsFever = true;
        events.Add(new FeverBeginEvent(begin, charging.Length));
        events.Add(new FeverStartEvent(start));
        events.Add(new FeverEndEvent(last.MusicScoreInfo));
    }
}
