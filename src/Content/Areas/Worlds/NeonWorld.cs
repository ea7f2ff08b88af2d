/*
 * Builds the picture book of a rainy street crossing: Paint opens an AreaBook, adds the layers
 * with their painters, the shared things, four things of its own and the lamp pools, and returns
 * the book. The painters draw on a Scenery and enter what glows in a LightBook. The Blocks table
 * places the houses, their reflections on the wet ground and their lamp pools, so one edit there
 * moves the three together. Within a painter the order of calls matters, since later shapes cover
 * earlier ones.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Worlds;

/// <summary>A crossing after the rain, between signs of light that hum in tune. A train passes over the roofs.</summary>
internal static class NeonWorld
{
    private const float Horizon = 560, Foot = WorldKit.Front + 2;

    private static readonly Tint Steel = Tint.Of("#7f86c8"), Glass = Tint.Of("#6a78b8");

    /// <summary>Left edge, width, height, wall, the colour of its tubes, and what its sign shows.</summary>
    private static readonly (float X, float Wide, float High, string Wall, int Colour, int Sign)[] Blocks =
    [
        (-40, 330, 700, "#b7a9d8", 0, 0), (290, 250, 560, "#94a6dc", 2, 1), (540, 340, 660, "#d0a6c8", 4, 2), (880, 240, 520, "#9fb8d8", 3, 3),
        (2420, 270, 580, "#c9aad4", 1, 4), (2690, 330, 690, "#98a4e0", 5, 1), (3020, 240, 540, "#d4b0c0", 2, 0), (3260, 380, 720, "#a8a0d8", 0, 3),
    ];

    public static AreaBook Paint(string name)
    {
        AreaBook book = WorldKit.Open(name, 19.6f, 21.8f, Horizon);
        // The factor 0.08 stands both in the layer and in Across and has to be changed in both, as
        // with the other layers that use Across. The bottom of 800 is also the foot handed to
        // PaintSkyline.
        book.Layer(new AreaLayer("skyline", 0.08f, 0.45f, 10, book.Across(0.08f, 60, 800), 0.6f), (scene, lights) => PaintSkyline(scene, lights, 800, 70, 130, 470, 0.5f));
        book.Layer(new AreaLayer("towers", 0.3f, 0.22f, 30, book.Across(0.3f, -60, 800), 0.7f), (scene, lights) => PaintSkyline(scene, lights, 800, 110, 230, 640, 0.2f));
        book.Layer(new AreaLayer("ground", 1, 0, 790, new SKRect(0, WorldKit.Front - 10, WorldKit.Width, WorldKit.Low), 0.5f), PaintGround);
        book.Layer(new AreaLayer("viaduct", 1, 0, 740, new SKRect(1060, 340, 2480, WorldKit.Front + 10), 0.8f), PaintViaduct);
        book.Layer(new AreaLayer("blocks", 1, 0, 800, new SKRect(0, -60, WorldKit.Width, WorldKit.Front + 30), 1), PaintBlocks);
        book.Layer(new AreaLayer("wires", 1.35f, 0, 100, book.Across(1.35f, -80, 250), 0.4f) { Blur = 4, Edge = AreaEdge.Top }, PaintWires);
        book.Layer(new AreaLayer("umbrellas", 1.5f, 0, 110, book.Across(1.5f, 900, 1190), 0.4f) { Blur = 6, Edge = AreaEdge.Bottom }, PaintUmbrellas);
        SharedThings.Paint(book);
        TownThings.Paint(book);
        // The four numbers match how far the drawing reaches from its origin to the left, up,
        // right and down, with some room over. The train runs from -606 to 602 and up to -168, so
        // a longer one needs larger numbers.
        book.Thing("train", 620, 190, 620, 20, PaintTrain);
        book.Thing("automat", 80, 240, 80, 12, PaintAutomat);
        book.Thing("signal", 40, 330, 60, 12, PaintSignal);
        book.Thing("arcade", 74, 230, 74, 12, PaintArcade);
        // A house throws a pool in its tube colour, 0.9 of its width: the first gives x = -40 +
        // 165 = 125 and 297 wide. The extra pool at 1800 belongs to no house and takes the colour
        // of the viaduct's tube.
        book.Lamps([.. Blocks.Select(static block => new LampPool(new(block.X + block.Wide / 2, 790), block.Wide * 0.9f, 190, WorldKit.Bright[block.Colour], 0.06f)), new(new(1800, 850), 520, 200, WorldKit.Bright[2], 0.06f)]);
        return book;
    }

    /// <summary>
    /// Sets houses from left to right until the clip of the canvas is full, so the width of the
    /// layer decides how many there are. The argument narrow must stay above 4, because the step
    /// can be 4 less than the width of a house.
    /// </summary>
    private static void PaintSkyline(Scenery scene, LightBook lights, float foot, float narrow, float wide, float tall, float pale)
    {
        SKRect room = scene.Canvas.LocalClipBounds;
        for (float x = room.Left; x < room.Right;)
        {
            // The value open is 0 over x = 1800 and 1 from 700 away, which leaves a dip in the
            // roofs behind the crossing. With tall 470 the height before the random factor is 197
            // in the middle and 432 at the sides.
            float width = scene.Next(narrow, wide), open = MathF.Min(1, MathF.Abs(x + width / 2 - 1800) / 700), high = tall * (0.42f + 0.5f * open) * scene.Next(0.7f, 1.1f);
            Tint wall = Tint.Of(scene.Chance(0.5f) ? "#8f9ad8" : "#b09ad0").Mix(Tint.Of("#dfe4f6"), pale);
            scene.GradientAcross(Shape.Box(x, foot - high, width, high), x, x + width, wall, wall.Shade);
            for (float y = foot - high + 18; y < foot - 20; y += 26)
                for (float pane = x + 10; pane < x + width - 14; pane += 22) Window(Shape.Box(pane, y, 12, 15, 2));
            if (scene.Chance(0.34f)) WorldKit.Shine(scene, lights, Shape.Box(x + 6, foot - high - 8, width - 12, 7, 3), scene.Any(WorldKit.Bright), 18);
            if (scene.Chance(0.3f)) scene.Box(x + width / 2 - 2, foot - high - 70, 4, 70, wall.Shade);
            x += width + scene.Next(-4, 10);
        }

        void Window(SKPath pane)
        {
            scene.Fill(pane, Glass);
            if (scene.Chance(0.55f)) lights.Add(pane, scene.Chance(0.25f) ? WorldKit.Bright[2] : null, 0.06f, 6, 0.9f);
        }
    }

    /// <summary>Dark stone under a thin skin of water, with the stripes of a crossing and all colours in it.</summary>
    private static void PaintGround(Scenery scene, LightBook lights)
    {
        Tint stone = Tint.Of("#8d86c0");
        scene.Gradient(Shape.Box(0, WorldKit.Front - 10, WorldKit.Width, WorldKit.Low), WorldKit.Front, 1320, Tint.Of("#a9a4d8"), stone, stone.Shade);
        scene.Box(0, 806, WorldKit.Width, 9, Tint.Of("#d9d6f4"));
        scene.Box(0, 815, WorldKit.Width, 7, stone.Shade.Shade);
        for (int i = -5; i < 6; i++)
        {
            float from = 1800 + i * 96 - 30, to = from + 60;
            // The lower edge multiplies the distance from 1800 by 2.1, so the stripes fan out
            // towards the viewer: the one for i = 1 runs from 1866 to 1926 above and from 1938.6
            // to 2064.6 below.
            scene.Fill(Shape.Polygon(new(from, 836), new(to, 836), new(1800 + (to - 1800) * 2.1f, 1330), new(1800 + (from - 1800) * 2.1f, 1330)), Tint.White.Fade(0.72f));
        }

        foreach ((float x, float wide, _, _, int colour, _) in Blocks) Mirror(x + wide / 2, wide * 0.66f, WorldKit.Bright[colour]);
        for (int i = 0; i < 130; i++) Mirror(scene.Next(0, WorldKit.Width), scene.Next(20, 90), scene.Any(WorldKit.Bright));

        void Mirror(float x, float wide, Tint colour)
        {
            float start = scene.Next(836, 1120);
            for (int i = 0; i < 6; i++)
            {
                // The six dashes lie 0, 15, 34, 57, 84 and 115 below start, so the lowest can come
                // to 1235. Their strength falls from 0.5 to 0.2; a tenth dash would bring it below
                // zero.
                float length = wide * scene.Next(0.4f, 1.2f) * (1 - i * 0.09f), y = start + i * (13 + i * 2);
                SKPath dash = Shape.Box(x - length / 2 + scene.Next(-10, 10), y, length, 5 + i * 0.5f, 3);
                scene.Fill(dash, colour.Fade(0.5f - i * 0.06f));
                lights.Add(dash, colour, 0.06f, 8, 0.5f - i * 0.06f);
            }
        }
    }

    private static void PaintBlocks(Scenery scene, LightBook lights)
    {
        foreach ((float x, float wide, float high, string wall, int colour, int sign) in Blocks) PaintBlock(scene, lights, x, wide, high, Tint.Of(wall), colour, sign);
    }

    /// <summary>It carries the train across the gap between the houses.</summary>
    private static void PaintViaduct(Scenery scene, LightBook lights)
    {
        for (float x = 1180; x < 2400; x += 296)
        {
            scene.GradientAcross(Shape.Box(x, 400, 44, Foot - 400, 4), x, x + 44, Steel.Light, Steel.Shade);
            scene.Line(Steel, 12, new(x - 80, 404), new(x + 22, 500), new(x + 124, 404));
        }

        // The beam runs from 1080 to 2460 while the houses leave a gap from 1120 to 2420, so 40 at
        // either end overlaps their walls. If the houses beside the gap move, the span has to
        // follow.
        scene.Gradient(Shape.Box(1080, 352, 1380, 56, 6), 352, 408, Steel.Light, Steel);
        for (float x = 1096; x < 2440; x += 46) scene.Pencil.Dot(new Vector2(x, 380), 5, Steel.Shade);
        WorldKit.Tube(scene, lights, WorldKit.Bright[2], 7, new Vector2(1090, 412), new(1500, 412), new(2000, 412), new(2450, 412));
    }

    private static void PaintBlock(Scenery scene, LightBook lights, float x, float wide, float high, Tint wall, int colour, int sign)
    {
        float top = Foot - high;
        // The sum wraps round six colours, so 5 gives 1. The first index is not wrapped and must
        // already be valid for Bright.
        Tint light = WorldKit.Bright[colour], second = WorldKit.Bright[(colour + 2) % 6];
        SKPath front = Shape.Box(x, top, wide, high);
        // Comes before the block adds lights of its own. PaintSign does the same with its board,
        // after the windows are lit and before its tubes are.
        lights.Hide(front);
        scene.Gradient(front, top, Foot, wall, wall.Shade.Mix(wall, 0.5f));
        scene.GradientAcross(Shape.Box(x + wide * 0.8f, top, wide * 0.2f, high), x + wide * 0.8f, x + wide, wall.Shade.Fade(0), wall.Shade.Fade(0.8f));
        // The cast drops the fraction, and the width left over widens the gaps: 330 gives 4
        // columns of 82.5, 240 gives 3 of 80. Below 78 there would be no column and so no pane.
        int columns = (int)(wide / 78);
        float gap = wide / columns;
        for (float y = top + 34; y < Foot - 230; y += 78)
        {
            scene.Box(x, y + 54, wide, 6, wall.Light.Fade(0.6f));
            for (int i = 0; i < columns; i++)
            {
                SKPath pane = Shape.Box(x + i * gap + gap * 0.2f, y, gap * 0.6f, 46, 5);
                scene.Fill(pane, Glass);
                lights.Add(pane, scene.Chance(0.3f) ? second : null, null, 24); // Wider than that of the signs, which hang before them.
            }
        }

        WorldKit.Tube(scene, lights, light, 9, new Vector2(x + 10, top + 8), new(x + wide / 2, top + 8), new(x + wide - 10, top + 8));
        PaintShop(scene, lights, x, wide, wall, light, second);
        PaintSign(scene, lights, new Vector2(x + wide * 0.5f, top + high * 0.36f), MathF.Min(wide * 0.28f, 82), sign, light, second);
    }

    private static void PaintShop(Scenery scene, LightBook lights, float x, float wide, Tint wall, Tint light, Tint second)
    {
        SKPath window = Shape.Box(x + 22, Foot - 168, wide - 130, 130, 10);
        WorldKit.Shine(scene, lights, window, Tint.Of("#ffd9a0"), 30, 0.8f);
        for (int i = 0; i < 4; i++)
        {
            // The spacing follows the width of the house, 40 for one of 330. Odd goods are 22
            // taller but also start 22 higher, so the four stand on one line, 40 above Foot.
            float at = x + 44 + i * (wide - 170) / 4;
            SKPath goods = Shape.Box(at, Foot - 96 - i % 2 * 22, 30, 56 + i % 2 * 22, 6);
            lights.Cover(goods);
            scene.Pencil.Tone(goods, WorldKit.Bright[(i + (int)wide) % 6], 5);
        }

        scene.Pencil.Part(Shape.Box(x + wide - 92, Foot - 150, 70, 152, 8), wall.Shade.Shade, 7);
        WorldKit.Shine(scene, lights, Shape.Box(x + wide - 80, Foot - 138, 46, 76, 6), Tint.Of("#ffcf8a"), 22, 0.8f);
        scene.Box(x + 8, Foot - 212, wide - 16, 36, WorldKit.Dark, 8);
        for (int i = 0; i < 5; i++) WorldKit.Shine(scene, lights, Motifs.NoteHead(new Vector2(x + 40 + i * (wide - 80) / 4, Foot - 194), 11), i % 2 == 0 ? light : second, 18);
    }

    /// <summary>A board with a picture of bent tubes.</summary>
    private static void PaintSign(Scenery scene, LightBook lights, Vector2 at, float size, int sign, Tint light, Tint second)
    {
        SKPath board = Shape.Box(at.X - size * 1.1f, at.Y - size * 1.25f, size * 2.2f, size * 2.5f, size * 0.3f);
        lights.Hide(board);
        scene.Fill(board, Tint.Of("#4a4684"));
        Outline(board, second, size * 0.07f);
        SKPath[] shapes = sign switch
        {
            0 => [Motifs.Star(at, size * 0.8f)],
            1 => [Motifs.NoteHead(at + new Vector2(-size * 0.2f, size * 0.46f), size * 0.34f), Shape.Box(at.X + size * 0.04f, at.Y - size * 0.86f, size * 0.09f, size * 1.3f, 3), Motifs.Leaf(at + new Vector2(size * 0.36f, -size * 0.58f), size * 0.34f, 40)],
            2 => [Motifs.Heart(at, size * 0.74f)],
            3 => [Shape.Polygon(at + new Vector2(-0.1f, -1) * size, at + new Vector2(0.5f, -1) * size, at + new Vector2(0.12f, -0.16f) * size, at + new Vector2(0.6f, -0.16f) * size, at + new Vector2(-0.36f, 1) * size, at + new Vector2(-0.06f, 0.14f) * size, at + new Vector2(-0.5f, 0.14f) * size)],
            _ => [Motifs.Drop(at, size * 0.8f), Motifs.Drop(at + new Vector2(0, size * 0.2f), size * 0.4f)],
        };
        foreach (SKPath shape in shapes) Outline(shape, light, size * 0.1f);

        // Shine is given a path to light, so the stroke is first turned into the path of its own
        // edge. If GetFillPath gives null, the whole shape is used instead of its line.
        void Outline(SKPath shape, Tint colour, float width)
        {
            using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round };
            // PaintBlock caps the size at 82, so the widest tube is 8.2 and its glow 19.68, below
            // the 24 of the windows. A higher cap or factor can break that.
            WorldKit.Shine(scene, lights, pen.GetFillPath(shape) ?? shape, colour, width * 2.4f, 1);
        }
    }

    private static void PaintTrain(Scenery scene, LightBook lights)
    {
        for (int car = 0; car < 3; car++)
        {
            // Cars 396 wide, set 406 apart, leave 10 between them. They start at -606, -200 and
            // 206, which keeps the train nearly centred on its origin.
            float x = -606 + car * 406;
            scene.Pencil.Part(Shape.Box(x, -168, 396, 150, car == 1 ? 10 : 34), Tint.Of("#e8e4fa"), 12);
            scene.Box(x + 4, -62, 388, 14, WorldKit.Bright[0]);
            for (int i = 0; i < 5; i++) WorldKit.Shine(scene, lights, Shape.Box(x + 22 + i * 72, -146, 58, 66, 9), Tint.Of("#ffdf9a"), 16, 0.9f);
        }

        for (int i = 0; i < 9; i++) scene.Fill(Shape.Oval(-560 + i * 140, -12, 16, 12), WorldKit.Dark);
    }

    private static void PaintAutomat(Scenery scene, LightBook lights)
    {
        scene.Pencil.Part(Shape.Box(-66, -228, 132, 230, 12), Tint.Of("#ff7fae"), 10);
        WorldKit.Shine(scene, lights, Shape.Box(-54, -214, 108, 122, 8), Tint.Of("#d9f4ff"), 24, 0.8f);
        // Four to a row in three rows: i = 7 is column 3 of row 1, at x = 29 and y = -168.
        for (int i = 0; i < 12; i++) scene.Box(-46 + i % 4 * 25, -206 + i / 4 * 38, 16, 28, WorldKit.Bright[i % 6], 5);
        scene.Box(-40, -60, 80, 30, WorldKit.Dark, 6);
        WorldKit.Shine(scene, lights, Shape.Oval(44, -76, 6, 6), WorldKit.Bright[2], 10);
    }

    private static void PaintSignal(Scenery scene, LightBook lights)
    {
        scene.Box(-5, -320, 10, 322, Steel);
        scene.Pencil.Part(Shape.Box(-28, -322, 56, 118, 16), WorldKit.Dark, 6);
        WorldKit.Shine(scene, lights, Shape.Oval(0, -292, 17, 17), WorldKit.Bright[0], 20);
        WorldKit.Shine(scene, lights, Motifs.NoteHead(new Vector2(0, -236), 17), WorldKit.Bright[2], 24, 1);
    }

    private static void PaintArcade(Scenery scene, LightBook lights)
    {
        Tint body = Tint.Of("#8f7be0");
        scene.Pencil.Part(Shape.Polygon(new(-60, 0), new(-60, -214), new(60, -214), new(60, 0)), body, 10);
        WorldKit.Shine(scene, lights, Shape.Box(-50, -206, 100, 26, 6), WorldKit.Bright[1], 18);
        WorldKit.Shine(scene, lights, Shape.Box(-48, -170, 96, 70, 8), WorldKit.Bright[2], 22, 0.85f);
        // The product is taken modulo 4 before the 12 is applied, giving 0, 3, 2, 1, 0. The blocks
        // so lie at -112, -148, -136, -124 and -112, within the lit screen.
        for (int i = 0; i < 5; i++) scene.Box(-38 + i * 17, -112 - i * 3 % 4 * 12, 10, 8, WorldKit.Dark, 3);
        scene.Pencil.Part(Shape.Box(-66, -92, 132, 22, 6), body.Light, 5);
        for (int i = 0; i < 4; i++) WorldKit.Shine(scene, lights, Shape.Oval(-24 + i * 22, -84, 7, 5), WorldKit.Bright[i], 8);
    }

    private static void PaintWires(Scenery scene, LightBook lights) => WorldKit.Garland(scene, 1100, 90, 2, (at, i) =>
    {
        // As 6 is even, i % 6 is even when i is: stars take Bright 0, 2 and 4, notes 1, 3 and 5.
        SKPath sign = i % 2 == 0 ? Motifs.Star(at + new Vector2(0, 74), 52) : Motifs.NoteHead(at + new Vector2(0, 66), 42);
        scene.Box(at.X - 2, at.Y, 4, 30, WorldKit.Dark);
        WorldKit.Shine(scene, lights, sign, WorldKit.Bright[i % 6], 60, 0.8f);
    });

    private static void PaintUmbrellas(Scenery scene, LightBook lights)
    {
        foreach (float root in (float[])[-300, 1120, 2620, 4060])
        {
            for (int i = 0; i < 2; i++)
            {
                float x = root + i * 300, y = 1090 + i * 50;
                // The first root gives -3, and % keeps the sign in C#, so without the 30 the index
                // would be negative. As a multiple of 6 it leaves the other picks alone: root 1120
                // gives 41 % 6 = 5, then 0.
                Tint cloth = WorldKit.Bright[(i + (int)(root / 100) + 30) % 6];
                SKPath dome = Shape.Pieces([new(x - 210, y), new(x - 130, y - 96), new(x, y - 132), new(x + 130, y - 96), new(x + 210, y)], [new(x + 210, y), new(x - 210, y)]);
                scene.Fill(dome, cloth);
                // The shadow is cut roughly, 20 past the right rim and 8 above the top, and relies
                // on Within to trim it to the dome.
                scene.Pencil.Within(dome, () => scene.Fill(Shape.Polygon(new(x, y - 140), new(x + 70, y), new(x + 230, y), new(x + 230, y - 140)), cloth.Shade));
                scene.Box(x - 5, y, 10, 140, WorldKit.Dark, 4);
            }
        }
    }
}
