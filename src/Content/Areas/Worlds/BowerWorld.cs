/*
 * Builds a garden world from layers at different depths. Paint opens the book through WorldKit,
 * registers the layers from the far hills to the grass nearest the viewer, adds shared and own
 * things and ends with a lamp pool for each arch. Background painters read the clip bounds to fill
 * their layer from edge to edge, while ground and arches use WorldKit's fixed measures. The
 * painters share the lists of greens and blossoms, and take the scatter of leaves, grass and
 * flowers from the scene's random numbers.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Worlds;

/// <summary>A garden over the sea in an evening that does not end: arches of flowers, and bells among them that sing.</summary>
internal static class BowerWorld
{
    /// <summary>
    /// Foot lies 2 below WorldKit.Front; fences, arches and pavilion measure their heights upwards
    /// from it.
    /// </summary>
    private const float Horizon = 540, Foot = WorldKit.Front + 2;

    private static readonly Tint Green = Tint.Of("#7fc48a"), Wood = Tint.Of("#b98468"), Cream = Tint.Of("#fff4e6");

    private static readonly string[] Greens = ["#4f9a74", "#6fb87c", "#96d28c"], Blossoms = ["#ff9cbd", "#fff0f4", "#ffd166", "#c9a4f0", "#ff8a70"];

    /// <summary>
    /// Centre and width of each arch, read by PaintArches and for the lamp pools. The fences are
    /// cut to fit: the first arch spans 310 to 730 and the first fence ends at 300, so moving an
    /// arch means moving fence ends too.
    /// </summary>
    private static readonly (float X, float Wide)[] Arches = [(520, 420), (1180, 330), (2440, 330), (3080, 430)];

    public static AreaBook Paint(string name)
    {
        AreaBook book = WorldKit.Open(name, 16.5f, 18.5f, Horizon);
        // The factor grows from 0.07 for the hills to 1.5 for the grass. Where Across is used it
        // takes the same number, so change both together.
        book.Layer(new AreaLayer("hills", 0.07f, 0.55f, 10, book.Across(0.07f, 260, 570), 0.6f), PaintHills);
        book.Layer(new AreaLayer("terraces", 0.3f, 0.24f, 30, book.Across(0.3f, 330, 790), 0.8f), PaintTerraces);
        book.Layer(new AreaLayer("grove", 0.6f, 0.1f, 70, book.Across(0.6f, 180, 800), 0.8f), PaintGrove);
        book.Layer(new AreaLayer("ground", 1, 0, 790, new SKRect(0, WorldKit.Front - 60, WorldKit.Width, WorldKit.Low), 0.5f), PaintGround);
        book.Layer(new AreaLayer("arches", 1, 0, 800, new SKRect(0, 60, WorldKit.Width, WorldKit.Front + 40), 1), PaintArches);
        book.Layer(new AreaLayer("leaves", 1.4f, 0, 100, book.Across(1.4f, -90, 240), 0.4f) { Blur = 5, Edge = AreaEdge.Top }, PaintLeaves);
        book.Layer(new AreaLayer("grass", 1.5f, 0, 110, book.Across(1.5f, 900, 1190), 0.4f) { Blur = 6, Edge = AreaEdge.Bottom }, PaintGrass);
        SharedThings.Paint(book);
        TownThings.Paint(book);
        book.Thing("spring", 190, 430, 190, 40, static (scene, _) => TownTree.Draw(scene, TownTree.Spring));
        book.Thing("summer", 190, 430, 190, 40, static (scene, _) => TownTree.Draw(scene, TownTree.Summer));
        book.Thing("swing", 130, 10, 130, 400, static (scene, _) => PaintSwing(scene));
        book.Thing("bell", 46, 10, 46, 130, PaintBell);
        book.Thing("harp", 120, 260, 120, 12, static (scene, lights) => PaintHarp(scene, lights));
        book.Thing("seed", 30, 40, 30, 30, static (scene, _) => PaintSeed(scene));
        book.Lamps([.. Arches.Select(static arch => new LampPool(new(arch.X, 740), arch.Wide * 0.8f, 190, WorldKit.Warm, 0.1f))]);
        return book;
    }

    private static void PaintHills(Scenery scene, LightBook lights)
    {
        SKRect room = scene.Canvas.LocalClipBounds;
        // The far ridges come first, then the near ones that cover their feet. Each pair leaves a
        // gap in the middle, 1700 to 1900 and 1600 to 2040, where what lies behind stays in view.
        Ridge("#a9b8e4", "#d6def2", 360, new(room.Left, 400), new(500, 330), new(1000, 380), new(1500, 470), new(1700, 540));
        Ridge("#a9b8e4", "#d6def2", 360, new(1900, 542), new(2200, 440), new(2700, 340), new(room.Right, 380));
        Ridge("#9cc4b8", "#cfe4dc", 430, new(room.Left, 450), new(700, 440), new(1300, 500), new(1600, 546));
        Ridge("#9cc4b8", "#cfe4dc", 430, new(2040, 546), new(2500, 470), new(room.Right, 450));

        // Closes the crest by dropping from its last point to 566 and running back under its
        // first, so line needs at least one point.
        void Ridge(string top, string low, float high, params Vector2[] line) => scene.Gradient(
            Shape.Pieces(line, [line[^1], new Vector2(line[^1].X, 566), new Vector2(line[0].X, 566)]), high, 560, Tint.Of(top), Tint.Of(low));
    }

    /// <summary>Steps of meadow down to the water, with white houses on them.</summary>
    private static void PaintTerraces(Scenery scene, LightBook lights)
    {
        SKRect room = scene.Canvas.LocalClipBounds;
        for (int step = 0; step < 4; step++)
        {
            // Each step lies 62 lower and its opening shrinks by 130: the edges stand 320, 255,
            // 190 and 125 from the middle at 1800.
            float y = 520 + step * 62, open = 640 - step * 130;
            foreach (int side in (int[])[-1, 1])
            {
                float edge = 1800 + side * open / 2, far = side < 0 ? room.Left : room.Right;
                Tint grass = Tint.Of(Greens[2]).Mix(Tint.Of(Greens[1]), step * 0.3f);
                scene.Gradient(
                    Shape.Pieces([new(far, y - 70), new((far + edge) / 2, y - 56), new(edge, y)], [new(edge, y + 34), new(far, 800)]), y - 70, y + 60, grass.Light, grass);
                // far lies left of edge on one side and right of it on the other, so the box takes
                // the smaller x and the absolute width.
                scene.Box(MathF.Min(far, edge), y + 10, MathF.Abs(edge - far), 9, Cream.Fade(0.4f), 4);
                for (int i = 0; i < 5; i++)
                {
                    // Runs outwards from the edge at 10, 30, 50, 70 and 90 percent, with up to 30
                    // of scatter. Even places get houses and odd ones bushes, set higher as the
                    // slope rises.
                    float x = float.Lerp(edge, far, 0.1f + i * 0.2f) + scene.Next(-30, 30);
                    if (i % 2 == 0) FarHouse.Draw(scene, lights, x, y - 22 - i * 6, scene.Next(62, 84), scene.Next(54, 84), Cream, Tint.Of(i == 0 ? "#e08a6a" : "#c9708a"));
                    else Plants.DrawBush(scene, new Vector2(x, y - 18 - i * 6), scene.Next(50, 84), Tint.Of(Greens[i % 3]));
                }
            }
        }
    }

    private static void PaintGrove(Scenery scene, LightBook lights)
    {
        SKRect room = scene.Canvas.LocalClipBounds;
        foreach ((float x, float size, string[] tones) in ((float, float, string[])[])
                 [(room.Left + 160, 1.1f, TownTree.Summer), (640, 0.9f, TownTree.Spring), (1010, 1, TownTree.Summer), (2640, 1, TownTree.Spring), (3000, 0.9f, TownTree.Summer), (room.Right - 200, 1.1f, TownTree.Spring)])
        {
            scene.Canvas.Save();
            scene.Canvas.Translate(x, 760);
            scene.Canvas.Scale(size);
            TownTree.Draw(scene, tones);
            scene.Canvas.Restore();
        }

        for (float x = room.Left; x < room.Right; x += 62)
        {
            if (x is > 1420 and < 2160) continue;
            Plants.DrawBush(scene, new Vector2(x, 792), scene.Next(80, 120), Tint.Of(Greens[(int)scene.Next(0, 2.9f)]));
        }
    }

    /// <summary>Grass, and five paths of pale stones that wander through it like the lines of a song.</summary>
    private static void PaintGround(Scenery scene, LightBook lights)
    {
        scene.Gradient(
            Shape.Pieces([new(0, 744), new(900, 734), new(1800, 746), new(2700, 734), new(WorldKit.Width, 744)], [new(WorldKit.Width, WorldKit.Low), new(0, WorldKit.Low)]),
            740, 1380, Green.Light, Green, Green.Shade);
        for (int i = 0; i < 900; i++)
        {
            // Squaring near crowds the blades towards the far edge, where they are short and thin:
            // 0.5 gives y 920 instead of 1080, with a height of 23.
            float near = scene.Next(0, 1), y = float.Lerp(760, 1400, near * near), tall = 10 + 26 * near;
            float x = scene.Next(0, WorldKit.Width);
            scene.Pencil.Brush(Tint.Of(Greens[i % 3]).Fade(0.5f), 3 + 3 * near, Taper.End, new Vector2(x, y), new Vector2(x + scene.Next(-8, 8), y - tall));
        }

        for (int line = 0; line < 5; line++)
        {
            for (int i = 0; i < 58; i++)
            {
                // Without the wave the rows lie at 860, 890, 928, 974 and 1028, so the gaps grow
                // towards the viewer along with the stones. All five follow the same sine of x,
                // which keeps them side by side.
                float x = i * 64 + line * 13, y = 860 + line * (26 + line * 4) + 22 * MathF.Sin(x * 0.0034f), size = 20 + line * 3.4f;
                scene.Fill(Shape.Oval(x + 2, y + 4, size, size * 0.34f), Green.Shade.Shade.Fade(0.5f));
                // One stone in eleven is coloured, and line * 2 shifts which: row 0 starts with
                // stone 0, row 1 with stone 5.
                scene.Fill(Shape.Oval(x, y, size, size * 0.34f), i * 7 % 11 == line * 2 ? Tint.Of(Blossoms[(i + line) % 5]) : Cream.Shade.Mix(Cream, 0.6f));
            }
        }

        for (int i = 0; i < 240; i++)
        {
            float near = scene.Next(0, 1), y = float.Lerp(770, 1390, near);
            scene.Fill(Motifs.Flower(new Vector2(scene.Next(0, WorldKit.Width), y), 7 + 12 * near), Tint.Of(Blossoms[i % 5]).Fade(0.9f));
        }
    }

    private static void PaintArches(Scenery scene, LightBook lights)
    {
        PaintFence(scene, 0, 300);
        PaintFence(scene, 1380, 2240);
        PaintFence(scene, 3310, WorldKit.Width);
        foreach ((float x, float wide) in Arches) PaintArch(scene, lights, x, wide);
        // Comes last so that it stands before the middle fence, which runs on behind it from 1380
        // to 2240.
        PaintPavilion(scene, lights);
    }

    /// <summary>
    /// Rails cross the pickets and the beds cover their feet, so the order matters. The loops test
    /// only where a picket or bed starts, so the last may reach past the end.
    /// </summary>
    private static void PaintFence(Scenery scene, float from, float to)
    {
        for (float x = from + 20; x < to; x += 46) scene.Fill(Shape.Polygon(new(x - 9, Foot), new(x - 9, Foot - 70), new(x, Foot - 84), new(x + 9, Foot - 70), new(x + 9, Foot)), Cream);
        foreach (float y in (float[])[-58, -22]) scene.Box(from, Foot + y, to - from, 9, Cream.Shade.Mix(Cream, 0.5f), 3);
        for (float x = from; x < to; x += 150) Plants.DrawBed(scene, Green, (new Vector2(x + 40, Foot + 8), 60), (new Vector2(x + 84, Foot + 8), 48));
    }

    private static void PaintArch(Scenery scene, LightBook lights, float x, float wide)
    {
        float half = wide / 2, rise = 560;
        // Gives the point on the arch for t from 0 at the left foot to 1 at the right: a leg up to
        // 0.3, a half circle up to 0.7, then the other leg. A width of 420 gives a radius of 210
        // on legs of 350, so the parts meet and the top is at 560. Half the width must stay below
        // rise.
        Vector2 At(float t)
        {
            if (t is < 0.3f or > 0.7f) return new Vector2(x + (t < 0.5f ? -half : half), Foot - (rise - half) * MathF.Min(t, 1 - t) / 0.3f);
            (float sin, float cos) = MathF.SinCos((t - 0.3f) / 0.4f * MathF.PI);
            return new Vector2(x - half * cos, Foot - rise + half - half * sin);
        }

        scene.Line(Wood, 20, [.. Enumerable.Range(0, 41).Select(i => At(i / 40f))]);
        for (int i = 1; i < 8; i++)
        {
            // The threads hang from the curved part, t 0.35 to 0.65, and the remainder makes their
            // lengths uneven: 107, 144 and 101 for the first three.
            Vector2 from = At(0.3f + i * 0.05f), to = from + new Vector2(0, 70 + i * 37 % 80);
            scene.Line(Green.Shade, 3, from, to);
            WorldKit.Shine(scene, lights, Motifs.Drop(to, 14), WorldKit.Warm, 34);
        }

        for (int i = 0; i < 190; i++)
        {
            Vector2 at = At(i / 189f) + new Vector2(scene.Next(-32, 32), scene.Next(-26, 26));
            SKPath leaf = Motifs.Leaf(at, scene.Next(20, 34), scene.Next(0, 360));
            // The lanterns are in the light book by now, so a leaf that is painted over them is
            // reported there as well.
            lights.Cover(leaf);
            scene.Fill(leaf, Tint.Of(Greens[i % 3]));
            if (i % 4 == 0) scene.Fill(Motifs.Flower(at + new Vector2(scene.Next(-14, 14), scene.Next(-14, 14)), scene.Next(13, 23)), Tint.Of(Blossoms[i / 4 % 5]));
        }
    }

    /// <summary>A round roof on white columns where the bells hang.</summary>
    private static void PaintPavilion(Scenery scene, LightBook lights)
    {
        const float Middle = 1800, Half = 250;
        scene.Gradient(Shape.Box(Middle - Half - 30, Foot - 28, 2 * Half + 60, 34, 12), Foot - 28, Foot + 6, Tint.White, Cream.Shade);
        for (int i = 0; i < 5; i++)
        {
            float x = Middle - Half + 14 + i * (2 * Half - 28) / 4;
            scene.GradientAcross(Shape.Box(x - 13, Foot - 380, 26, 356, 5), x - 13, x + 13, Tint.White, Cream.Shade);
            scene.Box(x - 21, Foot - 390, 42, 16, Tint.White, 5);
        }

        SKPath roof = Shape.Pieces(
            [new(Middle - Half - 40, Foot - 392), new(Middle - Half * 0.8f, Foot - 500), new(Middle, Foot - 580), new(Middle + Half * 0.8f, Foot - 500), new(Middle + Half + 40, Foot - 392)],
            [new(Middle + Half + 40, Foot - 392), new(Middle - Half - 40, Foot - 392)]);
        scene.Gradient(roof, Foot - 580, Foot - 392, Tint.Of("#9fd8c4"), Tint.Of("#5fae9c"));
        // The ribs start below the roof's edge and meet above its top, and the clip trims both
        // ends to the outline.
        scene.Pencil.Within(roof, () =>
        {
            for (int i = -3; i <= 3; i++) scene.Line(Tint.White.Fade(0.5f), 5, new(Middle + i * 90, Foot - 388), new(Middle + i * 52, Foot - 490), new(Middle, Foot - 582));
        });
        scene.Box(Middle - Half - 48, Foot - 402, 2 * Half + 96, 18, Tint.White, 8);
        WorldKit.Shine(scene, lights, Motifs.NoteHead(new Vector2(Middle, Foot - 606), 22), WorldKit.Warm, 40, 1);
        // Nine lights 57.5 apart run from 1570 to 2030, evenly about the middle; i % 6 needs at
        // least six tints in Bright.
        for (int i = 0; i < 9; i++) WorldKit.Shine(scene, lights, Shape.Oval(Middle - Half + 20 + i * 57.5f, Foot - 378, 8, 9), WorldKit.Bright[i % 6], 22);
    }

    private static void PaintSwing(Scenery scene)
    {
        foreach (int side in (int[])[-1, 1]) scene.Line(Tint.Of("#d9b48a"), 6, new(side * 60, 0), new(side * 66, 330));
        scene.Pencil.Part(Shape.Box(-90, 328, 180, 20, 7), Wood, 6);
        // The flowers alternate between the ropes, and 0.8 more per flower follows the ropes'
        // outward lean of 6 over 330.
        for (int i = 0; i < 8; i++) scene.Fill(Motifs.Flower(new Vector2((i % 2 == 0 ? -1 : 1) * (60 + i * 0.8f), 40 + i * 34), 13), Tint.Of(Blossoms[i % 5]));
    }

    /// <summary>A blossom that rings.</summary>
    private static void PaintBell(Scenery scene, LightBook lights)
    {
        scene.Line(Green.Shade, 4, new(0, -4), new(2, 40));
        // Hangs below the origin like the swing; the same path is painted and lit, so the glow
        // fits the blossom.
        SKPath bell = Shape.Pieces([new(-14, 42), new(0, 34), new(14, 42)], [new(14, 42), new(22, 78), new(36, 100)], [new(36, 100), new(0, 108), new(-36, 100)], [new(-36, 100), new(-22, 78), new(-14, 42)]);
        scene.Pencil.Part(bell, Tint.Of("#c9a4f0"), 6);
        lights.Add(bell, Tint.Of("#d9b4ff"), 0.12f, 18, 0.5f);
        scene.Fill(Motifs.NoteHead(new Vector2(0, 114), 9), Tint.Of("#ffd166"));
    }

    private static void PaintHarp(Scenery scene, LightBook lights)
    {
        Tint gold = Tint.Of("#f0bf62");
        scene.Line(gold.Shade, 20, new(-84, 0), new(-96, -120), new(-70, -236));
        scene.Line(gold, 13, new(-84, 0), new(-96, -120), new(-70, -236));
        scene.Line(gold, 17, new(-74, -236), new(-20, -214), new(40, -232), new(96, -190));
        scene.Line(gold.Shade, 18, new(-84, -6), new(20, -60), new(96, -190));
        // The lower ends rise by 15 per string, from -26 to -146, to follow the slanting bar of
        // the frame.
        for (int i = 0; i < 9; i++) scene.Line(Tint.White.Fade(0.85f), 2.4f, new(-62 + i * 18, -226 + i % 3 * 6), new(-66 + i * 18, -26 - i * 15));
        WorldKit.Shine(scene, lights, Motifs.NoteHead(new Vector2(98, -196), 15), WorldKit.Warm, 16);
    }

    private static void PaintSeed(Scenery scene)
    {
        scene.Line(Tint.White.Fade(0.9f), 2.4f, new(0, 26), new(0, 0));
        // y grows downwards, so angles from -170 to -10 make the nine hairs fan out upwards.
        for (int i = 0; i < 9; i++) scene.Line(Tint.White.Fade(0.85f), 1.8f, new(0, 0), new Vector2(0, 0) + Motifs.Way(-170 + i * 20) * 26);
    }

    private static void PaintLeaves(Scenery scene, LightBook lights)
    {
        SKRect room = scene.Canvas.LocalClipBounds;
        for (float x = room.Left; x < room.Right; x += 24)
        {
            // The lower limit swings between 40 and 100 like garlands, as the absolute sine
            // touches zero about every 1013 units.
            float low = 40 + 60 * MathF.Abs(MathF.Sin(x * 0.0031f));
            for (int i = 0; i < 2; i++) scene.Fill(Motifs.Leaf(new Vector2(x + scene.Next(-20, 20), scene.Next(-50, low)), scene.Next(34, 62), scene.Next(40, 140)), Tint.Of(Greens[(int)scene.Next(0, 2.9f)]).Shade);
            if ((int)(x / 24) % 4 == 0) scene.Fill(Motifs.Flower(new Vector2(x, low + 10), 30), Tint.Of(Blossoms[(int)scene.Next(0, 4.9f)]));
        }
    }

    private static void PaintGrass(Scenery scene, LightBook lights)
    {
        foreach (float root in (float[])[-420, 1060, 2560, 4080])
        {
            for (int i = 0; i < 44; i++)
            {
                float x = root + scene.Next(-280, 280), tall = scene.Next(90, 220);
                // The blades start at 1200, below the layer's lower bound of 1190, so their cut
                // ends stay out of view; the tips lie between 1110 and 980.
                scene.Pencil.Brush(Tint.Of(Greens[i % 3]).Shade, 22, Taper.End, new Vector2(x, 1200), new Vector2(x + 6, 1200 - tall * 0.6f), new Vector2(x + scene.Next(-60, 60), 1200 - tall));
                if (i % 4 == 0) scene.Fill(Motifs.Flower(new Vector2(x, 1190 - tall * 0.8f), 36), Tint.Of(Blossoms[i / 4 % 5]));
            }
        }
    }
}
