/*
 * Converts the text of a cell to the type that is asked for, by a chain of type tests in Read.
 * Lists are split at commas and converted piece by piece; resources go through Amount.
 */
using System.Globalization;
using System.Numerics;

namespace Velmo;

/// <summary>Turns what people write in a table into values. An empty cell is an absent text, 0 or false.</summary>
public static class Cell
{
    /// <summary>
    /// Two quote marks, for a text or a list of texts or whole numbers that is there but empty.
    /// </summary>
    private const string EmptyText = "\"\"";

    /// <exception cref="FormatException">Says what is wrong with the text.</exception>
    public static object Read(string text, Type type)
    {
        // A nullable type is read as the type inside it.
        if (Nullable.GetUnderlyingType(type) is { } inner) return Read(text, inner);
        if (type == typeof(string)) return text == EmptyText ? "" : text.Replace("\\n", "\n");
        if (type == typeof(int)) return ReadNumber<int>(text);
        if (type == typeof(float)) return ReadNumber<float>(text);
        // A hyphen marks a time: "1970-01-02" becomes 86400000.
        if (type == typeof(long)) return text.Contains('-') ? ReadTime(text) : ReadNumber<long>(text);
        if (type == typeof(bool))
            return text switch { "yes" => true, "no" => false, _ => throw new FormatException($"\"{text}\" is neither yes nor no") };
        if (type == typeof(string[])) return text == EmptyText ? [] : Split(text);
        if (type == typeof(int[])) return text == EmptyText ? [] : Array.ConvertAll(Split(text), ReadNumber<int>);
        if (type == typeof(float[])) return Array.ConvertAll(Split(text), ReadNumber<float>);
        if (type == typeof(UserResource)) return Amount.Parse(text).ToResource();
        if (type == typeof(UserResource[])) return Array.ConvertAll(Amount.ParseAll(text), amount => amount.ToResource());
        throw new FormatException($"it needs columns of its own, one for each field of {type.Name}");
    }

    /// <summary>
    /// Empty pieces are kept, so "1,,2" fails as a list of numbers.
    /// </summary>
    private static string[] Split(string text) => text.Split(',', StringSplitOptions.TrimEntries);

    /// <summary>
    /// Takes a sign, a decimal point and an exponent, but no thousands separators. A whole number
    /// outside the range of its type fails like any other wrong text.
    /// </summary>
    private static T ReadNumber<T>(string text) where T : INumber<T> =>
        T.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out T? number)
            ? number
            : throw new FormatException($"\"{text}\" is no number");

    /// <summary>Days and hours in UTC, as milliseconds since 1970.</summary>
    private static long ReadTime(string text) =>
        DateTimeOffset.TryParseExact(text, ["yyyy-MM-dd", "yyyy-MM-dd HH:mm"],
            CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out DateTimeOffset time)
            ? time.ToUnixTimeMilliseconds()
            : throw new FormatException($"\"{text}\" is no time: write 2026-04-01 or 2026-04-01 15:00");
}
