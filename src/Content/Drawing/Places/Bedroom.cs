/*
 * Paints a bed from above in two halves that Bed carries separately: DrawSheet gives the floor,
 * bed and pillow, DrawQuilt the cover that goes over whoever lies there. Both pass their colours
 * through In, which tints them by the scene's hour.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>A bed seen from above: whoever is in it lies under a quilt of many patches.</summary>
internal static class Bedroom
{
    private static readonly Tint[] Patches = [Tint.Of("#7fa8e0"), Tint.Of("#f3b8c8"), Tint.Of("#fff0d0"), Tint.Of("#8fd0c0"), Tint.Of("#b6a0e0"), Tint.Of("#f6c890")];

    public static readonly Place Bed = new(DrawSheet, new Vector2(180, 120), DrawQuilt);

    private static void DrawSheet(Scenery scene)
    {
        Tint wood = In(scene, Tint.Of("#a8694c")), linen = In(scene, Tint.Of("#f4f0fb"));
        Room.DrawBoards(scene, 0, Scenery.Height, 150, In(scene, Tint.Of("#b98a74")));
        SKPath bed = Shape.Box(170, 30, 1260, 1100, 60);
        scene.Fill(bed.Moved(26, 26), wood.Shade.Shade.Fade(0.5f));
        scene.Pencil.Part(bed, linen, 14);
        scene.Pencil.Part(Shape.Box(130, -60, 1340, 130, 40), wood, 12);
        SKPath pillow = Shape.Blob(new(420, 130), new(800, 112), new(1180, 130), new(1226, 300), new(1190, 500), new(800, 524), new(410, 500), new(372, 300));
        scene.Fill(pillow.Moved(10, 22), linen.Shade.Shade.Fade(0.4f));
        scene.Pencil.Part(pillow, In(scene, Tint.White), 20);
        // The side mirrors three creases about x = 800: the first pair starts at 400 and 1200, and
        // they run inwards to 564 and 1036.
        foreach (int side in new[] { -1, 1 })
        {
            for (int i = 0; i < 3; i++) scene.Pencil.Brush(
                linen.Shade.Fade(0.6f), 9, Taper.Both, new(800 + side * 400, 180 + i * 130), new(800 + side * 320, 214 + i * 96), new(800 + side * 236, 262 + i * 44));
        }
    }

    private static void DrawQuilt(Scenery scene)
    {
        SKPath quilt = Shape.Pieces(
            [new(120, 716), new(420, 672), new(800, 700), new(1180, 668), new(1480, 712)], [new(1480, 712), new(1510, 1100)], [new(90, 1100), new(120, 716)]);
        scene.Fill(quilt.Moved(0, -12), scene.Hour.Near.Shade.Fade(0.28f));
        scene.Pencil.Part(quilt, In(scene, Patches[0]), 8);
        scene.Pencil.Within(quilt, () =>
        {
            // Twelve columns from 70 reach 1534 and four rows pass the lower edge at 1100, so the
            // patches overrun the quilt at the sides and below, and the clip trims them.
            for (int row = 0; row < 4; row++)
            {
                for (int i = 0; i < 12; i++)
                {
                    float x = 70 + i * 122, y = 690 + row * 118 + 12 * MathF.Sin(i * 1.1f);
                    SKPath patch = Shape.Box(x, y, 122, 118);
                    // With six colours, i * 5 steps back by one per column (0, 5, 4, 3) and row *
                    // 2 goes on by two per row, so patches that share a side differ. With five
                    // colours a whole row would be alike.
                    scene.Pencil.Tone(patch, In(scene, Patches[(i * 5 + row * 2) % Patches.Length]), 6);
                    if ((i + row) % 3 == 0) scene.Fill(Motifs.Star(new Vector2(x + 61, y + 59), 26), In(scene, Tint.White).Fade(0.75f));
                    scene.Pencil.Stroke(patch, In(scene, Tint.White).Fade(0.7f), 3, 11, 8);
                }
            }
            for (int i = 0; i < 5; i++) scene.Pencil.Brush(scene.Hour.Near.Fade(0.16f), 46, Taper.Both, new(260 + i * 270, 690), new(300 + i * 262, 860), new(240 + i * 280, 1040));
        });
        // The sheet is folded over its edge.
        var fold = new Ribbon([new(110, 720), new(420, 682), new(800, 710), new(1180, 678), new(1490, 716)], 34, 34);
        // Painted last and outside the clip, so that it covers the wavy upper edge of the patches.
        scene.Pencil.Part(fold.Outline(), In(scene, Tint.Of("#fbf8ff")), 9);
    }

    /// <summary>
    /// The hour is known only from the scene, so Patches holds plain colours and they are mixed at
    /// each drawing, more strongly in the dark.
    /// </summary>
    private static Tint In(Scenery scene, Tint colour) => colour.Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.45f : 0.1f);
}
