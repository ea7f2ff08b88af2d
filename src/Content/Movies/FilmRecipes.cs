/*
 * Turns songs and lessons into recipes for the build and exhibits to look at. Both take the
 * drawing as a function, so a film's pictures are not drawn while the lists are put together. A
 * recipe's function draws the whole movie and hands its bytes to MovieBundle, an exhibit's gives a
 * strip of moments.
 */
using System.Globalization;
using Velmo.Content.Concerts;
using Velmo.Content.Drawing;
using Velmo.Content.Music;

namespace Velmo.Content.Movies;

/// <summary>The movies of those songs whose pages ask for one, and those that show how to play.</summary>
internal static class FilmRecipes
{
    public static IEnumerable<Recipe> All() => [.. from song in SongReader.ReadAll() from movie in ShowReader.Read(song).Movies select Of(song, movie), .. Enum.GetValues<LessonKind>().Select(Of), MidnightFilm.Recipe];

    /// <summary>
    /// Takes each kind of movie for each song, even those that no show asks for.
    /// </summary>
    public static IEnumerable<Exhibit> Pictures() =>
        [.. Songs(), .. Enum.GetValues<LessonKind>().Select(static kind => Exhibit.Of($"films/lesson_{kind}".ToLowerInvariant(), new LessonFilm(kind).DrawStrip)), Exhibit.Of($"films/{MidnightFilm.Name}", MidnightFilm.DrawStrip)];

    private static IEnumerable<Exhibit> Songs() =>
        from song in SongReader.ReadAll()
        from movie in Enum.GetValues<SongMovie>()
        select Exhibit.Of($"films/{song.Name}_{movie}".ToLowerInvariant(), () =>
        {
            using var film = new SongFilm(song, movie);
            return film.DrawStrip();
        });

    private static Recipe Of(SongPage song, SongMovie movie)
    {
        string number = song.Id.ToString("0000", CultureInfo.InvariantCulture);
        // The number has four digits, so song 7 looks for its bundle under "0007".
        string bundle = movie == SongMovie.Tune ? AssetBundleNames.Get2DModeOriginalMVAssetBundleName(number) : AssetBundleNames.Get2DModeVelmoMVAssetBundleName(number);
        return new Recipe
        {
            Name = $"movie of {song.Name}, {movie}",
            Effort = 50,
            Make = output =>
            {
                using var film = new SongFilm(song, movie);
                MovieBundle.Add(output, bundle, film.Make());
            },
        };
    }

    /// <summary>
    /// The enum's order decides the name: Tap gives live_tutorial01, Flick live_tutorial04.
    /// </summary>
    private static Recipe Of(LessonKind kind) => new()
    {
        Name = $"movie of the lesson {kind}",
        Effort = 5,
        Make = output => MovieBundle.Add(output, AssetBundleNames.GetTutorialMovieName($"live_tutorial{(int)kind + 1:00}"), new LessonFilm(kind).Make()),
    };
}
