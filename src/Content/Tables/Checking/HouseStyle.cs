/*
 * Tries each rule's pattern on a text and pairs the words it catches with advice.
 */
using System.Text.RegularExpressions;

namespace Velmo.Content;

/// <summary>Finds words and numbers that players would read differently elsewhere in the game.</summary>
internal static partial class HouseStyle
{
    private static readonly (Regex Slip, string Advice)[] Rules =
    [
        (Lives(), "what is played is a song or a show"),
        (LongNumber(), "thousands have a comma"),
        (NumericDate(), "dates read \"1 Feb\""),
        (Gap(), "one space is enough"),
    ];

    /// <summary>
    /// Text without a space is passed over, and each rule reports only its first slip in a text.
    /// </summary>
    public static IEnumerable<string> SlipsIn(string text) =>
        from rule in Rules
        let slip = rule.Slip.Match(text)
        where text.Contains(' ') && slip.Success
        select $"\"{slip.Value}\": {rule.Advice}";

    [GeneratedRegex(@"\b(a|this|each|every|per|challenge|virtual) live\b|\b(\d+|the|past|challenge|virtual) lives\b|^lives\b", RegexOptions.IgnoreCase)]
    private static partial Regex Lives();

    /// <summary>
    /// Catches "12500" but not "12,500", and spares the year in "1 Feb 2024", as a day and month
    /// stand before it.
    /// </summary>
    [GeneratedRegex(@"(?<![\w#=:/.-]|\d [A-Z][a-z]+ )\d{4,}(?![\w:/-])")]
    private static partial Regex LongNumber();

    [GeneratedRegex(@"(?<![\w/])\d{1,4}/\d{1,2}/\d{1,4}|\{0\}/\{1\} \{2")]
    private static partial Regex NumericDate();

    /// <summary>
    /// Needs something on both sides, so spaces at the ends pass.
    /// </summary>
    [GeneratedRegex(@"\S  +\S")]
    private static partial Regex Gap();
}
