/*
 * Paints the landmarks that MapPlace.All hands out as drawing methods, each around a foot at the
 * origin, with negative y going up. The scene takes the visible shapes and the LightBook takes the
 * shapes that glow, often the very same path. Whatever is painted later covers what came before,
 * so shadows come first and nearer things last. Parasol and Lamp draw in units of their own, and
 * lights.Within places and scales them.
 */
using SkiaSharp;
using Velmo.Content.Areas.Harbour;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Map;

/// <summary>What each place is known by from above, painted around its foot.</summary>
internal static class MapSigns
{
    private static readonly Tint Shadow = Tint.Of("#4a4f8a"), Iron = Tint.Of("#4c4a7a"), Cream = Tint.Of("#fff0dc");

    /// <summary>Six tall gables over the quay, and the boats that lie before them.</summary>
    public static void Harbour(Scenery scene, LightBook lights)
    {
        // The two arrays are read by the same index and the loop counts fronts, so a new front
        // needs a gable too.
        string[] fronts = ["#c9e4f4", "#ffc2b4", "#ffe6b0", "#bfe6d6", "#fff1da", "#f7c9d4"], gables = ["#7a86c8", "#c9708a", "#e08a62", "#e0785f", "#8f86c4", "#3fa9a0"];
        for (int i = 0; i < fronts.Length; i++)
        {
            // Houses step 68 to the right and 19 down, but only 7 down after the fourth: y runs
            // -72, -53, -34, -15, -8, -1. Going left to right thus also goes from back to front.
            var at = new Vector2(-166 + i * 68, -72 + i * 19 - MathF.Max(0, i - 3) * 12);
            // i * 2 % 3 gives 0, 2, 1 and repeats, so the heights run 94, 134, 114 and neighbours
            // always differ.
            var house = new MapHouse(scene, Tint.Of(fronts[i]), Tint.Of(gables[i])) { Wide = 62, Deep = 50, High = 94 + i * 2 % 3 * 20 };
            lights.Within(scene.Canvas, at, 1, () => house.Draw(lights));
        }

        string[] awnings = ["#ff8fa8", "#5fd0c0", "#ffc85a"];
        for (int i = 0; i < awnings.Length; i++) Parasol(scene, lights, new Vector2(-120 + i * 84, 44 + i * 10), 20, Tint.Of(awnings[i]));
    }

    public static void Ferry(Scenery scene, LightBook lights)
    {
        // Four ripples, painted before the ferry so that it lies over them. Going down they fade
        // from 0.6 to 0.24 and shrink from 346 to 214 across.
        for (int i = 0; i < 4; i++) scene.Pencil.Brush(Tint.White.Fade(0.6f - i * 0.12f), 7, Taper.Both, new Vector2(-176 + i * 20, 8 + i * 9), new Vector2(0, 16 + i * 10), new Vector2(170 - i * 24, 6 + i * 9));
        lights.Within(scene.Canvas, default, 0.62f, () => TownBoats.Ferry(scene, lights));
    }

    /// <summary>A terrace high above the others, where washing dries and cable cars arrive.</summary>
    public static void Roofs(Scenery scene, LightBook lights) => lights.Within(scene.Canvas, new Vector2(0, -22), 0.92f, () =>
    {
        var iso = new Iso(scene, default);
        scene.Fill(iso.Floor(-0.7f, -0.4f, 0.95f, 0.75f), Shadow.Fade(0.26f));
        iso.Block(-0.8f, -0.7f, 0.6f, 0.5f, 0, 120, Tint.Of("#ffc9a8"));
        for (int storey = 0; storey < 2; storey++)
        {
            // The panes lie on the planes 0.5 and 0.6, where the block above ends, so resizing the
            // block means moving them. The storeys take heights 18 to 50 and 68 to 100, which
            // stays under the roof at 120.
            for (int i = 0; i < 4; i++) Pane(iso.WallX(0.5f, -0.68f + i * 0.32f, -0.5f + i * 0.32f, 18 + storey * 50, 50 + storey * 50));
            for (int i = 0; i < 3; i++) Pane(iso.WallY(0.6f, -0.5f + i * 0.35f, -0.3f + i * 0.35f, 18 + storey * 50, 50 + storey * 50));
        }

        // The floor is drawn in by 0.06 on all sides of the block, which leaves a rim in the
        // wall's colour. Its height 120 is the block's top, and the hut starts from it as well.
        scene.Fill(iso.Floor(-0.74f, -0.64f, 0.54f, 0.44f, 120), Tint.Of("#e89a7a"));
        iso.Block(-0.74f, -0.6f, -0.3f, -0.2f, 120, 176, Cream);
        iso.Block(-0.8f, -0.66f, -0.24f, -0.14f, 176, 186, Tint.Of("#3fb0a4"));
        Pane(iso.WallX(-0.2f, -0.62f, -0.44f, 132, 162));
        for (int i = 0; i < 5; i++) scene.Fill(Shape.Scallops(iso.At(-0.6f + i * 0.11f, 0.36f).X, iso.At(-0.6f + i * 0.11f, 0.36f, 128).Y, 11, 10, 6, 0.2f), Tint.Of(i % 2 == 0 ? "#62b284" : "#86ca90"));
        DryWashing(scene, iso.At(-0.2f, 0.38f, 180), iso.At(0.5f, -0.5f, 180));

        // One path is both the glass and its light, so the glow cannot slip off the window.
        void Pane(SKPath pane)
        {
            scene.Fill(pane, Tint.Of("#7f93c4"));
            lights.Add(pane, Tint.Of("#ffd48a"), 0.2f, 10, 1);
        }
    });

    /// <summary>Two rows of tall lamps with bulbs on strings between them.</summary>
    public static void LampRow(Scenery scene, LightBook lights)
    {
        Vector2[] far = [new(-152, -40), new(-30, -84), new(92, -122)], near = [new(-84, 14), new(38, -30), new(160, -70)];
        // Counting down paints the row from back to front, since the lamps with higher indices
        // stand higher up. Strings follow after the far row and before the near one, so near lamps
        // cover them.
        for (int i = far.Length - 1; i >= 0; i--) Lamp(scene, lights, far[i], 0.35f);
        for (int i = 0; i < far.Length; i++) Bulbs(far[i], near[i]);
        // Together with the loop before it this makes a zigzag: far 0, near 0, far 1, near 1, far
        // 2, near 2. The bound i + 1 keeps far[i + 1] inside the array.
        for (int i = 0; i + 1 < far.Length; i++) Bulbs(near[i], far[i + 1]);
        for (int i = near.Length - 1; i >= 0; i--) Lamp(scene, lights, near[i], 0.4f);

        void Bulbs(Vector2 from, Vector2 to)
        {
            (from, to) = (from - new Vector2(0, 118), to - new Vector2(0, 118));
            // Both ends were lifted by 118, which is just below the lantern of a far lamp: its
            // pole is 350 high at scale 0.35, or about 122.
            Vector2 middle = (from + to) / 2 + new Vector2(0, 17);
            scene.Line(Iron, 1.8f, from, middle, to);
            for (int k = 1; k < 6; k++)
            {
                float t = k / 6f;
                // Nested Lerps give a quadratic curve with middle as its control point. At t = 0.5
                // it hangs 8.5 below the straight line, half of the 17, and the bulb another 6
                // below that. As k runs from 1 to 5, no bulb sits on a lamp.
                Vector2 at = Vector2.Lerp(Vector2.Lerp(from, middle, t), Vector2.Lerp(middle, to, t), t) + new Vector2(0, 6);
                scene.Pencil.Dot(at, 4, Tint.Of("#fff3d6"));
                lights.Add(Shape.Oval(at.X, at.Y, 4, 4.4f), LightBook.Warm[k % LightBook.Warm.Length], 0.14f, 9, 0.95f);
            }
        }
    }

    /// <summary>The clockmakers' tower on the highest hill, with the gear that drives it.</summary>
    public static void Workshop(Scenery scene, LightBook lights) => lights.Within(scene.Canvas, default, 0.68f, () =>
    {
        Tint gold = Tint.Of("#ffc94a");
        scene.Fill(Shape.Oval(18, 2, 82, 25), Shadow.Fade(0.25f));
        ClockTower.Draw(scene, lights, Vector2.Zero, 1);
        // The gears come after the tower and so lie in front of it. Their cream hubs repeat the
        // same centres, so gear and hub must be moved together.
        scene.Pencil.Part(Motifs.Gear(new Vector2(66, -44), 46, 10), gold, 8);
        scene.Fill(Shape.Oval(66, -44, 16, 16), Cream);
        scene.Pencil.Part(Motifs.Gear(new Vector2(-58, -30), 29, 8), Tint.Of("#ff9a7a"), 6);
        scene.Fill(Shape.Oval(-58, -30, 10, 10), Cream);
    });

    /// <summary>Parasols and blankets on the sand.</summary>
    public static void Market(Scenery scene, LightBook lights)
    {
        string[] shades = ["#ff7f9f", "#35c4b4", "#ffb84a", "#8a9cff", "#ff9a6a"];
        (float X, float Y)[] places = [(-36, -92), (66, -110), (138, -46), (30, -22), (-104, -34), (-44, 28), (96, 26)];
        // List order is paint order. The places run roughly from back to front, so a parasol
        // nearer the viewer covers those behind.
        for (int i = 0; i < places.Length; i++)
        {
            (float x, float y) = places[i];
            // Two steps on in a ring of five is always another colour, so no blanket matches its
            // own parasol. At i = 5 the parasol takes shade 0 and the blanket shade 2.
            Blanket(scene, new Vector2(x - 30, y + 10), Tint.Of(shades[(i + 2) % shades.Length]));
            Parasol(scene, lights, new Vector2(x, y), 40, Tint.Of(shades[i % shades.Length]));
            lights.Add(Shape.Oval(x, y - 34, 6, 7), Tint.Of("#ffcf8a"), 0.14f + i * 0.02f, 22, 0.9f);
        }
    }

    private static void Blanket(Scenery scene, Vector2 at, Tint cloth)
    {
        scene.Fill(Shape.Polygon(at + new Vector2(-26, 0), at + new Vector2(4, -11), at + new Vector2(34, 0), at + new Vector2(2, 12)), cloth.Light);
        for (int i = 0; i < 5; i++) scene.Pencil.Dot(at + new Vector2(-10 + i * 6, -3 + i % 3 * 3), 3.4f, i % 2 == 0 ? cloth : Tint.Of("#6a5f9a"));
    }

    /// <summary>
    /// The cloth spans -30 to 30 before scaling, so size is half its width on the map: 40 draws it
    /// 80 wide.
    /// </summary>
    private static void Parasol(Scenery scene, LightBook lights, Vector2 at, float size, Tint cloth) => lights.Within(scene.Canvas, at, size / 30, () =>
    {
        scene.Fill(Shape.Oval(9, 3, 28, 9), Tint.Of("#a97a6a").Fade(0.32f));
        scene.Box(-1.6f, -46, 3.2f, 46, Tint.White);
        for (int i = 0; i < 6; i++)
        {
            // Six wedges, 10 wide, meet at the tip. The outer two end at -40 and the inner ones at
            // -37, which bows the hem; the shade laid over them afterwards uses the same two
            // heights.
            float from = -30 + i * 10, low = -38 + (i is 0 or 5 ? -2 : 1);
            scene.Fill(Shape.Polygon(new(0, -61), new(from, low), new(from + 10, low)), i % 2 == 0 ? cloth : Tint.White);
        }

        scene.Fill(Shape.Polygon(new(0, -61), new(12, -37), new(30, -40)), Tint.Of("#6a4f9a").Fade(0.16f));
    });

    /// <summary>
    /// Here size is the scale itself, unlike in Parasol. The lamp is 446 high in its own units, so
    /// 0.4 makes it about 178.
    /// </summary>
    private static void Lamp(Scenery scene, LightBook lights, Vector2 at, float size) => lights.Within(scene.Canvas, at, size, () =>
    {
        scene.Fill(Shape.Oval(14, 2, 38, 10), Shadow.Fade(0.3f));
        scene.Box(-7, -350, 14, 350, Iron);
        foreach (float y in (float[])[-128, -292]) scene.Box(-13, y, 26, 10, Iron, 4);
        scene.Fill(Shape.Polygon(new(-22, 4), new(-14, -36), new(14, -36), new(22, 4)), Iron);
        for (int i = 0; i < 9; i++) scene.Pencil.Dot(new Vector2(38 + scene.Next(-20, 20), -226 + scene.Next(-14, 12)), 10, Tint.Of(i % 3 == 0 ? "#ff7f9f" : "#62b284"));
        SKPath pane = Shape.Polygon(new(-20, -348), new(-30, -416), new(30, -416), new(20, -348));
        scene.Fill(pane, Tint.Of("#fff4d4"));
        lights.Add(pane, Tint.Of("#ffd58a"), 0.12f, 14, 1);
        // The roof's lower edge is at -412 and the pane's top at -416, so they overlap and no gap
        // shows.
        scene.Fill(Shape.Polygon(new(-38, -412), new(0, -446), new(38, -412)), Iron);
    });

    private static void DryWashing(Scenery scene, Vector2 from, Vector2 to)
    {
        // Both points are the tops of the poles, which reach 62 down from there.
        foreach (Vector2 pole in (Vector2[])[from, to]) scene.Box(pole.X - 3, pole.Y, 6, 62, Tint.Of("#8a5f6a"));
        scene.Line(Tint.Of("#5a4f86"), 3, from, (from + to) / 2 + new Vector2(0, 9), to);
        string[] wash = ["#ff7f9f", "#ffffff", "#5fd0c0", "#ffd166", "#9fb0ff"];
        for (int i = 0; i < wash.Length; i++)
        {
            // Shares run from 0.14 to 0.86 in steps of 0.18, so the five pieces are evenly spaced
            // and keep off the ends. A sixth would land past the second pole.
            Vector2 at = Vector2.Lerp(from, to, 0.14f + i * 0.18f);
            scene.Fill(Shape.Polygon(at + new Vector2(-11, 4), at + new Vector2(11, 1), at + new Vector2(15, 38), at + new Vector2(-6, 41)), Tint.Of(wash[i]));
        }
    }
}
