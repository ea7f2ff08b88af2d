/*
 * Checks how a verse gets its tune: how a motif is changed from phrase to phrase, how a note bends
 * to its chord, and whether a composed verse repeats itself too often. The first two tests call
 * the motif and the chord directly; the last one composes each song.
 */
using Velmo.Content.Music;

namespace Velmo.Content.Tests.Music;

public class VerseTests
{
    /// <summary>
    /// The motif has four moves for notes 1 to 4; notes 0 and 5 are free. Backwards reverses the
    /// order and the signs, so 2 0 -1 3 becomes -3 1 0 -2. Widened takes each move one further from
    /// zero and leaves 0 alone.
    /// </summary>
    [Theory]
    [InlineData(PhraseTurn.Again, "free 2 0 -1 3 free")]
    [InlineData(PhraseTurn.UpsideDown, "free -2 0 1 -3 free")]
    [InlineData(PhraseTurn.Backwards, "free -3 1 0 -2 free")]
    [InlineData(PhraseTurn.CutShort, "free 2 0 free free free")]
    [InlineData(PhraseTurn.Widened, "free 3 0 -2 4 free")]
    public void A_phrase_takes_up_the_first_one_changed(PhraseTurn turn, string moves)
    {
        var motif = new Motif([2, 0, -1, 3]);

        Assert.Equal(moves, string.Join(' ', Enumerable.Range(0, 6).Select(note => motif.MoveTo(note, turn)?.ToString() ?? "free")));
    }

    /// <summary>
    /// Gm has an A# that D major lacks, so B is sung as A#. C brings nothing foreign to G, so B
    /// stays.
    /// </summary>
    [Theory]
    [InlineData("D", "Gm", "B", "A#")]
    [InlineData("Dm", "A7", "C", "C#")]
    [InlineData("Dm", "A7", "D", "D")]
    [InlineData("Gm", "Abmaj7", "A", "G#")]
    [InlineData("G", "C", "B", "B")]
    public void The_voice_borrows_what_its_chord_borrows(string key, string chord, string note, string sung)
    {
        int pitch = 60 + PitchName.Parse(note);

        Assert.Equal(60 + PitchName.Parse(sung), Chord.Parse(chord).Colour(pitch, Key.Parse(key)));
    }

    [Theory]
    [MemberData(nameof(ComposerTests.Songs), MemberType = typeof(ComposerTests))]
    public void A_verse_never_sings_one_bar_three_times(string name)
    {
        Score score = Composer.Compose(SongReader.ReadAll().Single(page => page.Name == name));
        Section verse = score.Sections.First(section => section.Kind == SectionKind.Verse);

        // A bar becomes a text of places and pitches; words and lengths of notes do not count.
        IEnumerable<string> bars = score.Voice.Select(sung => sung.Note).Where(note => verse.Holds(note.Step))
            .GroupBy(note => note.Step / Score.StepsPerBar)
            .Select(bar => string.Join(' ', bar.Select(note => (note.Step % Score.StepsPerBar, note.Pitch))));
        Assert.All(bars.GroupBy(bar => bar), same => Assert.InRange(same.Count(), 1, 2));
    }
}
