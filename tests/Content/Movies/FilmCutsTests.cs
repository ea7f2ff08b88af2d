/*
 * Composes each song, cuts it into film shots and walks through them in order. The variable end
 * carries the last frame of one shot to the next, which must start exactly there, so gaps and
 * overlaps both fail.
 */
using Velmo.Content.Concerts;
using Velmo.Content.Movies;
using Velmo.Content.Music;

namespace Velmo.Content.Tests;

public sealed class FilmCutsTests
{
    public static TheoryData<string> Songs => [.. SongReader.ReadAll().Select(static song => song.Name)];

    [Theory]
    [MemberData(nameof(Songs))]
    public void Shots_leave_no_gap_last_long_enough_and_show_whoever_sings(string name)
    {
        Score score = Composer.Compose(SongReader.ReadAll().First(song => song.Name == name));
        int end = 0;
        foreach (FilmShot shot in FilmCuts.Of(score))
        {
            Assert.Equal(end, shot.Start);
            // Frames become seconds here; only a shot of the end may be as short as 1 s.
            Assert.InRange((shot.End - shot.Start) / (double)SongFilm.Rate, shot.Passage.Kind == PassageKind.End ? 1 : 3.5, 14);
            Assert.Equal(shot.Singers.Distinct().Count(), shot.Singers.Length);
            if (shot.Singers.Length > 0) Assert.Equal(shot.Leader, shot.Singers[0]);
            end = shot.End;
        }

        // The cast drops a last fraction of a frame.
        Assert.Equal((int)(score.Length * SongFilm.Rate), end);
    }
}
