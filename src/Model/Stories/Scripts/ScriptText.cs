/*
 * Takes a direction apart in its constructor, removing quotes, then time, then "off", until only
 * the words are left. Parts comes before that: it cuts a longer line into single directions.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Velmo;

/// <summary>A direction, taken apart: its words, what stands in quotes, how long it takes, and whether it ends something.</summary>
public sealed partial class ScriptText
{
    public ScriptText(string text)
    {
        Quotes = [.. Quoted().Matches(text).Select(static quote => quote.Groups[1].Value)];
        // Quotes go first, so that a time or an "off" inside a name is not taken for one of the
        // direction.
        text = Quoted().Replace(text, " ").Trim();
        // The time must stand last: "black off 2 s" gives "black", off and 2 seconds.
        if (Time().Match(text) is { Success: true } time)
        {
            Seconds = float.Parse(time.Groups[1].Value, CultureInfo.InvariantCulture);
            text = text[..time.Index];
        }

        string[] all = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Needs a word before it, so a lone "off" stays a word.
        IsOff = all is [_, .., "off"];
        Words = string.Join(' ', IsOff ? all[..^1] : all);
    }

    /// <summary>Without quotes, time and "off".</summary>
    public string Words { get; }

    public IReadOnlyList<string> Quotes { get; }

    public float? Seconds { get; }

    public bool IsOff { get; }

    /// <summary>Parts a text, but not within quotes and brackets.</summary>
    public static IEnumerable<string> Parts(string text, char between)
    {
        int from = 0, depth = 0;
        bool isQuoted = false;
        // Runs one step past the end, where a pretended separator closes the last part.
        for (int i = 0; i <= text.Length; i++)
        {
            char letter = i < text.Length ? text[i] : between;
            if (letter == '"') isQuoted = !isQuoted;
            else if (letter == '(') depth++;
            else if (letter == ')') depth--;
            if (i < text.Length && (letter != between || isQuoted || depth > 0)) continue;
            if (text[from..i].Trim() is { Length: > 0 } part) yield return part;
            from = i + 1;
        }
    }

    [GeneratedRegex("\"([^\"]*)\"")]
    private static partial Regex Quoted();

    [GeneratedRegex(@"(?:^| )(\d*\.?\d+) s$")]
    private static partial Regex Time();
}
