using Velmo.Content.Music;

namespace Velmo.Content.Stories;

/// <summary>One part of a song as if there were no other: a chorus that begins out of silence.</summary>
internal static class Excerpt
{
    public static Score Of(Score song, Section part)
    {
        double start = part.Time;
        return new Score
        {
            Page = song.Page,
            Tempo = song.Tempo,
            // Steps stay as they are: by them everybody finds their chords.
            Sections = [part with { Time = 0, EndTime = part.EndTime - start }],
            Chords = song.Chords,
            Voice = [.. song.Voice.Where(sung => part.Holds(sung.Note.Step)).Select(sung => sung with { Note = Move(sung.Note) })],
            Lead = Take(song.Lead),
            Bass = Take(song.Bass),
            Drums = [.. song.Drums.Where(hit => part.Holds(hit.Step)).Select(hit => hit with { Time = Math.Max(0, hit.Time - start) })],
            Band = [.. song.Band.Select(band => band with { Notes = Take(band.Notes) })],
            Length = part.EndTime - start,
        };

        IReadOnlyList<Note> Take(IReadOnlyList<Note> notes) => [.. notes.Where(note => part.Holds(note.Step)).Select(Move)];

        Note Move(Note note) => note with { Time = Math.Max(0, note.Time - start), EndTime = note.EndTime - start };
    }

    public static Section ChorusOf(Score song) => song.Sections.First(static part => part.Kind == SectionKind.Chorus);
}
