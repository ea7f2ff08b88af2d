/*
 * Turns a short text into a list of ranges and checks a room's properties against them. Parse
 * takes words from a queue, comparison by comparison, and gives up on the whole text at the first
 * that makes no sense; Fits then asks that each value lies between its low and high end, both
 * included.
 */
using System.Globalization;
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>
/// Which rooms of a lobby somebody wants: "C4 = 1 AND C3 = 2 AND 1500 BETWEEN C1 AND C2". Listed properties and whole numbers are compared, and
/// comparisons joined by AND; there is nothing else. What a room does not list fits no comparison.
/// </summary>
internal sealed class LobbyFilter
{
    private const int LongestText = 200;
    private const string And = "AND";

    private readonly List<(Operand Value, Operand Low, Operand High)> ranges = [];

    private LobbyFilter()
    {
    }

    /// <returns>None when it makes no sense.</returns>
    public static LobbyFilter? Parse(string text)
    {
        if (text.Length > LongestText) return null;
        var filter = new LobbyFilter();
        var words = new Queue<string>(text.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        // Empty text gives no ranges, and such a filter fits every room.
        bool isMore = words.Count > 0;
        while (isMore)
        {
            if (!filter.Take(words)) return null;
            // An AND with nothing after it makes the next turn fail, so "C4 = 1 AND" is refused
            // whole.
            isMore = words.TryDequeue(out string? and);
            if (isMore && and != And) return null;
        }

        return filter;
    }

    public bool Fits(PropertyTable room)
    {
        // A side that the room does not list is null, and a comparison with null is false, so the
        // room does not fit.
        foreach ((Operand value, Operand low, Operand high) in ranges)
            if (!(value.In(room) is { } found && found >= low.In(room) && found <= high.In(room))) return false;
        return true;
    }

    private bool Take(Queue<string> words)
    {
        // "C4 = 1" becomes C4 from 1 to 1, and "C4 >= 3" becomes C4 from 3 to the largest long.
        if (Operand.Take(words) is not { } value || !words.TryDequeue(out string? comparison) || Operand.Take(words) is not { } other) return false;
        (Operand Low, Operand High)? range = comparison switch
        {
            "=" => (other, other),
            ">=" => (other, new Operand(null, long.MaxValue)),
            "<=" => (new Operand(null, long.MinValue), other),
            "BETWEEN" when words.TryDequeue(out string? and) && and == And && Operand.Take(words) is { } high => (other, high),
            _ => null,
        };
        if (range is { } found) ranges.Add((value, found.Low, found.High));
        return range is not null;
    }

    private readonly record struct Operand(string? Property, long Number)
    {
        public static Operand? Take(Queue<string> words)
        {
            if (!words.TryDequeue(out string? word)) return null;
            // A number beyond the range of int fails here and, as it does not start with a capital
            // letter, below too.
            if (int.TryParse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number)) return new Operand(null, number);
            return char.IsAsciiLetterUpper(word[0]) && word.All(char.IsAsciiLetterOrDigit) && word != And ? new Operand(word, 0) : null;
        }

        /// <summary>No counts as 0.</summary>
        public long? In(PropertyTable room) => Property is null ? Number : room.GetValueOrDefault(Property) switch
        {
            int number => number,
            bool flag => flag ? 1 : 0,
            _ => null,
        };
    }
}
