/*
 * Turns lines of text into pairs of a call pattern and a fault, which FaultSwitches matches
 * against calls. The outer Read skips blank lines and comments and logs what it cannot use; the
 * inner one takes a line's words from a queue, front to back. Lines are read as the caller
 * enumerates, so the log is written then too.
 */
using System.Globalization;

namespace Velmo.Server;

/// <summary>Reads faults from text, a line for each: "PUT user/*/auth delay 3000 status 503 times 2".</summary>
internal static class FaultFile
{
    public static IEnumerable<(string Calls, Fault Fault)> Read(IEnumerable<string> lines, Action<string> log)
    {
        foreach (string line in lines)
        {
            var words = new Queue<string>(line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries));
            if (words.Count == 0 || words.Peek().StartsWith('#')) continue;
            // Method, path and at least one word of the fault are needed; this also keeps the two
            // Dequeue calls below from failing.
            if (words.Count > 2 && Read(words) is { } read) yield return read;
            else log($"faults.txt: \"{line}\" makes no sense");
        }
    }

    private static (string, Fault)? Read(Queue<string> words)
    {
        string calls = $"{words.Dequeue()} {words.Dequeue()}";
        var fault = new Fault();
        while (words.TryDequeue(out string? word))
        {
            // Each word adds to the fault so far, and a later one overrides an earlier one of its
            // kind. A missing or unfit number falls to the last case, so "status 700" spoils the
            // whole line.
            Fault? next = word switch
            {
                "silence" => fault with { IsSilent = true },
                "garbage" => fault with { IsGarbage = true },
                "code" when words.TryDequeue(out string? code) => fault with { ErrorCode = code },
                "unheard" => fault with { CutsBefore = true },
                "cut" when Number(words) is { } bytes => fault with { CutsAfter = bytes },
                "status" when Number(words) is { } status and >= 200 and < 600 => fault with { Status = status },
                "delay" when Number(words) is { } milliseconds => fault with { Delay = TimeSpan.FromMilliseconds(milliseconds) },
                "times" when Number(words) is { } times => fault with { Times = times },
                _ => null,
            };
            if (next is null) return null;
            fault = next;
        }

        return (calls, fault);
    }

    /// <summary>
    /// Takes digits alone: "-5", "1.5" and numbers too large for an int give null.
    /// </summary>
    private static int? Number(Queue<string> words) =>
        words.TryDequeue(out string? word) && int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out int number)
            ? number
            : null;
}
