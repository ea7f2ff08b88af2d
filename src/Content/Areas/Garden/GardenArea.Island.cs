/*
 * Paints the island's ground, from the wall at the waterline up to single flowers. PaintIsland
 * runs the steps in a fixed order, because later ones lie over earlier ones: masonry, lawn,
 * streets, the rings around the fountain, beds and last the wild flowers. Positions are in cells,
 * and the sides at x1 and y1 are the ones turned to the viewer. PaintBed also plants the rafts,
 * and Petals and Ivy colour other parts of the class too.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Garden;

/// <content>The island itself: masonry above the water, lawn, streets and beds.</content>
internal static partial class GardenArea
{
    private static readonly Tint Grass = Tint.Of("#a5d98a"), Stone = Tint.Of("#f6e2cc"), Edge = Tint.Of("#cdb4c4");

    /// <summary>
    /// The painters index these with fixed remainders, 5 for Petals, 3 for Ivy and 4 for Notes. A
    /// shorter list would throw, and an added colour would not show until those numbers change.
    /// </summary>
    private static readonly string[] Petals = ["#ff8fb0", "#ffffff", "#ffd166", "#c9a4f0", "#ff9b6a"], Ivy = ["#8fce8a", "#5fae80", "#479274"], Notes = ["#ff8fb0", "#5fd8c8", "#ffc85a", "#9fa8ff"];

    /// <summary>The corners of each bed.</summary>
    private static readonly (float X0, float Y0, float X1, float Y1)[] Beds =
        [(11.7f, 5.3f, 14.6f, 7.6f), (11.7f, 8.2f, 14.6f, 10.6f), (0.4f, 8.7f, 2.3f, 10.7f), (5.2f, 9.9f, 9, 10.75f)];

    /// <summary>The ring of each note around the fountain.</summary>
    private static readonly int[] Tune = [0, 2, 1, 3, 4, 2, 0, 1, 3, 2, 4, 1];

    private static void PaintIsland(Scenery scene, LightBook lights)
    {
        var iso = new Iso(scene, Origin);
        PaintMasonry(scene, iso, 0, 0, Long, Deep, 80);
        scene.Fill(iso.Floor(0, 0, Long, Deep), Grass);
        // Mown in stripes.
        for (float x = 0; x < Long; x++) scene.Fill(iso.Floor(x, 0, x + 0.5f, Deep), Grass.Light.Fade(0.35f));
        PaintPaving(scene, iso, 2.7f, 2.7f, Long, 4.7f);
        PaintPaving(scene, iso, 2.7f, 4.7f, 4.6f, Deep);
        PaintPaving(scene, iso, 9.5f, 4.7f, 11.1f, Deep);
        // This path runs from 7.7 to 8.1, between beds that end at 7.6 and begin at 8.2. Their
        // borders of 0.1, painted later, reach exactly to its sides and cover its edge band.
        PaintPaving(scene, iso, 11.1f, 6.05f + 1.65f, Long, 8.1f);
        // Inside OnFloor a unit is a hundredth of a cell, so the fountain at 7.5, 6.7 becomes 750,
        // 670.
        iso.OnFloor(() => PaintRings(scene, Fountain * 100));
        foreach ((float x0, float y0, float x1, float y1) in Beds) PaintBed(scene, iso, x0, y0, x1, y1);
        PaintMeadow(scene, iso);
    }

    /// <summary>Old stones above the water, with ivy and a wet line.</summary>
    private static void PaintMasonry(Scenery scene, Iso iso, float x0, float y0, float x1, float y1, float tall)
    {
        const float Wide = 0.6f, Row = 25;
        scene.Fill(iso.Floor(x0, y0, x1 + 0.28f, y1 + 0.28f, -tall - 4), Tint.White.Fade(0.45f));
        (float left, float right) = (iso.At(x0, y1).Y, iso.At(x1, y1).Y + tall);
        scene.Gradient(iso.WallX(y1, x0, x1, -tall, 0), left, right, Tint.Of("#efd6c6"), Tint.Of("#c9a8b6"));
        scene.Gradient(iso.WallY(x1, y0, y1, -tall, 0), left, right, Tint.Of("#b99ab4"), Tint.Of("#9a84ac"));
        // A wall 80 tall takes three rows, with lower edges at -25, -50 and -75; a fourth would
        // need 100. Stones are 21 high, which leaves a joint of 4.
        for (int row = 0; row * Row + Row < tall; row++)
        {
            float low = -Row - row * Row, high = low + 21;
            for (float x = x0 + row % 2 * 0.3f; x < x1; x += Wide)
                scene.Fill(iso.WallX(y1, x, MathF.Min(x1, x + Wide - 0.04f), low, high), (scene.Chance(0.5f) ? Tint.White : Tint.Of("#a97a94")).Fade(scene.Next(0.05f, 0.26f)));
            for (float y = y0 + row % 2 * 0.3f; y < y1; y += Wide)
                scene.Fill(iso.WallY(x1, y, MathF.Min(y1, y + Wide - 0.04f), low, high), (scene.Chance(0.5f) ? Tint.White : Tint.Of("#6a5488")).Fade(scene.Next(0.04f, 0.2f)));
        }

        for (int i = 0; i < 12 * (x1 - x0); i++)
        {
            bool isLeft = i % 2 == 0;
            // Whole multiples of 1.9 plus at most 0.8 gather the ivy in clumps with bare wall
            // between. On a side of 15 the last clump runs from 13.3 to 14.1; on other lengths a
            // clump may pass the corner, and those leaves are left out.
            float reach = isLeft ? x1 - x0 : y1 - y0, along = MathF.Floor(scene.Next(0, reach / 1.9f)) * 1.9f + scene.Next(0, 0.8f);
            if (along > reach) continue;
            Vector2 at = isLeft ? iso.At(x0 + along, y1, -scene.Next(0, tall * 0.6f)) : iso.At(x1, y0 + along, -scene.Next(0, tall * 0.55f));
            scene.Fill(Motifs.Leaf(at, scene.Next(9, 15), scene.Next(50, 130)), Tint.Of(Ivy[i % 3]));
        }
    }

    private static void PaintPaving(Scenery scene, Iso iso, float x0, float y0, float x1, float y1)
    {
        const float Size = 0.5f, Joint = 0.015f;
        scene.Fill(iso.Floor(x0 - 0.08f, y0 - 0.08f, MathF.Min(Long, x1 + 0.08f), MathF.Min(Deep, y1 + 0.08f)), Edge);
        scene.Fill(iso.Floor(x0, y0, x1, y1), Stone);
        // The 0.01 keeps rounding in the repeated sum from adding a sliver of a slab at the end.
        // Where 0.5 does not divide the street, the last slab is cut: 2.7 to 4.6 gives three whole
        // ones and one of 0.4.
        for (float x = x0; x < x1 - 0.01f; x += Size)
        {
            for (float y = y0; y < y1 - 0.01f; y += Size)
            {
                Tint tone = scene.Chance(0.5f) ? Tint.White : scene.Chance(0.5f) ? Tint.Of("#f0a890") : Tint.Of("#a898d4");
                scene.Fill(iso.Floor(x + Joint, y + Joint, MathF.Min(x1, x + Size) - Joint, MathF.Min(y1, y + Size) - Joint), tone.Fade(scene.Next(0.03f, 0.24f)));
            }
        }
    }

    /// <summary>Five rings around the fountain, with a melody on them.</summary>
    private static void PaintRings(Scenery scene, Vector2 at)
    {
        const float First = 138, Step = 27;
        scene.Fill(Shape.Oval(at.X, at.Y, 284, 284), Edge);
        scene.Fill(Shape.Oval(at.X, at.Y, 274, 274), Stone);
        for (int ring = 0; ring < 4; ring++)
        {
            for (int i = 0; i < 26; i++)
            {
                // 26 steps of 13.85 degrees make 360.1, one full turn. Each ring is turned by 7
                // more, about half a step, so that stones do not line up.
                Vector2 stone = at + Motifs.Way(i * 13.85f + ring * 7) * (116 + ring * 44);
                scene.Fill(Shape.Oval(stone.X, stone.Y, 17, 17), (scene.Chance(0.5f) ? Tint.White : Tint.Of("#f0a890")).Fade(scene.Next(0.1f, 0.35f)));
            }
        }

        for (int ring = 0; ring < 5; ring++) scene.Pencil.Stroke(Shape.Oval(at.X, at.Y, First + ring * Step, First + ring * Step), Tint.White, 5);
        for (int i = 0; i < Tune.Length; i++)
        {
            // Twelve notes 30 degrees apart go round once. A 3 in Tune gives 138 + 3 * 27 = 219,
            // the radius of the fourth white ring; values outside 0 to 4 would miss the rings.
            Vector2 note = at + Motifs.Way(i * 30 + 8) * (First + Tune[i] * Step);
            scene.Fill(Shape.Oval(note.X, note.Y, 14, 14), Tint.Of(Notes[i % 4]));
        }
    }

    /// <summary>Rows of one colour each, like the lines of a song.</summary>
    private static void PaintBed(Scenery scene, Iso iso, float x0, float y0, float x1, float y1)
    {
        scene.Fill(iso.Floor(x0 - 0.1f, y0 - 0.1f, x1 + 0.1f, y1 + 0.1f), Tint.Of("#fff4e6"));
        scene.Fill(iso.Floor(x0, y0, x1, y1), Tint.Of("#9a7f86"));
        int row = 0;
        for (float y = y0 + 0.16f; y < y1; y += 0.26f, row++)
        {
            for (float x = x0 + 0.1f; x < x1; x += 0.17f)
            {
                Vector2 at = iso.At(x, y);
                scene.Fill(Shape.Oval(at.X, at.Y - 3, 12, 9), Tint.Of(row % 2 == 0 ? "#5fae76" : "#74bf84"));
                // Adding x0 varies the first colour between beds: 11.7 starts at index 1, 0.4 at
                // index 0. A bed at x0 = -1 or less would give a negative index.
                if (scene.Chance(0.85f)) scene.Fill(Motifs.Flower(at - new Vector2(scene.Next(-4, 4), scene.Next(9, 16)), 8), Tint.Of(Petals[(row + (int)x0) % 5]));
            }
        }
    }

    private static void PaintMeadow(Scenery scene, Iso iso)
    {
        for (int i = 0; i < 220; i++)
        {
            Vector2 cell = new(scene.Next(0.2f, Long - 0.2f), scene.Next(4.9f, Deep - 0.2f));
            // In the pattern, "and" binds before "or": it leaves out the street between 2.5 and
            // 4.8 and all ground right of 9.3. The distance 2.95 clears the rings, whose edge has
            // a radius of 2.84 cells. A rejected cell is not drawn again, so 220 is an upper
            // limit.
            if (cell.X is > 2.5f and < 4.8f or > 9.3f || Vector2.Distance(cell, Fountain) < 2.95f || Array.Exists(Beds, bed => cell.X > bed.X0 - 0.2f && cell.X < bed.X1 + 0.2f && cell.Y > bed.Y0 - 0.2f && cell.Y < bed.Y1 + 0.2f)) continue;
            Vector2 at = iso.At(cell.X, cell.Y);
            if (i % 3 == 0) scene.Fill(Motifs.Flower(at, 7), Tint.Of(Petals[i % 5]));
            else
            {
                foreach (int blade in (int[])[-1, 0, 1]) scene.Fill(Motifs.Leaf(at + new Vector2(blade * 3, -3), 7, -90 + blade * 24), Tint.Of("#6fb873"));
            }
        }
    }
}
