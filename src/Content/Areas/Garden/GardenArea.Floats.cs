/*
 * Paints what lies off the island's edges and what hangs close in front of the picture.
 * PaintFloats sets two rafts on the water, joins each to the island with a bridge and then
 * scatters water lilies. Rafts and bridges are measured in cells from the shared Origin, so the
 * bridges start exactly at the island's sides, Long and Deep. PaintBlossom and PaintLeaves work in
 * plain picture units instead, one along the top and one along the bottom.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Garden;

/// <content>Small rafts beside the island, the bridges to them, and what is right before the viewer.</content>
internal static partial class GardenArea
{
    private static void PaintFloats(Scenery scene, LightBook lights)
    {
        var iso = new Iso(scene, Origin);
        PaintRaft(scene, iso, 2.4f, 12.9f, 6, 15.4f);
        // The bridge follows its raft so that its planks cover the raft's rim: it ends at 13,
        // while the raft begins at 12.9. The second pair overlaps by the same 0.1.
        PaintBridge(scene, iso, 3.2f, Deep, 4.1f, 13);
        PaintRaft(scene, iso, 16.9f, 5, 19.6f, 8.4f);
        PaintBridge(scene, iso, Long, 6.3f, 17, 7.2f);
        string[] pads = ["#5fb08a", "#7fc898", "#4a9a80"];
        for (int i = 0; i < 42; i++)
        {
            // Water lilies in three bays.
            Vector2 bay = (i % 3) switch { 0 => new(1000, 1600), 1 => new(2300, 1790), _ => new(3160, 1420) };
            Vector2 at = bay + new Vector2(scene.Next(-210, 210), scene.Next(-74, 74));
            float size = scene.Next(18, 34);
            scene.Fill(Shape.Oval(at.X + 4, at.Y + 6, size, size * 0.48f), Tint.Of("#2f5f8a").Fade(0.3f));
            // Colour and bay both turn on i % 3, so each bay keeps one green.
            scene.Fill(Shape.Oval(at.X, at.Y, size, size * 0.48f), Tint.Of(pads[i % 3]));
            scene.Fill(Shape.Oval(at.X - 3, at.Y - 2, size * 0.7f, size * 0.3f), Tint.Of(pads[i % 3]).Light.Fade(0.5f));
            if (i % 4 == 0) Plants.DrawBlossom(scene, at - new Vector2(0, 9), 15);
        }
    }

    private static void PaintRaft(Scenery scene, Iso iso, float x0, float y0, float x1, float y1)
    {
        Tint wood = Tint.Of("#e6b98c");
        scene.Fill(iso.Floor(x0 - 0.1f, y0 - 0.1f, x1 + 0.3f, y1 + 0.3f, -44), Tint.White.Fade(0.4f));
        iso.Block(x0, y0, x1, y1, -36, 0, wood);
        for (float y = y0 + 0.25f; y < y1; y += 0.25f) scene.Pencil.Stroke(Shape.Polygon(iso.At(x0, y), iso.At(x1, y)), wood.Line.Fade(0.3f), 2.5f);
        for (float x = x0 + 0.3f; x < x1; x += 0.8f) scene.Fill(iso.WallX(y1, x, x + 0.36f, -46, -8), Tint.Of("#4f9fa8"));
        for (float y = y0 + 0.3f; y < y1; y += 0.8f) scene.Fill(iso.WallY(x1, y, y + 0.36f, -46, -8), Tint.Of("#3f7f98"));
        // The bed is 0.6 deep, which gives two rows in PaintBed. Its border ends at y0 + 0.95,
        // before the hedge starts at y0 + 1.1.
        PaintBed(scene, iso, x0 + 0.25f, y0 + 0.25f, x1 - 0.25f, y0 + 0.85f);
        // A hedge of pots along the far sides.
        for (float y = y0 + 1.1f; y < y1 - 0.1f; y += 0.36f) Plants.DrawBush(scene, iso.At(x0 + 0.2f, y), 46, Tint.Of("#6fbf90"));
    }

    private static void PaintBridge(Scenery scene, Iso iso, float x0, float y0, float x1, float y1)
    {
        Tint wood = Tint.Of("#f0cba0");
        // Seams run across the longer side. The bridge down to y = 13 is 0.9 by 2, so its seams
        // step along y; a square one would do the same.
        bool isAlongX = x1 - x0 > y1 - y0;
        scene.Fill(iso.Floor(x0, y0, x1, y1, -46), Tint.Of("#2f5f8a").Fade(0.3f));
        scene.Fill(iso.WallX(y1, x0, x1, -12, 0), wood.Shade);
        scene.Fill(iso.WallY(x1, y0, y1, -12, 0), wood.Shade.Shade);
        scene.Fill(iso.Floor(x0, y0, x1, y1), wood);
        for (float at = 0.2f; at < MathF.Max(x1 - x0, y1 - y0); at += 0.2f)
        {
            SKPath seam = isAlongX ? Shape.Polygon(iso.At(x0 + at, y0), iso.At(x0 + at, y1)) : Shape.Polygon(iso.At(x0, y0 + at), iso.At(x1, y0 + at));
            scene.Pencil.Stroke(seam, wood.Line.Fade(0.32f), 2.5f);
        }
    }

    /// <summary>Wisteria hangs into the picture.</summary>
    private static void PaintBlossom(Scenery scene, LightBook lights)
    {
        string[] tones = ["#c9a4f0", "#dcbcf8", "#b48ae4", "#f4d8ff"];
        foreach (float root in (float[])[-160, 760, 2050, 3080, 3960])
        {
            scene.Line(Tint.Of("#7f6f86"), 16, new(root - 420, -50), new(root - 140, 0), new(root + 150, -16), new(root + 430, -50));
            for (int i = 0; i < 10; i++) scene.Fill(Motifs.Leaf(new Vector2(root - 330 + i * 72, 6), 44, 60 + i * 17 % 70), Tint.Of(Ivy[i % 3]));
            for (int cluster = 0; cluster < 6; cluster++)
            {
                // The remainder is taken before the sum, so the lengths are uneven but fixed: 90,
                // 143, 116, 169, 142, 115.
                float x = root - 270 + cluster * 106, length = 90 + cluster * 53 % 80;
                for (int i = 0; i < 20; i++)
                {
                    // The spread shrinks from 34 at the top to 1.7 at the last blossom, which
                    // gives the cluster its point.
                    float down = i / 20f, wide = 34 * (1 - down);
                    scene.Fill(Shape.Oval(x + scene.Next(-wide, wide), 10 + down * length, 13, 12), Tint.Of(tones[i % 4]));
                }
            }
        }
    }

    private static void PaintLeaves(Scenery scene, LightBook lights)
    {
        string[] greens = ["#5fa98a", "#3f8a78", "#7fc498"];
        foreach (float root in (float[])[-260, 640, 2960, 3900])
        {
            for (int i = 0; i < 22; i++)
            {
                float turn = scene.Next(-165, -15), size = scene.Next(54, 104);
                // Angles from -165 to -15 point upwards, and moving each leaf by its own size
                // along its angle fans them out from a line at 1120.
                scene.Fill(Motifs.Leaf(new Vector2(root + scene.Next(-220, 220), 1120) + Motifs.Way(turn) * size, size, turn), Tint.Of(greens[i % 3]));
            }

            for (int i = 0; i < 7; i++) scene.Fill(Motifs.Flower(new Vector2(root + scene.Next(-230, 230), 1040 + scene.Next(-46, 50)), 34), Tint.Of(Petals[i % 5]));
        }
    }
}
