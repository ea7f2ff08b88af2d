/*
 * Turns a score into the timed notes and parts of a SongVoice. Sung notes are taken in the score's
 * order, because a held one lengthens whichever note was written last; passages become parts on
 * their own.
 */
using Velmo.Content.Concerts;
using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>Writes down what lips need to know of a song.</summary>
internal static class VoiceRecord
{
    private const int TurnBars = 4;

    public static SongVoice Of(Score score)
    {
        var notes = new List<SongVoiceNote>();
        foreach (SungNote sung in score.Voice)
        {
            Section section = score.SectionAt(sung.Note.Step);
            bool isForAll = section.IsChorus && !score.IsHushed(sung.Note.Step);
            if (sung.Syllable == SungNote.Held && notes.Count > 0)
            {
                // A held syllable with no note before it never gets here and becomes a note of its
                // own.
                notes[^1].end = (float)sung.Note.EndTime;
                continue;
            }

            // Turn is -1 where all sing and 0 in a hushed chorus; elsewhere it counts blocks of
            // four bars, so the sixth bar of a verse gives 5 / 4 = 1.
            notes.Add(new SongVoiceNote
            {
                time = (float)sung.Note.Time, end = (float)sung.Note.EndTime, vowel = sung.Syllable.Length > 0 ? sung.Syllable[^1] : 'a',
                turn = isForAll ? -1 : section.IsChorus ? 0 : (sung.Note.Step - section.Step) / (TurnBars * Score.StepsPerBar),
            });
        }

        return new SongVoice { parts = [.. Passage.Of(score).Select(PartOf)], notes = [.. notes] };
    }

    /// <summary>
    /// Intro and End are matched first, so they get 0 whatever IsChorus says.
    /// </summary>
    private static SongVoicePart PartOf(Passage passage) => new()
    {
        time = (float)passage.Start, beat = (float)passage.Beat,
        lift = passage.Kind switch { PassageKind.Intro or PassageKind.End => 0, _ when passage.IsChorus => 2, _ => 1 },
    };
}
