/*
 * Converts clips to text and back, one line for each track or mark. Read splits a line at its
 * first space and lets the first word decide: the length creates the clip, a mark adds an event,
 * and anything else is the target of a track. Write puts the length first because Read refuses any
 * line before it. Numbers use the invariant culture both ways, so a file reads the same on every
 * machine.
 */
using System.Globalization;
using System.Text;

namespace Velmo.Engine;

/// <summary>
/// Clips as text that people can write. "length 2.4 loops" comes first. Then each line moves a property by a curve, or marks a time:
/// <code>
/// Puppet.PARAM_HEAD_Z 0:0 0.4:8 2.4:3
/// window/title/Transform.LocalScale 0:1 0.3:2 | 0:1 0.3:2 | -
/// mark 0.1 OnPlaySE se_stamp
/// </code>
/// </summary>
public static class ClipFile
{
    public const string Extension = ".anim";

    private const string Length = "length", Loops = "loops", Mark = "mark", NoCurve = "-";

    /// <exception cref="FormatException">A line is damaged; the text names it.</exception>
    public static Clip Read(string name, byte[] data)
    {
        Clip? clip = null;
        // Trimming also removes the carriage return of Windows line ends, and blank lines drop
        // out.
        foreach (string line in Encoding.UTF8.GetString(data).Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] words = line.Split(' ', 2);
            string rest = words.Length > 1 ? words[1] : "";
            if (words[0] == Length) clip = new Clip(name, Number(rest.Split(' ')[0], line), rest.EndsWith(Loops, StringComparison.Ordinal));
            else if (clip is null) throw new FormatException($"\"{line}\" comes before the length");
            else if (words[0] == Mark) clip.Events.Add(ReadMark(rest, line));
            else clip.Tracks.Add(ReadTrack(words[0], rest, line));
        }

        return clip ?? throw new FormatException("it has no length");
    }

    public static byte[] Write(Clip clip)
    {
        var text = new StringBuilder().Append(CultureInfo.InvariantCulture, $"{Length} {clip.Length}{(clip.Loops ? $" {Loops}" : "")}\n");
        foreach (ClipTrack track in clip.Tracks)
        {
            string place = track.Path.Length > 0 ? $"{track.Path}/" : "";
            text.Append(CultureInfo.InvariantCulture, $"{place}{track.Component}.{track.Property} {string.Join(" | ", track.Curves.Select(Write))}\n");
        }

        foreach (ClipEvent mark in clip.Events)
        {
            string value = mark.Value is null ? "" : $" {mark.Value}";
            text.Append(CultureInfo.InvariantCulture, $"{Mark} {mark.Time} {mark.Operation}{value}\n");
        }

        return Encoding.UTF8.GetBytes(text.ToString());
    }

    private static ClipEvent ReadMark(string text, string line)
    {
        // At most three pieces, so a value may contain spaces: "0.1 OnPlaySE a b" gives the value
        // "a b". Without a third piece the value is null.
        string[] words = text.Split(' ', 3);
        if (words.Length < 2) throw new FormatException($"\"{line}\" marks nothing: write mark TIME OPERATION VALUE");
        return new ClipEvent(Number(words[0], line), words[1], words.ElementAtOrDefault(2));
    }

    private static ClipTrack ReadTrack(string target, string curves, string line)
    {
        // The dot is sought only after the last slash, so names in the path may contain dots.
        // "window/title/Transform.LocalScale" splits into "window/title", "Transform" and
        // "LocalScale". Without a slash the search begins at 0 and the path is empty.
        int slash = target.LastIndexOf('/'), dot = target.IndexOf('.', slash + 1);
        if (dot < 0 || curves.Length == 0) throw new FormatException($"\"{line}\" moves nothing: write COMPONENT.PROPERTY and a curve");
        return new ClipTrack(
            target[..Math.Max(slash, 0)], target[(slash + 1)..dot], target[(dot + 1)..],
            [.. curves.Split('|', StringSplitOptions.TrimEntries).Select(curve => curve == NoCurve ? null : Curve.Parse(curve))]);
    }

    /// <summary>
    /// Writes both slopes with each key: time 0.4 and value 8 with flat slopes become "0.4:8:0:0".
    /// </summary>
    private static string Write(Curve? curve) => curve is null ? NoCurve : string.Join(' ', curve.Keys.ToArray().Select(static key => string.Create(
        CultureInfo.InvariantCulture, $"{key.Time}:{key.Value}:{Slope(key.SlopeIn)}:{Slope(key.SlopeOut)}")));

    private static string Slope(float slope) => float.IsInfinity(slope) ? "hold" : slope.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Serves the length and the times of marks. Zero passes; negative numbers, NaN and infinity
    /// are refused like words that are no number, and the error quotes the whole line.
    /// </summary>
    private static float Number(string word, string line) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number) && number >= 0
            ? number
            : throw new FormatException($"\"{line}\" has no time");
}
