/*
 * Builds the world map's files as recipes and shows the same drawings as exhibits. One recipe
 * makes the town: Town finishes the painted sheets against the embedded page, and Ground draws sea
 * and backdrop as WebP. Each globe has a recipe of its own that adds three PNG pictures to the
 * bundle that also takes the town's content. Changing Kind therefore moves the globes together
 * with the town.
 */
using System.Globalization;
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Map;

/// <summary>The world map as the game loads it: what lies behind, the town, and the worlds under glass.</summary>
internal static class MapRecipes
{
    private const string Kind = "normal", Contents = "AreaContents", Page = "areas/map.txt";
    private const float SeaScale = 0.5f;

    public static IEnumerable<Recipe> All() =>
    [
        new Recipe
        {
            Name = "map of the town", Effort = 8,
            Make = static output =>
            {
                foreach ((string file, byte[] data) in Town()) output.Add(AssetBundleNames.GetWorldMapContentName(Kind), file, data);
                foreach ((string file, byte[] data) in Ground()) output.Add(AssetBundleNames.GetWorldMapBackgroundName(Kind), file, data);
            },
        },
        .. MapGlobe.All.Select(static globe => new Recipe
        {
            Name = $"world under glass {globe.Place}", Effort = 2,
            Make = output =>
            {
                foreach ((string file, SKImage picture) in Pictures(globe)) output.Add(AssetBundleNames.GetWorldMapContentName(Kind), file, Picture.Png(picture));
            },
        }),
    ];

    public static IEnumerable<Exhibit> Exhibits() =>
    [
        Exhibit.Of("map/town", static () => MapArea.Draw(1, static scene =>
        {
            MapArea.PaintSea(scene);
            MapArea.PaintIsland(scene, new LightBook("look"));
            // A smaller At.Y lies further back, so sorting by it lets nearer places cover those
            // behind them. MapPlace.Sign hands the same At.Y on with its pictures.
            foreach (MapPlace place in MapPlace.All.OrderBy(static it => it.At.Y)) new LightBook("look").Within(scene.Canvas, place.At, 1, () => place.Draw(scene, new LightBook("look")));
        })),
        Exhibit.Of("map/velmo", static () => MapArea.Draw(SeaScale, MapArea.PaintVelmo)),
        .. MapGlobe.All.Select(static globe => Exhibit.Of($"map/{globe.Place}", globe.Draw)), Exhibit.Of("map/closed", MapGlobe.All[0].DrawClosed),
    ];

    private static IEnumerable<(string File, byte[] Data)> Town() => MapArea.Paint(Contents).Finish(EmbeddedText.Read(Page));

    private static IEnumerable<(string File, byte[] Data)> Ground()
    {
        using SKImage sea = MapArea.Draw(SeaScale, MapArea.PaintSea), velmo = MapArea.Draw(SeaScale, MapArea.PaintVelmo);
        // The list is filled before the method returns, so both pictures are encoded while they
        // are still alive. A lazy query here would read them after disposal.
        return [("worldmap.webp", Picture.Webp(sea)), ("bg_velmo.webp", Picture.Webp(velmo))];
    }

    private static (string File, SKImage Picture)[] Pictures(MapGlobe globe)
    {
        // Two digits at least: area 7 gives img_worldMap_areaS07.
        string name = string.Create(CultureInfo.InvariantCulture, $"img_worldMap_areaS{globe.Area:00}");
        return [($"{name}.png", globe.Draw()), ($"{name}_dsb.png", globe.DrawClosed()), ($"{name}_eff.png", globe.DrawShine())];
    }
}
