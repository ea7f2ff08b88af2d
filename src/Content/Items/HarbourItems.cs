/*
 * Paints four things for the town, each by a method that fills an ItemBook. Such a method sets
 * Beat, lays the shadow, adds pieces with their pivot, bounds and painter, and gives some of them
 * a curve through Turn or Stretch. A curve finds its piece by name, so both calls must use the
 * same one. Places count from the foot of the thing, so whatever rises above the ground has a
 * negative y. Curves with more than one key end at Beat with the value they began with, so that
 * the loop closes without a jump.
 */
using SkiaSharp;
using Velmo.Content.Areas;
using Velmo.Content.Drawing;

namespace Velmo.Content.Items;

/// <summary>What the harbour's shop sells.</summary>
internal static class HarbourItems
{
    private static readonly Tint Stone = Tint.Of("#d8d2ea"), Wood = Tint.Of("#d9a070"), Brass = Tint.Of("#f4bf52"), Iron = Tint.Of("#4c4a7a");

    /// <summary>Whoever plays stands on the planks before the water.</summary>
    public static void FountainStage(ItemBook book)
    {
        book.Beat = 1.2f;
        book.Shadow(420);
        // The order of -10 puts the basin, and the planks further down, under the horns, which
        // keep 0, yet well above the shadow.
        book.Piece("basin", Vector2.Zero, new SKRect(-150, -180, 150, 80), (scene, _) =>
        {
            SKPath wall = Shape.Pieces([new(-128, 0), new(-118, 46), new(0, 66), new(118, 46), new(128, 0)], [new(128, 0), new(-128, 0)]);
            scene.Pencil.Part(wall, Stone, 9);
            // The dots follow the curve of the wall: i = 0 sits at y 46, i = 3 at x 102 and y
            // 22.6. For a negative odd i the remainder is -1, which still counts as odd here
            // because the test is against 0.
            for (int i = -3; i <= 3; i++) scene.Fill(Motifs.NoteHead(new Vector2(i * 34, 46 - i * i * 2.6f), 8), Tint.Of(i % 2 == 0 ? "#ff8fb0" : "#6fd0c6"));
            scene.Pencil.Part(Shape.Oval(0, 0, 132, 54), Stone.Light, 5);
            scene.Gradient(Shape.Oval(0, 1, 116, 44), -44, 46, Tint.Of("#5fb8dc"), Tint.Of("#a6e4ee"));
            foreach (float reach in (float[])[48f, 84]) scene.Pencil.Stroke(Shape.Oval(0, 4, reach, reach * 0.38f), Tint.White.Fade(0.5f), 2.4f);
            scene.Pencil.Part(Shape.Pieces([new(-13, -98), new(-9, -40), new(-20, 6)], [new(-20, 6), new(20, 6)], [new(20, 6), new(9, -40), new(13, -98)]), Stone, 6);
            scene.Pencil.Part(Shape.Pieces([new(-54, -108), new(-38, -86), new(0, -78), new(38, -86), new(54, -108)], [new(54, -108), new(-54, -108)]), Stone, 6);
            scene.Gradient(Shape.Oval(0, -108, 54, 17), -124, -92, Tint.Of("#5fb8dc"), Tint.Of("#a6e4ee"));
            scene.Pencil.Part(Shape.Box(-6, -150, 12, 42, 5), Brass, 4);
        }, order: -10);
        // This part adds no picture of its own, so it is missing when somebody looks at the
        // painting through Pictures.
        book.Painter("AreaFountain", 0, 0);
        book.Piece("planks", Vector2.Zero, new SKRect(-215, 50, 215, 132), (scene, lights) =>
        {
            foreach (float x in (float[])[-178f, 0, 178]) scene.Box(x - 9, 96, 18, 28, Wood.Shade.Shade, 3);
            for (int i = 0; i < 3; i++)
            {
                // The rows start at y 58, 73 and 88 and are 14 high, which leaves a gap of 1. Each
                // is wider than the one behind it, as if nearer: the last ends at 204 + 7 = 211,
                // just inside the bounds of 215.
                float y = 58 + i * 15, reach = 188 + i * 8;
                scene.Pencil.Part(Shape.Polygon(new(-reach, y), new(reach, y), new(reach + 7, y + 14), new(-reach - 7, y + 14)), i == 1 ? Wood.Light.Mix(Wood, 0.4f) : Wood, 3);
                foreach (float x in (float[])[-reach + 14, reach - 14]) scene.Pencil.Dot(new Vector2(x, y + 7), 2.4f, Wood.Line);
            }
            scene.Line(Iron, 3, new(-204, 108), new(-102, 119), new(0, 108), new(102, 119), new(204, 108));
            for (int i = 0; i < 9; i++)
            {
                // The switch binds tighter than the plus, so it gives an offset to 114: i = 0 to 4
                // hang at 114, 119, 111, 119 and 114. The same path is then filled and handed to
                // the lights, so that the glow keeps the shape of the bulb.
                SKPath bulb = Shape.Oval(-196 + i * 49, 114 + (i % 4) switch { 2 => -3, 0 => 0, _ => 5 }, 6.5f, 8);
                scene.Fill(bulb, Tint.Of("#fff1c4"));
                lights.Add(bulb, Tint.Of("#ffd07a"), 0.2f, 18, 0.9f);
            }
        }, order: -10);
        // Both horns come from one drawing, mirrored by side: the stem stands at x -176 or 176,
        // and the mouth lies 44 nearer the middle. The pivot is the foot of the stem, so a horn
        // tips from the planks instead of spinning about its own centre.
        foreach (int side in (int[])[-1, 1])
        {
            string horn = side < 0 ? "horn_left" : "horn_right";
            book.Piece(horn, new(side * 176, 84), new SKRect(side * 176 - 50, -70, side * 176 + 50, 92), (scene, _) =>
            {
                float x = side * 176;
                scene.Line(Brass.Shade, 8, new(x, 84), new(x, 10), new(x - side * 4, -16));
                scene.Pencil.Part(Shape.Pieces([new(x - side * 8, -20), new(x - side * 18, -34), new(x - side * 44, -46)], [new(x - side * 44, -46), new(x - side * 30, 4)], [new(x - side * 30, 4), new(x - side * 12, -6), new(x + side * 2, -8)]), Brass, 6);
                scene.Pencil.Part(Shape.Oval(x - side * 37, -21, 8, 26).Turned(SKMatrix.CreateRotationDegrees(side * -14, x - side * 37, -21)), Brass.Light, 4);
            });
            // The horns take turns every 0.3 seconds: left at 0.15, right at 0.45, left at 0.75,
            // right at 1.05. Positive degrees turn to the left, so -7 on the left and 7 on the
            // right both lean towards the middle.
            book.Turn(horn, side < 0 ? "0:0 0.15:-7 0.3:0 0.6:0 0.75:-7 0.9:0 1.2:0" : "0:0 0.3:0 0.45:7 0.6:0 0.9:0 1.05:7 1.2:0");
        }
    }

    public static void GullTelescope(ItemBook book)
    {
        book.Beat = 4;
        book.Shadow(150);
        book.Piece("legs", Vector2.Zero, new SKRect(-70, -160, 70, 12), (scene, _) =>
        {
            // The top of each leg lies at 0.12 of its foot's distance, so feet at -52 and 56 meet
            // near the middle, at about -6 and 7.
            foreach (float foot in (float[])[12f, -52, 56]) scene.Pencil.Part(Shape.Tube(new(foot * 0.12f, -140), new(foot, 0), 5.5f, 5), Wood, 3);
            scene.Line(Brass, 4, new(-24, -64), new(6, -58), new(28, -64));
            scene.Pencil.Part(Shape.Box(-15, -154, 30, 20, 6), Brass, 4);
        });
        book.Piece("tube", new(0, -158), new SKRect(-110, -250, 130, -110), (scene, _) =>
        {
            // The tube is drawn level and tilted by the canvas, which lifts its right end: the
            // glass at x 86 rises by about 19. The bounds have to hold the tilted shape, and
            // Restore ends the tilt for whatever is drawn afterwards.
            scene.Canvas.Save();
            scene.Canvas.RotateDegrees(-13, 0, -162);
            scene.Pencil.Part(Shape.Box(-92, -172, 34, 20, 5), Iron, 4);
            scene.Pencil.Part(Shape.Box(-62, -178, 62, 32, 5), Tint.Of("#3fb0a4"), 6);
            scene.Pencil.Part(Shape.Box(-6, -184, 84, 44, 6), Tint.Of("#ee5f85"), 8);
            scene.Box(4, -172, 62, 5, Tint.White.Fade(0.6f), 3);
            foreach (float x in (float[])[-66f, -8, 74]) scene.Pencil.Part(Shape.Box(x, -188, 11, 52, 4), Brass, 4);
            scene.Pencil.Part(Shape.Oval(86, -162, 7, 24), Tint.Of("#9fdcf0"), 3);
            scene.Canvas.Restore();
        });
        // The gull is a piece beside the tube and not a child of it, so it keeps its place while
        // the tube turns.
        book.Piece("gull", new(-24, -182), new SKRect(-74, -250, 24, -176), (scene, _) =>
        {
            foreach (float x in (float[])[-32f, -20]) scene.Line(Tint.Of("#ff9f4a"), 3, new(x, -186), new(x, -178));
            scene.Pencil.Part(Shape.Blob(new(-58, -198), new(-44, -212), new(-20, -214), new(-6, -200), new(-20, -186), new(-42, -186)), Tint.White, 5);
            scene.Pencil.Part(Shape.Blob(new(-62, -200), new(-38, -210), new(-22, -204), new(-40, -194)), Tint.Of("#a9adcf"), 3);
            scene.Pencil.Part(Shape.Oval(-8, -222, 14, 13), Tint.White, 4);
            scene.Fill(Shape.Polygon(new(4, -224), new(18, -219), new(4, -215)), Tint.Of("#ffab3a"));
            scene.Pencil.Dot(new Vector2(-4, -225), 2.4f, Tint.Ink);
        });
        book.Turn("tube", "0:0 0.8:9 1.8:9 2.8:-6 3.4:-6 4:0");
        // The gull ducks twice, at 0.8 as the tube arrives at 9 degrees, and at 2.7 just before it
        // arrives at -6. It grows wider by 1.1 while its height falls to 0.84, so it looks
        // squashed rather than shrunk.
        book.Stretch("gull", "0:1 0.7:1 0.8:1.1 0.9:1 2.6:1 2.7:1.1 2.8:1 4:1", "0:1 0.7:1 0.8:0.84 0.9:1 2.6:1 2.7:0.84 2.8:1 4:1");
    }

    public static void PotDrums(ItemBook book)
    {
        book.Beat = 0.8f;
        book.Shadow(300);
        book.Piece("rack", Vector2.Zero, new SKRect(-150, -236, 150, 12), (scene, _) =>
        {
            foreach (float x in (float[])[-128f, 128]) scene.Pencil.Part(Shape.Box(x - 7, -214, 14, 216, 5), Wood, 5);
            scene.Pencil.Part(Shape.Box(-142, -226, 284, 16, 7), Wood.Light.Mix(Wood, 0.4f), 5);
            scene.Pencil.Part(Shape.Box(-104, -40, 208, 42, 6), Wood, 8);
            foreach (float y in (float[])[-27f, -13]) scene.Box(-98, y, 196, 2.6f, Wood.Line.Fade(0.4f));
            scene.Pencil.Part(Shape.Box(-112, -50, 224, 14, 5), Wood.Light.Mix(Wood, 0.4f), 4);
        });
        string[] pans = ["#ffb25a", "#6fa8e8", "#ff8fa8"];
        for (int i = 0; i < pans.Length; i++)
        {
            // The pans hang at -74, 0 and 74 with radii of 25, 22 and 19. These locals belong to
            // one turn of the loop, so the painter does not depend on i, which the whole loop
            // shares.
            float x = -74 + i * 74, size = 25 - i * 3;
            Tint colour = Tint.Of(pans[i]);
            book.Piece($"pan{i}", new(x, -210), new SKRect(x - 40, -214, x + 40, -110), (scene, _) =>
            {
                scene.Pencil.Part(Shape.Box(x - 4, -208, 8, 44, 3), Iron, 3);
                scene.Pencil.Part(Shape.Oval(x, -142, size, size), colour, 6);
                scene.Pencil.Stroke(Shape.Oval(x, -142, size * 0.68f, size * 0.68f), colour.Light, 3.4f);
            }, "AreaSway");
        }

        (string Name, float X, float Width, float Height, string Colour, string Hop)[] pots =
        [
            ("red", -66, 38, 50, "#ee5f72", "0:1 0.1:0.82 0.2:1 0.8:1"), ("blue", 64, 34, 42, "#4a90d8", "0:1 0.4:1 0.5:0.82 0.6:1 0.8:1"),
            ("mint", 0, 30, 34, "#3fc0ae", "0:1 0.2:1 0.3:0.82 0.4:1 0.6:1 0.7:0.82 0.8:1"),
        ];
        foreach ((string name, float x, float width, float height, string colour, string hop) in pots)
        {
            // The pivot is at the bottom of the pot, so a hop to 0.82 pushes the rim down and
            // leaves the base where it is.
            book.Piece(name, new(x, -48), new SKRect(x - width - 20, -48 - height - 22, x + width + 20, -42), (scene, _) =>
            {
                Tint tint = Tint.Of(colour);
                float top = -50 - height;
                // Half circles that start at 90 and at -90 are mirror images, one for each side of
                // the pot.
                foreach (int side in (int[])[-1, 1]) scene.Pencil.Stroke(Shape.Arc(new Vector2(x + side * width, top + 16), 9, side < 0 ? 90 : -90, 180), tint.Shade, 5);
                scene.Pencil.Part(Shape.Pieces([new(x - width, top), new(x - width, -58), new(x - width + 12, -49)], [new(x - width + 12, -49), new(x + width - 12, -49)], [new(x + width - 12, -49), new(x + width, -58), new(x + width, top)]), tint, 8);
                scene.Pencil.Part(Shape.Oval(x, top, width, 10), Tint.Of("#e6ebf6"), 4);
                scene.Fill(Motifs.NoteHead(new Vector2(x, top + height * 0.6f), 8), Tint.White.Fade(0.9f));
            });
            book.Stretch(name, "0:1", hop);
        }
    }

    public static void MessageMast(ItemBook book)
    {
        book.Beat = 3;
        book.Shadow(130);
        book.Piece("mast", Vector2.Zero, new SKRect(-140, -392, 140, 14), (scene, _) =>
        {
            scene.Pencil.Part(Shape.Box(-44, -20, 88, 24, 7), Stone, 6);
            scene.Pencil.Part(Shape.Box(-30, -36, 60, 20, 6), Stone.Light, 5);
            scene.Pencil.Part(Shape.Tube(new(0, -30), new(0, -372), 7, 4.6f), Tint.White, 3);
            for (int i = 0; i < 4; i++) scene.Box(-7, -90 - i * 44, 13, 14, Tint.Of("#ee5f85"));
            scene.Pencil.Part(Shape.Tube(new(-122, -318), new(122, -318), 4.4f, 4.4f), Wood, 3);
            foreach (int side in (int[])[-1, 1]) scene.Line(Iron, 2, new(side * 118, -318), new(side * 24, -34));
            scene.Pencil.Part(Shape.Oval(0, -378, 9, 9), Brass, 3);
        });
        (string Colour, string Mark, int Kind)[] flags = [("#ff6f91", "#fffaf2", 0), ("#ffd166", "#4a5fb0", 1), ("#fffaf2", "#3fb0a4", 2), ("#4a86d0", "#ffe27a", 0), ("#3fc0ae", "#fffaf2", 1), ("#8f7be0", "#ffd166", 2)];
        for (int i = 0; i < flags.Length; i++)
        {
            (string colour, string mark, int kind) = flags[i];
            // Three flags to a side, 62 apart, the middle one set 8 to the right: i = 4 lands at x
            // 48 and y -250. The pivot is the upper left corner of the cloth, so stretching the
            // width moves the free end.
            float x = (i < 3 ? -112 : 40) + (i % 3 == 1 ? 8 : 0), y = -312 + i % 3 * 62;
            string name = $"flag{i}";
            book.Piece(name, new(x, y), new SKRect(x - 6, y - 6, x + 86, y + 66), (scene, _) => Flag(scene, x, y, Tint.Of(colour), Tint.Of(mark), kind), "AreaSway");
            book.Stretch(name, "0:1 0.4:0.86 0.8:1.06 1.2:0.9 1.6:1.04 2.2:0.9 3:1", "0:1");
        }
    }

    private static void Flag(Scenery scene, float x, float y, Tint colour, Tint mark, int kind)
    {
        SKPath cloth = Shape.Pieces([new(x, y), new(x + 26, y + 7), new(x + 52, y - 1), new(x + 76, y + 4)], [new(x + 76, y + 4), new(x + 74, y + 52)], [new(x + 74, y + 52), new(x + 50, y + 47), new(x + 26, y + 56), new(x, y + 50)]);
        scene.Pencil.Part(cloth, colour, 6);
        // The marks may reach past the cloth, since they are drawn within its path: the upright
        // band runs from y - 4 to y + 60, beyond the hem at either end. Any kind other than 0 and
        // 1 gets that band.
        scene.Pencil.Within(cloth, () =>
        {
            if (kind == 0) scene.Fill(Motifs.NoteHead(new Vector2(x + 38, y + 27), 15), mark);
            else if (kind == 1) scene.Fill(Shape.Polygon(new(x, y), new(x + 78, y + 52), new(x + 78, y + 30), new(x + 30, y)), mark);
            else scene.Box(x + 26, y - 4, 24, 64, mark);
        });
    }
}
