/*
 * Parses the page of what guests do into rows of a moment, a manner and acts, and picks among
 * them. The constructor checks each line, so a mistake in the text fails when the page is built
 * and not in the middle of an evening. Afterwards the rows stay as they are: Pick draws one at
 * random for a moment, and Answer finds the best match for a question. Both pass over rows with a
 * line that the caller's maySay refuses, and give null when nothing is left.
 */
namespace Velmo;

/// <summary>What townspeople do and say on the square: the page "plaza.txt" beside this class.</summary>
public sealed class GuestPage
{
    public static readonly string[] Manners = ["shy", "loud", "dancer", "collector", "plain"];

    private const string File = "guests/plaza.txt";

    private static readonly string[] Occasions = ["comes", "now and then", "doors", "last", "back", "waved at", "danced beside", "stamped at"];
    private static readonly Lazy<GuestPage> shared = new(static () => new GuestPage(Text));

    /// <summary>
    /// An empty manner fits everybody.
    /// </summary>
    private readonly List<(string When, string Manner, GuestAct[] Acts)> rows = [];

    /// <exception cref="FormatException">Names the line at fault.</exception>
    public GuestPage(string text)
    {
        foreach (string line in text.Split('\n').Select(static line => line.Trim()).Where(static line => line.Length > 0 && line[0] != '#'))
        {
            // Two spaces end the moment, because moments such as "now and then" have single ones
            // inside.
            int gap = line.IndexOf("  ", StringComparison.Ordinal);
            if (gap < 0) throw new FormatException($"\"{line}\" says only when");
            string when = line[..gap], manner = "";
            // "[shy] comes" gives the manner "shy" and the moment "comes". Only one space may
            // follow the bracket: with two, the moment would end there and be empty, which is
            // refused below.
            if (when[0] == '[')
            {
                int end = when.IndexOf(']', StringComparison.Ordinal);
                (manner, when) = (when[1..end], when[(end + 1)..].Trim());
                if (!Manners.Contains(manner)) throw new FormatException($"nobody is \"{manner}\"");
            }

            // "asked" may have key words after it, and "10 min" counts with any whole number above
            // zero.
            bool isKnown = Occasions.Contains(when) || when.StartsWith("asked", StringComparison.Ordinal) || MinutesOf(when) > 0;
            if (!isKnown) throw new FormatException($"there is no moment \"{when}\"");
            rows.Add((when, manner, [.. GuestAct.Read(line[gap..])]));
        }

        Minutes = [.. rows.Select(static row => MinutesOf(row.When)).Where(static it => it > 0).Distinct()];
    }

    public static GuestPage Instance => shared.Value;

    public static string Text
    {
        get
        {
            using var reader = new StreamReader(typeof(GuestPage).Assembly.GetManifestResourceStream(File)!);
            return reader.ReadToEnd();
        }
    }

    /// <summary>Moments before a concert at which something happens.</summary>
    public int[] Minutes { get; }

    /// <summary>Something for a moment: more often what is for one's own manner, and nothing whose line may not be said.</summary>
    public GuestAct[]? Pick(string when, string manner, Random dice, Func<string, bool> maySay)
    {
        (string When, string Manner, GuestAct[] Acts)[] fitting = [.. rows.Where(row => row.When == when && (row.Manner.Length == 0 || row.Manner == manner) && row.Acts.All(act => act.Kind != GuestActKind.Say || maySay(act.Word)))];
        (string When, string Manner, GuestAct[] Acts)[] own = [.. fitting.Where(static row => row.Manner.Length > 0)];
        // With one row of one's own and one for everybody, one's own comes up in 0.6 + 0.4 / 2 =
        // 80% of draws, since it also takes part in the common draw.
        if (own.Length > 0 && dice.NextDouble() < 0.6) fitting = own;
        return fitting.Length == 0 ? null : fitting[dice.Next(fitting.Length)].Acts;
    }

    /// <summary>The answer to a question: that which needs most of its words.</summary>
    public GuestAct[]? Answer(string question, Func<string, bool> maySay)
    {
        // The question is put in small letters but the keys are not, so keys on the page have to
        // be written small. The apostrophe parts "what's" into "what" and "s".
        string[] words = question.ToLowerInvariant().Split([' ', ',', '.', '!', '?', '\''], StringSplitOptions.RemoveEmptyEntries);
        // A bare "asked" has no keys and answers only what contains a question mark. Among rows
        // with equally many keys the upper one on the page wins, as the sort is stable; without a
        // match the default tuple gives null.
        return rows.Where(static row => row.When.StartsWith("asked", StringComparison.Ordinal))
            .Select(static row => (Keys: row.When[5..].Split(' ', StringSplitOptions.RemoveEmptyEntries), row.Acts))
            .Where(row => (row.Keys.Length > 0 || question.Contains('?', StringComparison.Ordinal)) && row.Keys.All(key => words.Contains(key)) && row.Acts.All(act => act.Kind != GuestActKind.Say || maySay(act.Word)))
            .OrderByDescending(static row => row.Keys.Length).FirstOrDefault().Acts;
    }

    /// <summary>
    /// "10 min" gives 10; 0 stands for a moment that is not a time.
    /// </summary>
    private static int MinutesOf(string when) => when.EndsWith(" min", StringComparison.Ordinal) && int.TryParse(when[..^4], out int minutes) ? minutes : 0;
}
