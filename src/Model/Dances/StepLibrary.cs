/*
 * Reads the step texts embedded in the assembly and turns them into one dictionary of dance steps
 * by name, built at first use and then kept. The hand places come first, since StepReader looks
 * them up while it reads the steps. StepReader in turn uses Lines and Number from here, so both
 * kinds of text share the same rules for comments, blank lines and numbers.
 */
using System.Globalization;

namespace Velmo;

/// <summary>All steps that dances are put together from, read from the texts beside this class.</summary>
public static class StepLibrary
{
    private const string Folder = "dances/";

    private static readonly string[] Files = ["verse", "chorus", "slow", "still", "last", "band"];

    /// <summary>
    /// A damaged text shows at the first use of All, not at start-up, and Lazy throws that same
    /// exception again at each later use.
    /// </summary>
    private static readonly Lazy<IReadOnlyDictionary<string, DanceStep>> Steps = new(static () =>
    {
        var reader = new StepReader(HandSpots(Read("hands")));
        // A step name may occur once across all files: ToDictionary throws on the second.
        return Files.SelectMany(file => reader.Read(Read(file))).ToDictionary(static step => step.Name);
    });

    public static IReadOnlyDictionary<string, DanceStep> All => Steps.Value;

    /// <summary>All that is written about steps, for whoever has to know whether it has changed.</summary>
    public static string Text => string.Concat(Files.Append("hands").Select(Read));

    /// <param name="names">With commas between them.</param>
    /// <exception cref="FormatException">There is no such step; says which there are.</exception>
    public static DanceStep[] Find(string names) => Array.ConvertAll(names.Split(','), static name =>
        All.GetValueOrDefault(name) ?? throw new FormatException($"there is no step \"{name}\", but {string.Join(", ", All.Keys)}"));

    /// <summary>Lines with something to say.</summary>
    internal static IEnumerable<string> Lines(string text) =>
        text.Split('\n').Select(static line => line.TrimEnd()).Where(static line => line.Length > 0 && line[0] != '#');

    internal static float Number(string word) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
        ? number
        : throw new FormatException($"\"{word}\" is no number");

    /// <summary>
    /// Nine words a line: name, anchor, three numbers, three directions, form. The anchor is parsed
    /// first because it decides the unit of the numbers.
    /// </summary>
    private static Dictionary<string, HandSpot> HandSpots(string text) => Lines(text)
        .Select(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        .Select(static words => (Words: words, From: Enum.Parse<HandAnchor>(words[1], ignoreCase: true)))
        .Select(static line => new HandSpot(
            line.Words[0], line.From, new Vector3(Number(line.Words[2]), Number(line.Words[3]), Number(line.Words[4])) * StepReader.UnitOf(line.From),
            Way(line.Words[5]), Way(line.Words[6]) * 0.7f, Way(line.Words[7]), Enum.Parse<HandForm>(line.Words[8], ignoreCase: true)))
        .ToDictionary(static spot => spot.Name);

    /// <summary>Such as "in" or "out-down".</summary>
    private static Vector3 Way(string words)
    {
        Vector3 sum = words.Split('-', StringSplitOptions.RemoveEmptyEntries).Aggregate(default(Vector3), static (sum, word) => sum + word switch
        {
            "out" => Vector3.UnitX,
            "in" => -Vector3.UnitX,
            "up" => Vector3.UnitY,
            "down" => -Vector3.UnitY,
            "ahead" => Vector3.UnitZ,
            "back" => -Vector3.UnitZ,
            _ => throw new FormatException($"\"{word}\" is no direction"),
        });
        // "out-down" sums to (1, -1, 0) and becomes about (0.71, -0.71, 0). Opposites such as
        // "in-out" cancel to zero, which stays as it is, since normalising it would give NaN.
        return sum == default ? sum : Vector3.Normalize(sum);
    }

    private static string Read(string file)
    {
        using var reader = new StreamReader(typeof(StepLibrary).Assembly.GetManifestResourceStream($"{Folder}{file}.txt")!);
        return reader.ReadToEnd();
    }
}
