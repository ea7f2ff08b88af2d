/*
 * Checks the music of stories: a chorus cut out of a composed song, and a loop made from a page.
 * The excerpt is compared with its section in the whole song, the loop with the length its tempo
 * demands.
 */
using Velmo.Content.Music;
using Velmo.Content.Stories;

namespace Velmo.Content.Tests;

public class StoryMusicTests
{
    [Fact]
    public void A_part_of_a_song_begins_at_once_and_keeps_nothing_of_the_rest()
    {
        Score song = Composer.Compose(StoryMusicRecipes.SongOf("mastnine"));
        Section chorus = Excerpt.ChorusOf(song);
        Score part = Excerpt.Of(song, chorus);
        Assert.Equal(chorus.EndTime - chorus.Time, part.Length, 6);
        Assert.Equal(0, part.Drums.Min(static hit => hit.Time), 0.05);
        // Times count from the start of the excerpt, not of the song.
        Assert.All(part.Voice, sung => Assert.InRange(sung.Note.Time, 0, part.Length));
        Assert.Equal(song.Voice.Count(sung => chorus.Holds(sung.Note.Step)), part.Voice.Count);
    }

    [Fact]
    public void Music_under_words_has_no_seam()
    {
        string text = EmbeddedText.Read("stories/Music/quiet.txt"), form = text.Split('\n').Single(static line => line.StartsWith("form:", StringComparison.Ordinal));
        float[] loop = StoryMusic.Make(SongReader.Read("quiet", text.Replace(form, "form: chorus:4", StringComparison.Ordinal))).Left;

        // Four bars of four beats at 96 a minute are 16 * 0.625 = 10 s, to the sample.
        Assert.Equal(4 * 4 * StereoSound.Rate * 60 / 96, loop.Length);
        Assert.InRange(BendAt(0), 0, Enumerable.Range(loop.Length - 2400, 4800).Max(BendAt));

        // Adding the length keeps the index from going negative: at 0 it takes the last two
        // samples.
        float BendAt(int i) => Math.Abs(loop[i % loop.Length] - (2 * loop[(i + loop.Length - 1) % loop.Length]) + loop[(i + loop.Length - 2) % loop.Length]);
    }
}
