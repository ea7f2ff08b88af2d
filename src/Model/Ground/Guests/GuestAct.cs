/*
 * Turns one line of the guests' page into the acts that a guest does one after another. Read cuts
 * the text at commas and matches each part against quoted lines, the table of motions and fixed
 * phrases; a part that fits nothing is a FormatException. It is an iterator, so a mistake shows
 * only when the acts are enumerated, as GuestPage does at once for each row.
 */
using System.Globalization;

namespace Velmo;

/// <summary>One thing that somebody does on the square.</summary>
/// <param name="Word">The line, the place, or nothing.</param>
/// <param name="Number">The motion.</param>
/// <param name="Seconds">How long it lasts.</param>
public sealed record GuestAct(GuestActKind Kind, string Word = "", int Number = 0, float Seconds = 0)
{
    public const int LongestLine = 60;

    /// <summary>Motions that everybody can do, by what one sees.</summary>
    private static readonly Dictionary<string, (int Motion, float Seconds)> Motions = new()
    {
        ["waves"] = (4, 2.6f), ["jumps"] = (3, 2.4f), ["claps"] = (2, 3), ["bows"] = (5, 2), ["sways"] = (6, 7), ["dances"] = (7, 9), ["cheers"] = (8, 3), ["listens"] = (10, 5),
    };

    /// <summary>
    /// Looked up in the table, so the number of a motion is written in one place only.
    /// </summary>
    public static int Wave => Motions["waves"].Motion;

    public static bool IsDance(int motion) => motion == Motions["dances"].Motion || motion == Motions["sways"].Motion;

    /// <exception cref="FormatException">Nobody can do that.</exception>
    public static IEnumerable<GuestAct> Read(string text)
    {
        foreach (string part in Split(text))
        {
            // Split yields no empty part, so there is a first letter to look at. The quotes are
            // taken off before the length is measured.
            if (part[0] == '"') yield return Line(part.Trim('"'));
            else if (Motions.TryGetValue(part, out (int Motion, float Seconds) move)) yield return new(GuestActKind.Move, "", move.Motion, move.Seconds);
            else if (part == "looks at the ring") yield return new(GuestActKind.Look, "", 0, 1.5f);
            else if (part == "sends a stamp") yield return new(GuestActKind.Stamp, "", 0, 2);
            else if (part == "goes in") yield return new(GuestActKind.GoIn);
            else if (part.StartsWith("walks to ", StringComparison.Ordinal)) yield return new(GuestActKind.Walk, Spot(part[9..]));
            else if (part.StartsWith("stands ", StringComparison.Ordinal)) yield return new(GuestActKind.Stand, "", 0, TimeOf(part[7..]));
            else if (part.StartsWith("waits at the ring ", StringComparison.Ordinal))
            {
                // One phrase becomes two acts: "waits at the ring 5 s" walks to "water" and then
                // stands for 5 seconds.
                yield return new(GuestActKind.Walk, "water");
                yield return new(GuestActKind.Stand, "", 0, TimeOf(part[18..]));
            }
            else throw new FormatException($"nobody can do \"{part}\"");
        }
    }

    /// <summary>
    /// A line of exactly 60 letters still passes.
    /// </summary>
    private static GuestAct Line(string line) => line.Length <= LongestLine ? new(GuestActKind.Say, line) : throw new FormatException($"\"{line}\" is longer than {LongestLine} letters");

    private static string Spot(string name) => SquarePlan.Instance.Spots.Contains(name) ? name : throw new FormatException($"there is no place \"{name}\" on the square");

    /// <summary>
    /// "5 s" loses its unit and the space before it, and gives 5; a bare "5" gives the same.
    /// </summary>
    private static float TimeOf(string text) => float.TryParse(text.TrimEnd(' ', 's'), CultureInfo.InvariantCulture, out float seconds) ? seconds : throw new FormatException($"\"{text}\" is no time");

    /// <summary>At commas, but not within a line.</summary>
    private static IEnumerable<string> Split(string text)
    {
        bool isLine = false;
        int start = 0;
        // Runs one past the end, so that the last part comes out without a comma after it. In:
        // waves, "hi, all" the second comma lies between quotes and is passed over, which leaves
        // two parts.
        for (int i = 0; i <= text.Length; i++)
        {
            if (i < text.Length && text[i] == '"') isLine = !isLine;
            if (i < text.Length && (text[i] != ',' || isLine)) continue;
            if (text[start..i].Trim() is { Length: > 0 } part) yield return part;
            start = i + 1;
        }
    }
}
