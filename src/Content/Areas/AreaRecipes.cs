/*
 * Ties the name of each area to the method that paints it and makes recipes and exhibits from
 * that. Both go through Files, which paints the book and then finishes it with the text page of
 * the same area. A recipe adds the files one by one to the area's bundle in the output, an exhibit
 * writes them as a single bundle to disk.
 */
using Velmo.Content.Areas.Beach;
using Velmo.Content.Areas.Deck;
using Velmo.Content.Areas.Garden;
using Velmo.Content.Areas.Harbour;
using Velmo.Content.Areas.Map;
using Velmo.Content.Areas.Rooftop;
using Velmo.Content.Areas.Street;
using Velmo.Content.Areas.Workshop;
using Velmo.Content.Areas.Worlds;
using Velmo.Engine;

namespace Velmo.Content.Areas;

/// <summary>The places of the town to walk in, as the game loads them.</summary>
internal static class AreaRecipes
{
    /// <summary>
    /// The key chooses the painter, is passed to it, and names both the bundle and the page
    /// "areas/area01.txt", so a new area needs a page of the same name.
    /// </summary>
    private static readonly Dictionary<string, Func<string, AreaBook>> Painters = new()
    {
        ["area01"] = HarbourArea.Paint,
        ["area02"] = DeckArea.Paint,
        ["area03"] = GardenArea.Paint,
        ["area04"] = RooftopArea.Paint,
        ["area05"] = StreetArea.Paint,
        ["area06"] = WorkshopArea.Paint,
        ["area07"] = SignalWorld.Paint,
        ["area08"] = FestivalWorld.Paint,
        ["area09"] = BowerWorld.Paint,
        ["area10"] = NeonWorld.Paint,
        ["area11"] = TheatreWorld.Paint,
        ["area12"] = CellarWorld.Paint,
        ["area13"] = BeachArea.Paint,
    };

    /// <summary>
    /// Listing the recipes paints nothing yet; that waits until Make runs.
    /// </summary>
    public static IEnumerable<Recipe> All() => [.. Painters.Select(Of), .. MapRecipes.All()];

    /// <summary>Each as a file that the scene "Town" shows.</summary>
    public static IEnumerable<Exhibit> Exhibits() =>
    [
        .. Painters.Keys.Select(static area => new Exhibit($"areas/{area}", path => Shared.SafeFile.Write($"{path}.bundle", BundleWriter.Write(Files(area))))), .. MapRecipes.Exhibits(),
    ];

    private static Recipe Of(KeyValuePair<string, Func<string, AreaBook>> area) => new()
    {
        Name = $"place to walk in {area.Key}",
        Effort = 8,
        Make = output =>
        {
            foreach ((string file, byte[] data) in Files(area.Key)) output.Add(AssetBundleNames.GetAreaName(area.Key), file, data);
        },
    };

    private static IEnumerable<(string File, byte[] Data)> Files(string area) => Painters[area](area).Finish(PageOf(area));

    private static string PageOf(string area) => EmbeddedText.Read($"areas/{area}.txt");
}
