/*
 * Turns the directing lines of a song's page into a ShowPage. Read is the way in: it makes a
 * reader for one song and asks it for each wish through Line, or through ByPassage, which calls
 * Line once for each passage that has one. The small parsers beside them complain with a
 * FormatException, and Line adds the song and the line to it. Whatever Line finds is noted, so
 * that Read can refuse lines that nothing asked for.
 */
using Velmo.Content.Music;
using Velmo.Content.Stages;
using Velmo.Engine;

namespace Velmo.Content.Concerts;

/// <summary>Understands the lines of a song's page that direct its show: "stage: festival dusk", "dance chorus: point wave heart jump".</summary>
internal sealed class ShowReader
{
    private readonly SongPage song;
    private readonly IReadOnlyDictionary<string, string> lines;
    /// <summary>
    /// Names of the lines that were asked for and found; Read holds them against all lines at the
    /// end.
    /// </summary>
    private readonly HashSet<string> read = [];

    private ShowReader(SongPage song) => (this.song, lines) = (song, song.Show);

    /// <exception cref="InvalidDataException">Names the song, the line and the word that nobody knows.</exception>
    public static ShowPage Read(SongPage song)
    {
        var reader = new ShowReader(song);
        var page = new ShowPage
        {
            Venue = reader.Line("stage", Venue.Parse) ?? Venue.HomeOf(song),
            Dancers = reader.Line("dancers", ReadDancers, ShowPage.MostDancers),
            Dances = reader.ByPassage("dance", ReadSteps),
            Band = reader.Line("band", static words => Known(words, Instrument.All.Keys, "instrument").Select(static word => Instrument.All[word]).ToArray()) ?? [],
            DancesOfMen = reader.ByPassage("dance", ReadSteps, " men"),
            Cameras = reader.ByPassage("camera", static words => Known(words, ShotBook.Shots.Keys, "shot")),
            Lights = reader.ByPassage("lights", LightWish.Parse),
            Props = reader.Line("props", static words => Known(words, SongProp.All.Select(static prop => prop.Word), "prop").Select(static word => SongProp.All.Single(prop => prop.Word == word)).ToArray()) ?? [],
            Frame = reader.Line("frame", static words => Known(words, LensFrame.Words, "frame")[0]),
            Penlights = reader.Line("penlights", ReadPenlights) ?? [],
            Movies = reader.Line("movie", ReadMovies) ?? [],
        };
        // Has to come after the page is filled, since only that fills the set of read lines.
        // "dance chorsu" is asked for by nobody, so it stops here instead of being silently
        // ignored.
        return reader.lines.Keys.FirstOrDefault(line => !reader.read.Contains(line)) is { } strange
            ? throw new InvalidDataException($"{song.Name}: \"{strange}\" directs nothing; passages are {string.Join(", ", Enum.GetNames<PassageKind>()).ToLowerInvariant()}")
            : page;
    }

    /// <summary>
    /// "3" gives 3, while "0", "6", "three" and "3 4" are refused.
    /// </summary>
    private static int ReadDancers(string[] words) =>
        words is [{ } word] && int.TryParse(word, out int count) && count is > 0 and <= ShowPage.MostDancers
            ? count
            : throw new FormatException($"write a number from 1 to {ShowPage.MostDancers}");

    /// <summary>
    /// What Find returns is dropped: the page keeps the words themselves, in their order.
    /// </summary>
    private static string[] ReadSteps(string[] words)
    {
        StepLibrary.Find(string.Join(',', words));
        return words;
    }

    /// <summary>
    /// "singers" alone gives an empty list, the same as no line. Of more than three colours the
    /// first three count, but all are checked.
    /// </summary>
    private static Color[] ReadPenlights(string[] words) =>
        words is ["singers"] ? [] : [.. Known(words, LightNames.Colors.Keys, "colour").Take(3).Select(static word => LightNames.Colors[word])];

    /// <summary>
    /// Names are compared in small letters, so "tune" is known and "Tune" is not.
    /// </summary>
    private static SongMovie[] ReadMovies(string[] words) => Array.ConvertAll(
        Known(words, Enum.GetNames<SongMovie>().Select(static name => name.ToLowerInvariant()), "movie"), static word => Enum.Parse<SongMovie>(word, ignoreCase: true));

    /// <summary>
    /// Hands the same words back, so that callers can go on with them.
    /// </summary>
    private static string[] Known(string[] words, IEnumerable<string> known, string what) =>
        words.FirstOrDefault(word => !known.Contains(word)) is { } strange
            ? throw new FormatException($"\"{strange}\" is no {what}; there are {string.Join(", ", known)}")
            : words;

    private T? Line<T>(string word, Func<string[], T> parse, T? otherwise = default)
    {
        if (!lines.TryGetValue(word, out string? text)) return otherwise;
        read.Add(word);
        try
        {
            // The empty case throws inside the try, so it is reported like any other fault. No
            // parser gets an empty array, which the [0] of the frame relies on.
            return parse(text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries) is { Length: > 0 } words ? words : throw new FormatException("it is empty"));
        }
        catch (FormatException fault)
        {
            throw new InvalidDataException($"{song.Name}, {word}: {fault.Message}", fault);
        }
    }

    private Dictionary<PassageKind, T> ByPassage<T>(string word, Func<string[], T> parse, string whose = "")
    {
        var found = new Dictionary<PassageKind, T>();
        foreach (PassageKind kind in Enum.GetValues<PassageKind>())
        {
            // For "dance", End and " men" this is "dance end men".
            string line = $"{word} {kind}{whose}".ToLowerInvariant();
            // Without this check a missing line would be stored as a default value, and StepBook
            // would take it for a wish.
            if (lines.ContainsKey(line)) found.Add(kind, Line(line, parse)!);
        }

        return found;
    }
}
