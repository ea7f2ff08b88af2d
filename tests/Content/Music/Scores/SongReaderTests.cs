/*
 * Changes single pieces of one real song page and reads it again under the name "mine". Some
 * changes must be refused with a message that names the fault, some must leave the music alone,
 * and one must change tempo and pitch in the composed score.
 */
using Velmo.Content.Music;

namespace Velmo.Content.Tests.Music;

public class SongReaderTests
{
    private static string Page => SongReader.ReadAll().Single(page => page.Name == "greenhouse_weather").Text;

    /// <summary>
    /// Each case gives the right text, the wrong one and a part of the message. A note cut from 4
    /// to 3 leaves 15 sixteenths of a bar's 16.
    /// </summary>
    [Theory]
    [InlineData("key: G", "key: H", "key: \"H\" is no note")]
    [InlineData("tempo: 96", "", "\"tempo\" is missing")]
    [InlineData("style: folk", "style: polka", "\"polka\" is no style")]
    [InlineData("5,:2 7,:2 1:4", "5,:2 7,:2 1:3", "has 15 sixteenths")]
    [InlineData("hook: G Bm7", "hook: G Bx7", "\"Bx7\" is no chord")]
    [InlineData("hook: ga ra su", "hook: ga ra", "17 syllables for 18 notes")]
    [InlineData("verse: fu ru i", "verse: fu ru xi", "\"xi\" is no syllable")]
    [InlineData("hush: 4", "hash: 4", "\"hash\" means nothing")]
    [InlineData("form: intro:4", "form: prelude:4", "\"prelude:4\" is no section")]
    [InlineData("build: x--xx-x---x-xx--", "build: x-x-x-", "are no whole bars")]
    public void A_slip_is_named_with_its_line(string right, string wrong, string message)
    {
        // Replace does nothing when the text is not found; this tells an outdated case from a slip
        // that went unnoticed.
        Assert.Contains(right, Page);
        var error = Assert.Throws<InvalidDataException>(() => SongReader.Read("mine", Page.Replace(right, wrong)));
        Assert.StartsWith("mine", error.Message);
        Assert.Contains(message, error.Message);
    }

    [Fact]
    public void What_directs_the_show_changes_nothing_about_the_music()
    {
        SongPage page = SongReader.Read("mine", $"camera verse: still\n\n# calmer\n{Page}");

        // The camera line, the blank line and the remark are all gone from the text, which equals
        // the page without them.
        Assert.Equal(Page, page.Text);
        Assert.Equal("still", page.Show["camera verse"]);
    }

    [Fact]
    public void A_name_that_no_address_can_hold_is_refused() =>
        Assert.Throws<InvalidDataException>(() => SongReader.Read("Nachtfähre 2", Page));

    [Fact]
    public void A_form_changes_tempo_and_height()
    {
        Score score = Composer.Compose(SongReader.Read("mine",
            Page.Replace("form: intro:4 verse:8 build:4 chorus:8", "form: intro:4 verse:8 build:4 chorus:8@120+2")));

        Section verse = score.Sections[1], chorus = score.Sections[3];
        // Four beats at 96 a minute last 4 * 60 / 96 = 2.5 s; at 120 they last 2 s.
        Assert.Equal(2.5, score.TimeOfBar(verse.FirstBar + 1) - verse.Time, 9);
        Assert.Equal(2, score.TimeOfBar(chorus.FirstBar + 1) - chorus.Time, 9);
        // "+2" lifts the chorus by two semitones, so its first chord G becomes A and the first
        // note sung rises with it.
        Assert.Equal("A", score.ChordAt(chorus.Step).Chord.Name);
        Assert.Equal(score.Page.Hook.Notes[0].Pitch + 2, score.Voice.First(sung => sung.Note.Step >= chorus.Step).Note.Pitch);
    }
}
