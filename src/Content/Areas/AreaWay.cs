/*
 * Parses a "way" line with two expressions, one for the whole line and one for a single point, and
 * builds the walk path from it. Read makes the path element with its crowd and spawn times, and
 * Points adds a snippet for each cell. Stretches and Crowd give other code the same line as pairs
 * of cells and as numbers of walkers, so a change of the syntax touches them too.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Velmo.Content.Stages;

namespace Velmo.Content.Areas;

/// <summary>
/// A way of the crowd: "way 0 5, 14 5, 6 s, 14 5, 33 4 crowd 33 x3, 34 | 1-3 at first, then every 3-10 s". How long people walk follows; a time
/// between two equal cells lets them stand there.
/// </summary>
internal static partial class AreaWay
{
    /// <summary>
    /// Pairs each cell with the next, so three cells give two stretches; times add no cell. A line
    /// that is no way leaves the group empty, and PointsOf throws on that.
    /// </summary>
    public static IEnumerable<(Vector2 From, Vector2 To)> Stretches(string line)
    {
        Vector2[] cells = [.. PointsOf(WayLine().Match(line).Groups["points"].Value).Select(static point => point.Cell)];
        return cells.Zip(cells.Skip(1));
    }

    /// <summary>The numbers of all who may walk there.</summary>
    public static IEnumerable<int> Crowd(string line) =>
        WayLine().Match(line).Groups["crowd"].Value.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(static mob => int.Parse(mob.Trim().Split(' ')[0], CultureInfo.InvariantCulture));

    public static XElement Read(string line, AreaGround ground)
    {
        Match parts = WayLine().Match(line);
        if (!parts.Success) throw new InvalidDataException($"\"{line.Trim()}\" is no way such as \"way 0 5, 14 5, 33 4 crowd 33 x3, 34\".");
        XElement way = StageFiles.Part("PanoramaAreaWalkPathData", "way", ("apperMobs", string.Join(", ", parts.Groups["crowd"].Value.Split(',').Select(Mob))));
        // The four times stand in one optional part of the expression, so "min" tells for all of
        // them. Without that part the attributes are left out.
        if (parts.Groups["min"].Success)
        {
            foreach ((string word, string group) in (ReadOnlySpan<(string, string)>)[("initialMin", "min"), ("initialMax", "max"), ("spawnIntervalMin", "from"), ("spawnIntervalMax", "to")])
                way.SetAttributeValue(word, parts.Groups[group].Value);
        }

        way.Add(Points(parts.Groups["points"].Value, ground));
        return way;
    }

    private static List<(Vector2 Cell, float? Seconds)> PointsOf(string text)
    {
        List<(Vector2 Cell, float? Seconds)> points = [];
        foreach (string part in text.Split(',', StringSplitOptions.TrimEntries))
        {
            Match point = Point().Match(part);
            // A time belongs to the cell before it. It must be above zero and cannot come first; a
            // second time in a row replaces the first.
            if (point.Groups["x"].Success) points.Add((new Vector2(Number("x"), Number("y")), null));
            else if (point.Success && points.Count > 0 && Number("seconds") > 0) points[^1] = points[^1] with { Seconds = Number("seconds") };
            else throw new InvalidDataException($"\"{part}\" in the way \"{text.Trim()}\" is neither a cell such as \"14 5\" nor a time such as \"6 s\".");

            float Number(string group) => float.Parse(point.Groups[group].ValueSpan, CultureInfo.InvariantCulture);
        }

        return points;
    }

    private static List<XElement> Points(string text, AreaGround ground)
    {
        List<(Vector2 Cell, float? Seconds)> points = PointsOf(text);
        foreach ((Vector2 cell, _) in points)
            if (!ground.Has(cell)) throw new InvalidDataException($"The way \"{text.Trim()}\" leaves the cells of its area: {ground.Lacks(cell)}.");
        return [.. points.Select((point, i) =>
        {
            Vector2 at = ground.Place(point.Cell);
            // A written time wins over the one reckoned from the ground, and the last point gets 0
            // as nothing follows it. In "0 5, 14 5, 6 s, 14 5, 33 4" the first and third durations
            // are reckoned, the second is 6 and the fourth 0.
            float seconds = i + 1 < points.Count ? point.Seconds ?? ground.SecondsBetween(point.Cell, points[i + 1].Cell) : 0;
            return StageFiles.Part("PanoramaAreaWalkPathSnippet", $"point{i}", ("position", AreaElement.Place(at.X, at.Y)), ("duration", AreaElement.Numbers(seconds)));
        })];
    }

    /// <summary>"33 x3" is seen three times as often as "34".</summary>
    private static string Mob(string text)
    {
        // "33 x3" becomes "33 1 3", and "34" becomes "34 1 1".
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return $"{words[0]} 1 {(words.Length > 1 ? words[1].TrimStart('x') : "1")}";
    }

    [GeneratedRegex(@"^((?<x>[\d.]+) (?<y>[\d.]+)|(?<seconds>[\d.]+) s)$", RegexOptions.ExplicitCapture)]
    private static partial Regex Point();

    /// <summary>
    /// The points must hold a comma, so a single cell is no way.
    /// </summary>
    [GeneratedRegex(@"^way (?<points>[^,]+,.*?) crowd (?<crowd>\d+( x\d+)?(, \d+( x\d+)?)*) ?(\| (?<min>\d+)-(?<max>\d+) at first, then every (?<from>\S+)-(?<to>\S+) s)?\s*$")]
    private static partial Regex WayLine();
}
