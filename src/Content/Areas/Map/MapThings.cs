/*
 * Registers the map's cabin, boat and lighthouse with the AreaBook as things of their own, apart
 * from the signs of the places. The first two reuse drawings from the harbour, and only the
 * lighthouse is painted here.
 */
using SkiaSharp;
using Velmo.Content.Areas.Harbour;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Map;

/// <summary>What moves on the map or shines over it.</summary>
internal static class MapThings
{
    public static void Paint(AreaBook book)
    {
        book.Thing("cabin", 70, 20, 70, 150, TownThings.Cabin);
        book.Thing("boat_red", 210, 260, 210, 50, static (scene, lights) => TownBoats.Fisher(scene, lights, "#ee5f72", "#fff6ea", "#2fa39a"));
        // Room is given as left, up, right and down from the foot. The shapes span -84 to 92
        // across and -203 to 38 down, so a larger drawing needs larger numbers.
        book.Thing("lighthouse", 90, 210, 100, 40, Lighthouse);
    }

    /// <summary>On a rock of its own before the harbour.</summary>
    private static void Lighthouse(Scenery scene, LightBook lights)
    {
        (Tint stone, Tint rock, Tint red) = (Tint.Of("#f6e0cc"), Tint.Of("#c4a6b6"), Tint.Of("#ee5577"));
        scene.Fill(Shape.Oval(4, 8, 88, 30), Tint.White.Fade(0.6f));
        // Ten ovals stacked from the bottom up give the rock its thickness: the lower five are
        // shaded, the upper five plain, and the stone top closes them.
        for (int down = 20; down > 0; down -= 2) scene.Fill(Shape.Oval(0, -12 + down, 74, 25), down > 10 ? rock.Shade : rock);
        scene.Fill(Shape.Oval(0, -12, 74, 25), stone);
        SKPath shaft = Shape.Polygon(new(-22, -16), new(-13, -150), new(13, -150), new(22, -16));
        scene.Fill(shaft, Tint.White);
        // The stripes are 60 wide and the shaft at most 44, so the clip cuts them to its slanting
        // sides.
        scene.Pencil.Within(shaft, () =>
        {
            foreach (float y in (float[])[-138, -90, -42]) scene.Box(-30, y, 60, 24, red);
            scene.GradientAcross(Shape.Box(0, -152, 26, 140), 0, 22, Tint.Of("#5a4f8a").Fade(0), Tint.Of("#5a4f8a").Fade(0.36f));
        });
        scene.Box(-20, -157, 40, 8, Tint.Of("#4c4a7a"), 2);
        SKPath lamp = Shape.Box(-11, -180, 22, 24, 3);
        scene.Fill(lamp, Tint.Of("#fff3cf"));
        lights.Add(lamp, Tint.Of("#ffe9b0"), 0.14f, 26, 1);
        scene.Fill(Shape.Polygon(new(-18, -178), new(0, -203), new(18, -178)), Tint.Of("#d94468"));
    }
}
