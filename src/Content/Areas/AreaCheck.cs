using System.Globalization;

namespace Velmo.Content.Areas;

/// <summary>Looks for doors and places that lead nowhere. Each page alone is right; together with its neighbours and the shops it may not be.</summary>
internal static class AreaCheck
{
    /// <param name="pageOf">The page of an area by the name of its bundle; none for one that nobody has painted.</param>
    public static void Run(IReadOnlyList<MasterArea> areas, IReadOnlyList<MasterAreaItem> items, Func<string, string?> pageOf, Faults faults)
    {
        Dictionary<int, (string Place, string[][] Lines)> pages = [];
        foreach (MasterArea area in areas)
        {
            if (pageOf(area.assetbundleName!) is not { } page) continue;
            pages[area.id] = ($"areas/{area.assetbundleName}.txt", [.. page.Split('\n').Select(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Where(static words => words.Length > 1)]);
        }

        foreach ((int id, (string place, string[][] lines)) in pages)
        {
            foreach (int next in DoorsOf(lines))
            {
                if (!pages.TryGetValue(next, out (string Place, string[][] Lines) neighbour)) faults.Add(place, $"the door to area {next} leads nowhere");
                else if (!DoorsOf(neighbour.Lines).Contains(id)) faults.Add(neighbour.Place, $"no door leads back to area {id}");
            }

            HashSet<string> spots = [.. lines.Where(static words => words[0] == "spot" && words[1].StartsWith("point", StringComparison.Ordinal)).Select(static words => words[1])];
            HashSet<string> wanted = [.. items.Where(item => item.areaId == id).Select(static item => item.spawnPoint!)];
            foreach (string spot in wanted.Except(spots)) faults.Add(place, $"there is no spot {spot} for what one buys there");
            foreach (string spot in spots.Except(wanted)) faults.Add(place, $"nothing can be bought for spot {spot}");
        }
    }

    private static IEnumerable<int> DoorsOf(string[][] lines) =>
        from words in lines where words[0] == "door" let to = Array.IndexOf(words, "to") where to >= 0 select int.Parse(words[to + 1], CultureInfo.InvariantCulture);
}
