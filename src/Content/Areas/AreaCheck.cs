/*
 * Compares the pages of all areas with each other and with the tables, and reports what does not
 * match to the faults instead of stopping. Run first splits each page into words, then checks
 * doors, crowd and spots area by area. Shops come last, as they are compared with the actors of
 * the scenes, not with the pages.
 */
using System.Globalization;
using Velmo.Content.Areas.Scenes;

namespace Velmo.Content.Areas;

/// <summary>Looks for what leads nowhere. Each page alone is right; together with its neighbours, its people and the shops it may not be.</summary>
internal static class AreaCheck
{
    /// <param name="pageOf">The page of an area by the name of its bundle; none for one that nobody has painted.</param>
    public static void Run(MaserDataAll tables, IEnumerable<TownScene> scenes, Func<string, string?> pageOf, Faults faults)
    {
        // Filled completely before any check, because a door may lead to an area that comes later
        // in the table. Areas without a page are left out, so a door to one counts as leading
        // nowhere.
        Dictionary<int, (string Place, string[][] Lines)> pages = [];
        foreach (MasterArea area in tables.areas!)
        {
            if (pageOf(area.assetbundleName!) is not { } page) continue;
            // Lines with fewer than two words are dropped, so the checks below can read words[1].
            pages[area.id] = ($"areas/{area.assetbundleName}.txt", [.. page.Split('\n').Select(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Where(static words => words.Length > 1)]);
        }

        foreach ((int id, (string place, string[][] lines)) in pages)
        {
            foreach (int next in DoorsOf(lines))
            {
                // A missing way back is reported at the neighbour's page, where the door would
                // have to be added.
                if (!pages.TryGetValue(next, out (string Place, string[][] Lines) neighbour)) faults.Add(place, $"the door to area {next} leads nowhere");
                else if (!DoorsOf(neighbour.Lines).Contains(id)) faults.Add(neighbour.Place, $"no door leads back to area {id}");
            }

            // Crowd takes a whole line, so the words are joined again.
            foreach (int stranger in lines.Where(static words => words[0] == "way").SelectMany(static words => AreaWay.Crowd(string.Join(' ', words))).Where(id => tables.character2ds!.All(it => it.id != id)))
                faults.Add(place, $"nobody in Small/Crowd has the number {stranger}, to walk with the crowd");

            // Only spots whose name starts with "point" are for sale; sets make repeated names
            // count once, and the two differences below find what is missing on either side.
            HashSet<string> spots = [.. lines.Where(static words => words[0] == "spot" && words[1].StartsWith("point", StringComparison.Ordinal)).Select(static words => words[1])];
            HashSet<string> wanted = [.. tables.areaItems!.Where(item => item.areaId == id).Select(static item => item.spawnPoint!)];
            foreach (string spot in wanted.Except(spots)) faults.Add(place, $"there is no spot {spot} for what one buys there");
            foreach (string spot in spots.Except(wanted)) faults.Add(place, $"nothing can be bought for spot {spot}");
        }

        CheckShops(tables.shops!, scenes, faults);
    }

    private static void CheckShops(IReadOnlyList<MasterShop> shops, IEnumerable<TownScene> scenes, Faults faults)
    {
        HashSet<(int Shop, int Area)> open = [];
        foreach (TownScene scene in scenes)
        {
            foreach (SceneActor keeper in scene.Actors.Where(static actor => actor.Shop > 0))
            {
                // Noted with the scene's area even if that is wrong: shop 3 of area 5, kept only
                // in area 7, is reported here for the scene and below as a shop that nobody keeps.
                open.Add((keeper.Shop, scene.AreaId));
                if (!shops.Any(shop => shop.id == keeper.Shop && shop.areaId == scene.AreaId))
                    faults.Add($"scenes/{scene.AreaName}.txt", $"{keeper.Person.FirstName} keeps shop {keeper.Shop}, which is not in this area");
            }
        }

        foreach (MasterShop shop in shops.Where(shop => !open.Contains((shop.id, shop.areaId)))) faults.Add("Tables/shops.txt", $"nobody keeps shop {shop.id}, \"{shop.name}\"");
    }

    /// <summary>
    /// The area's number is the word right after "to"; door lines without that word are passed
    /// over.
    /// </summary>
    private static IEnumerable<int> DoorsOf(string[][] lines) =>
        from words in lines where words[0] == "door" let to = Array.IndexOf(words, "to") where to >= 0 select int.Parse(words[to + 1], CultureInfo.InvariantCulture);
}
