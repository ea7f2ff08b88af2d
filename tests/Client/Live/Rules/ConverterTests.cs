/*
 * Checks how the text of a chart becomes notes and events. Each test hands a few lines to Convert
 * and compares the notes, their links or the events of the score that comes back. A bar lasts two
 * seconds here, and the pairs of characters after the colon are spread evenly over it: in 1314 the
 * second pair falls at 3 s. The second character of a pair gives the width, so 13 covers lanes 0
 * to 2. Describe and Number turn notes into text, so that one string can hold a whole expected
 * chart.
 */
namespace Velmo.Client.Tests;

public sealed class ConverterTests : LiveTest
{
    [Theory]
    [InlineData("#00112:1314", "0 Normal 2 0-2, 1 Normal 3 0-3")]
    [InlineData("#00012:11\n#00052:11", "0 Flick 0 0-0")]
    [InlineData("#001320:13002300", "0 Long 2 0-2 [Combo 2.25, Combo 2.5, Combo 2.75, Long 3]")]
    [InlineData("#001320:13332300\n#00152:001100", "0 Long 2 0-2 [Combo 2.25, Connection 2.5, Combo 2.5, Combo 2.75, Long 3], 2 Flick 2.66 0-0")]
    [InlineData("#001320:1300\n#001320:0000000023\n#00152:0000000011", "0 Long 2 0-2 [Combo 2.25, Combo 2.5, Combo 2.75, Combo 3, Combo 3.25, Combo 3.5, Flick 3.6]")]
    [InlineData("#00012:31", "0 Skip 0 0-11")]
    public void Marks_become_notes(string lines, string expected) => Assert.Equal(expected, string.Join(", ", Convert(lines).NoteArray.Select(Describe)));

    [Fact]
    public void Marks_of_a_critical_hold_are_critical()
    {
        // The critical tap at the start of the hold becomes no note of its own, which is why a
        // single note is left.
        NoteBase hold = Assert.Single(Convert("#000320:13332300\n#00012:21").NoteArray);
        Assert.All(hold.NoteList, note => Assert.Equal(NoteType.Critical, note.Type));
    }

    [Fact]
    public void A_hold_without_an_end_is_a_tap()
    {
        Assert.Equal("0 Normal 2 0-2", Describe(Assert.Single(Convert("#001320:13").NoteArray)));
        Assert.Contains("bar 1", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_hold_that_continues_another_ends_it()
    {
        // The second 13 comes at 1 s, while the first hold is still open. It closes that one and
        // opens the next, which 23 ends at 2 s.
        NoteBase[] notes = Convert("#000320:1313\n#001320:23").NoteArray;
        Assert.Equal(2, notes.Length);
        Assert.Same(notes[1], notes[0].ChildNote);
        Assert.Same(notes[0], notes[1].ParentNote);
    }

    [Fact]
    public void Notes_at_one_time_are_pairs_and_three_are_a_chain()
    {
        // Two taps and a hold begin at 0 s; the hold ends at 1 s, together with the last tap.
        NoteBase[] notes = Convert("#00012:11\n#00014:11\n#000360:11002100\n#00012:0011").NoteArray;
        // A note has room for one partner only: the first and the third point to the middle one,
        // and that points on to the third.
        Assert.Equal([notes[1], notes[2], notes[1]], notes[..3].Select(note => note.PairNote));
        Assert.Same(notes[3], notes[2].ChildNote!.PairNote);
    }

    /// <summary>Halfway in time the curve has gone a quarter or three quarters of the way; the width follows the time.</summary>
    [Theory]
    [InlineData("", 4f, 6f)]
    [InlineData("#00052:21", 2f, 4f)]
    [InlineData("#00052:51", 6f, 8f)]
    public void A_skip_point_lies_on_the_curve(string curve, float left, float right)
    {
        // The hold moves from lanes 0-2 at 0 s to lanes 8-10 at 1 s, and its point is at 0.5 s. A
        // quarter of the 8 lanes puts the left edge at 2, half at 4 and three quarters at 6,
        // although the point is written on lane 0.
        NoteBase hold = Assert.Single(Convert($"#00012:00310000\n#000320:13310000\n#0003a0:00002300\n{curve}").NoteArray);
        INote point = Assert.Single(hold.ViewNoteList, note => note.IsSkip);
        Assert.Equal((left, right), (point.LaneStartF, point.LaneEndF));
    }

    [Fact]
    public void Fever_marks_the_notes_that_charge_it()
    {
        // 100 notes, one each fifth of a second from 0 to 20 s.
        string taps = string.Concat(Enumerable.Range(0, 10).Select(bar => $"#{bar:000}12:{string.Concat(Enumerable.Repeat("11", 10))}\n"));
        // From 4 s up to 14 s there are 50 taps. 45 of them are marked, the last at 4 + 44 * 0.2 =
        // 12.8 s. The end falls on the tenth tap counted from 14 s, at 15.8 s.
        MusicScore score = Convert($"{taps}#0021f:11\n#0071f:21\n#00512:41");
        Assert.Equal(
            ["FeverBeginEvent 4", "SkillEvent 10", "FeverStartEvent 14", "FeverEndEvent 15.8"],
            score.EventArray.Select(it => FormattableString.Invariant($"{it.GetType().Name} {it.MusicScoreInfo.time:0.##}")));
        NoteBase[] fever = [.. score.NoteArray.Where(note => note.IsFever)];
        Assert.Equal((45, 4f, 12.8f), (fever.Length, fever[0].Time, fever[^1].Time));
    }

    [Fact]
    public void A_fever_without_notes_to_end_it_is_none()
    {
        // The last tap is at 1.5 s and the fever would start at 2 s, so both of its marks leave no
        // event.
        MusicScore score = Convert("#00012:11111111\n#0001f:11\n#0011f:21");
        Assert.Empty(score.EventArray);
        Assert.DoesNotContain(score.NoteArray, note => note.IsFever);
    }

    private static string Describe(NoteBase note)
    {
        string parts = note.NoteList.Count == 1 ? "" : $" [{string.Join(", ", note.NoteList.Skip(1).Select(part => $"{part.Category} {Number(part.Time)}"))}]";
        return $"{note.Id} {note.Category} {Number(note.Time)} {note.LaneStart}-{note.LaneEnd}{parts}";
    }

    /// <summary>
    /// Cuts to two places instead of rounding, so 2.667 reads 2.66. The added 0.01 keeps a float
    /// that lies a hair under a hundredth from losing a whole one.
    /// </summary>
    private static string Number(float time) => (MathF.Floor(time * 100 + 0.01f) / 100).ToString(System.Globalization.CultureInfo.InvariantCulture);
}
