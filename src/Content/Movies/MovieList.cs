/*
 * Reads the list of movies into pairs of song and kind, one for each word after a song's name.
 * Lines that begin with # are left out.
 */
using Velmo.Content.Drawing;
using Velmo.Content.Music;

namespace Velmo.Content.Movies;

/// <summary>Which songs have a drawn movie: lines such as "antenna_bouquet: singers tune".</summary>
internal static class MovieList
{
    /// <summary>
    /// Reads and checks the text anew each time it is gone through.
    /// </summary>
    public static IEnumerable<(SongPage Song, SongMovie Movie)> All => Read(EmbeddedText.Read("movies/songs.txt"));

    /// <exception cref="InvalidDataException">Names the line and the word that nobody knows.</exception>
    public static IEnumerable<(SongPage Song, SongMovie Movie)> Read(string text)
    {
        // Runs only as the result is enumerated, so a bad line throws after the pairs before it
        // were given out.
        IReadOnlyList<SongPage> songs = SongReader.ReadAll();
        foreach (string line in TraitsReader.Lines(text).Where(static line => line[0] != '#'))
        {
            string[] words = line.Split([':', ' '], StringSplitOptions.RemoveEmptyEntries);
            SongPage song = songs.FirstOrDefault(song => song.Name == words[0]) ?? throw new InvalidDataException($"Movies: there is no song \"{words[0]}\"");
            foreach (string word in words[1..])
            {
                // TryParse also takes numbers, so IsDefined turns away those that stand for no
                // movie.
                yield return Enum.TryParse(word, ignoreCase: true, out SongMovie movie) && Enum.IsDefined(movie)
                    ? (song, movie)
                    : throw new InvalidDataException($"Movies of {song.Name}: \"{word}\" is none; there are {string.Join(" and ", Enum.GetNames<SongMovie>()).ToLowerInvariant()}");
            }
        }
    }
}
