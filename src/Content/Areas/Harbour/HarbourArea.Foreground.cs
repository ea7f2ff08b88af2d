/*
 * Paints the two nearest layers: a sagging rope of bulbs along the top and clumps of geraniums
 * along the bottom. Rope and bulbs take their height from the same local function, On, which keeps
 * the bulbs attached.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Harbour;

/// <content>What is right before the viewer.</content>
internal static partial class HarbourArea
{
    /// <summary>So far to the right one sees of what is near.</summary>
    private const float End = 5350;

    private static readonly string[] Greens = ["#74b98a", "#4d9a80", "#357a72"];

    /// <summary>A string of them over the viewer's head.</summary>
    private static void PaintBulbs(Scenery scene, LightBook lights)
    {
        Tint rope = Tint.Of("#4a4478");
        // The 118 points run from -480 to 5370, past both sides of the layer, so no end of the
        // rope comes into view.
        scene.Line(rope, 7, [.. Enumerable.Range(0, 118).Select(static i => On(-480 + i * 50))]);
        for (float x = -405; x < End; x += 205)
        {
            Vector2 at = On(x) + new Vector2(0, 28);
            scene.Box(at.X - 8, at.Y - 30, 16, 20, rope, 4);
            SKPath bulb = Shape.Oval(at.X, at.Y + 4, 19, 23);
            scene.Fill(bulb, Tint.Of("#fff3d6").Fade(0.95f));
            // The upper limit of 3.99 keeps the index within 0 to 3 after the cast.
            lights.Add(bulb, LightBook.Warm[(int)scene.Next(0, 3.99f)], 0.1f + 0.1f * MathF.Abs(MathF.Sin(x)), 46, 0.95f);
        }

        // The rope is held up every 1100 units, at -260, 840 and so on, where y is 26. Halfway
        // between, at 290, it hangs down to 72.
        static Vector2 On(float x) => new(x, 26 + 46 * MathF.Abs(MathF.Sin((x + 260) * MathF.PI / 1100)));
    }

    /// <summary>Geraniums, close to the viewer's elbow.</summary>
    private static void PaintFlowers(Scenery scene, LightBook lights)
    {
        foreach (float root in (float[])[470, 2390, 3600, 4740]) PaintGeranium(scene, root);
    }

    private static void PaintGeranium(Scenery scene, float root)
    {
        const int Leaves = 22, Blossoms = 9, Petals = 6;
        for (int i = 0; i < Leaves; i++)
        {
            float turn = scene.Next(-165, -15), size = scene.Next(44, 92);
            // Size sets both the leaf and its distance from the root, so long leaves sit farther
            // out. Blossoms are painted afterwards and lie on top.
            Vector2 at = new Vector2(root + scene.Next(-210, 210), 1090 + scene.Next(0, 70)) + Motifs.Way(turn) * size;
            scene.Fill(Motifs.Leaf(at, size, turn), Tint.Of(Greens[i % Greens.Length]));
        }

        for (int i = 0; i < Blossoms; i++)
        {
            var at = new Vector2(root + scene.Next(-230, 230), 1010 + scene.Next(-50, 70));
            Tint colour = Tint.Of(i % 3 == 0 ? "#ff9ab8" : "#ff6f8f");
            for (int petal = 0; petal < Petals; petal++) scene.Fill(Shape.Oval(at.X + scene.Next(-20, 20), at.Y + scene.Next(-16, 16), 15, 14), colour);
        }
    }
}
