using Velmo.Content.Music;

namespace Velmo.Content.Tests.Music;

public class ComposerTests
{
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
}
