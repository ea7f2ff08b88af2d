/*
 * Composes the songs and checks the scores without making any sound. One test holds each song to
 * the report's rules, its length and its timing; the other adds a verse after the last chorus of
 * one song and looks at who still plays there.
 */
using Velmo.Content.Music;

namespace Velmo.Content.Tests.Music;

public class ComposerTests
{
    /// <summary>
    /// VerseTests takes its cases from here too, so this has to stay public and static.
    /// </summary>
    public static TheoryData<string> Songs => [.. SongReader.ReadAll().Select(page => page.Name)];

    [Theory]
    [MemberData(nameof(Songs))]
    public void Every_song_keeps_the_rules_of_tune_and_harmony(string name)
    {
        Score score = Composer.Compose(SongReader.ReadAll().Single(page => page.Name == name));

        Assert.Empty(ScoreReport.Of(score).Faults());
        Assert.InRange(score.Length, 90, 140);
        Assert.All(score.Voice, sung => Assert.Equal(score.Tempo.TimeOf(sung.Note.Step), sung.Note.Time));
    }

    [Fact]
    public void What_is_told_after_the_last_chorus_is_sung_almost_alone()
    {
        SongPage page = SongReader.ReadAll().Single(page => page.Name == "greenhouse_weather");
        // Four bars of verse are put between the last chorus and the end.
        Score score = Composer.Compose(SongReader.Read("mine", page.Text.Replace("last:12 end:2", "last:12 verse:4 end:2")));
        Section last = score.Sections.Single(section => section.Kind == SectionKind.Last);

        Assert.Contains(score.Voice, sung => sung.Note.Step >= last.EndStep);
        // This also holds if no drum is hit there at all.
        Assert.All(score.Drums.Where(hit => hit.Step >= last.EndStep), hit => Assert.Equal(score.Page.Style.Hats, hit.Drum));
        // Exactly one part of the band may have notes after the chorus, not none.
        Assert.Single(score.Band, part => part.Notes.Any(note => note.Step >= last.EndStep));
    }
}
