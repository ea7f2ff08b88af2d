/*
 * Assembles the garden as an AreaBook. Paint registers six layers together with the methods that
 * paint them, lets GardenThings add the single pieces, then sets pools of lamplight in the shops
 * and the greenhouse. Painters and lamps place their cells through Iso from the same Origin, which
 * keeps the light over the rooms it belongs to.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Garden;

/// <summary>The floating gardens with their shopping street: an island seen from above, its shops open like dolls' houses.</summary>
internal static partial class GardenArea
{
    /// <summary>In cells.</summary>
    private const float Long = 15, Deep = 11;

    /// <summary>
    /// Origin is in picture units, Fountain in cells. Moving Origin shifts what is placed through
    /// Iso, but not the layers' rectangles or the lily bays, which are fixed numbers.
    /// </summary>
    private static readonly Vector2 Origin = new(1590, 372), Fountain = new(7.5f, 6.7f);

    private static readonly Tint Warm = Tint.Of("#ffb765");

    public static AreaBook Paint(string name)
    {
        var book = new AreaBook(name) { Middle = 1790, MiddleHeight = 800, Bounds = new SKRect(0, -80, 3600, 1960), Origin = Origin, Horizon = -80, Shore = 1960 };
        book.Layer(new AreaLayer("shoals", 0.93f, 0, 10, book.Across(0.93f, -80, 1960), 0.25f) { Blur = 14 }, PaintShoals);
        book.Layer(new AreaLayer("floats", 1, 0, 2200, new SKRect(100, 1060, 3400, 1960), 0.75f), PaintFloats);
        book.Layer(new AreaLayer("island", 1, 0, 2300, new SKRect(380, 330, 3240, 1860), 0.75f), PaintIsland);
        book.Layer(new AreaLayer("shops", 1, 0, 2400, new SKRect(400, 20, 3230, 1300), 1), PaintShops);
        // The factor 1.3 goes to the layer and to Across, so change both. The lowest blossoms end
        // near y = 183, and 280 leaves room for the blur.
        book.Layer(new AreaLayer("blossom", 1.3f, 0, 100, book.Across(1.3f, -60, 280), 0.4f) { Blur = 5, Edge = AreaEdge.Top }, PaintBlossom);
        book.Layer(new AreaLayer("leaves", 1.4f, 0, 110, book.Across(1.4f, 850, 1180), 0.4f) { Blur = 6, Edge = AreaEdge.Bottom }, PaintLeaves);
        GardenThings.Paint(book);
        // Built without a scene, because it only turns cells into points through At and paints
        // nothing.
        var iso = new Iso(null!, Origin);
        foreach ((float x, float y, float turn) in ((float, float, float)[])[(6, 1.3f, 0.14f), (10.4f, 1.3f, 0.17f), (1.3f, 6.4f, 0.12f), (13.9f, 1.2f, 0.2f)])
            book.Lamps(new LampPool(iso.At(x, y, 70), 340, 250, Warm, turn));
        book.Lamps(new LampPool(iso.At(1.9f, 1.9f, 120), 270, 230, Warm.Mix(Tint.Of("#000000"), 0.35f), 0.2f));
        return book;
    }

    /// <summary>Pale sand under the water around the island, and deep places farther out.</summary>
    private static void PaintShoals(Scenery scene, LightBook lights)
    {
        // The sand lies 84 below the lawn, level with the pale line under the masonry: the wall's
        // 80 and 4 more.
        var iso = new Iso(scene, Origin + new Vector2(0, 84));
        scene.Fill(iso.Floor(-1.3f, -1.3f, Long + 1.3f, Deep + 1.3f), Tint.Of("#a9f0e4").Fade(0.34f));
        scene.Fill(iso.Floor(-0.6f, -0.6f, Long + 0.6f, Deep + 0.6f), Tint.Of("#d4fff0").Fade(0.34f));
        for (int i = 0; i < 26; i++)
        {
            Vector2 at = new(scene.Next(0, 3600), scene.Next(-60, 1940));
            float size = scene.Next(60, 190);
            scene.Fill(Shape.Oval(at.X, at.Y, size, size * 0.4f), (i % 3 == 0 ? Tint.Of("#bff5ea") : Tint.Of("#2f6fa8")).Fade(0.16f));
        }
    }
}
