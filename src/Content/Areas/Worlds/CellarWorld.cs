/*
 * Paints the cellar scene: Paint opens an area book, registers five layers with a painting method
 * for each, adds named things and pools of lamp light, and returns the book. The painting methods
 * keep no state between calls; they draw on the Scenery they are given and record glowing shapes
 * in the LightBook passed beside it. PaintVault sets the plan: five arches stand one Span apart, a
 * room is painted behind each, and a brick wall with the arches cut out goes over them. Later
 * shapes cover earlier ones, so the order of calls is the order of depth.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Worlds;

/// <summary>A vault under the town where jazz never ends: five arches, a small stage, a bar, a wall of records.</summary>
internal static class CellarWorld
{
    /// <summary>
    /// Foot is the floor line of the rooms and the wall, Span the distance between arch centres,
    /// and Spring the height where the round part of an arch begins. The first centre is written
    /// below as the literal 360, half a Span, which gives centres at 360, 1080, 1800, 2520 and
    /// 3240; a new Span needs those literals changed too.
    /// </summary>
    private const float Foot = WorldKit.Front + 2, Span = 720, Spring = 300;

    private static readonly Tint Brick = Tint.Of("#cf8a80"), Wood = Tint.Of("#b9786a"), Cream = Tint.Of("#ffecd2"), Brass = Tint.Of("#f0bf62"), Cloth = Tint.Of("#7a6cc8");

    public static AreaBook Paint(string name)
    {
        AreaBook book = WorldKit.Open(name, 18.8f, 19.9f, 500, hasSky: false);
        // Where a layer takes its area from book.Across, the factor after the layer's name is
        // passed again there, so the two copies must change together. The numbers after it are the
        // top and bottom of the painted band.
        book.Layer(new AreaLayer("back", 0.8f, 0.08f, 1, book.Across(0.8f, -420, 1500), 0.5f), PaintBack);
        book.Layer(new AreaLayer("ground", 1, 0, 790, new SKRect(0, WorldKit.Front - 10, WorldKit.Width, WorldKit.Low), 0.5f), PaintGround);
        book.Layer(new AreaLayer("vault", 1, 0, 800, new SKRect(0, -340, WorldKit.Width, WorldKit.Front + 30), 0.9f), PaintVault);
        book.Layer(new AreaLayer("shades", 1.35f, 0, 100, book.Across(1.35f, -90, 300), 0.4f) { Blur = 4, Edge = AreaEdge.Top }, PaintShades);
        book.Layer(new AreaLayer("tables", 1.5f, 0, 110, book.Across(1.5f, 880, 1190), 0.4f) { Blur = 6, Edge = AreaEdge.Bottom }, PaintTables);
        SharedThings.Paint(book);
        TownThings.Paint(book);
        // The four numbers are how far the drawing reaches left, up, right and down from its own
        // origin. The piano paints 198 to either side and up to -306, which fits 210 and 330; a
        // painter that grows past its numbers needs them raised.
        book.Thing("piano", 210, 330, 210, 12, PaintPiano);
        book.Thing("bass", 62, 336, 62, 4, static (scene, _) => PaintBass(scene));
        book.Thing("drums", 184, 230, 184, 14, static (scene, lights) => PaintDrums(scene, lights));
        book.Thing("stool", 44, 110, 44, 10, static (scene, _) => PaintStool(scene));
        book.Thing("round", 120, 150, 120, 16, PaintRound);
        book.Thing("record", 96, 96, 96, 96, static (scene, _) => PaintRecord(scene, Vector2.Zero, 90, 0));
        book.Thing("fan", 220, 26, 220, 26, static (scene, _) => PaintFan(scene));
        book.Thing("note", 40, 40, 40, 40, static (scene, lights) => WorldKit.Shine(scene, lights, Motifs.NoteHead(Vector2.Zero, 22), WorldKit.Warm, 9));
        // Two rows of pools share the arch centres: one at height 600 within the rooms, the other
        // at 860, flatter, on the floor before them.
        book.Lamps(
            [.. Enumerable.Range(0, 5).Select(static i => new LampPool(new(360 + i * Span, 600), 420, 380, WorldKit.Warm.Mix(Tint.Of("#000000"), 0.2f), 0.05f)), .. Enumerable.Range(0, 5).Select(static i => new LampPool(new(360 + i * Span, 860), 430, 170, WorldKit.Warm, 0.05f))]);
        return book;
    }

    /// <summary>The wall behind the arches: bricks, and what stands against them.</summary>
    private static void PaintBack(Scenery scene, LightBook lights)
    {
        // The clip bounds give the area that is really being painted, so the wall fills the layer
        // whatever width book.Across worked out.
        SKRect room = scene.Canvas.LocalClipBounds;
        scene.Gradient(Shape.Box(room.Left, room.Top, room.Width, room.Height), -300, 800, Brick.Shade.Shade, Brick.Shade);
        // These bricks are 66 by 30 against 84 by 38 on the vault, so this wall reads as further
        // away.
        PaintBricks(scene, Shape.Box(room.Left, -100, room.Width, 940), Brick.Shade, 66, 30);
    }

    /// <summary>
    /// Lays bricks over the bounding box of the path and lets the clip cut them to its outline,
    /// which is how the vault wall keeps its arches free. The bricks are partly transparent, so the
    /// gradient must be painted first; it also shows through the joints.
    /// </summary>
    private static void PaintBricks(Scenery scene, SKPath wall, Tint brick, float wide, float high) => scene.Pencil.Within(wall, () =>
    {
        SKRect room = wall.Bounds;
        int row = 0;
        for (float y = room.Top; y < room.Bottom; y += high, row++)
            for (float x = room.Left - row % 2 * wide / 2; x < room.Right; x += wide)
                scene.Fill(Shape.Box(x + 2, y + 2, wide - 4, high - 4, 5), (scene.Chance(0.5f) ? brick.Light : brick.Shade).Fade(scene.Next(0.08f, 0.44f)));
    });

    private static void PaintGround(Scenery scene, LightBook lights)
    {
        WorldKit.Boards(scene, Tint.Of("#c08874"), Tint.Of("#dba88c"), 1800, 250, 90);
        // A long carpet with the five lines.
        SKPath carpet = Shape.Polygon(new(180, 850), new(3420, 850), new(3560, 1060), new(40, 1060));
        scene.Gradient(carpet, 850, 1060, Cloth.Light.Mix(Cloth, 0.6f), Cloth);
        // Lines lie 34 apart and thicken towards the viewer, from 4 to 6.4. Their ends move out by
        // 22 a line to follow the slanted carpet edge: 150 for the first line on the left, 62 for
        // the last.
        for (int i = 0; i < 5; i++) scene.Line(Brass.Fade(0.9f), 4 + i * 0.6f, new(150 - i * 22, 884 + i * 34), new(1800, 884 + i * 34), new(3450 + i * 22, 884 + i * 34));
        // Multiplying by 3 before taking the remainder by 5 visits the lines in the order 0, 3, 1,
        // 4, 2, so the notes jump about yet sit exactly on a line.
        for (int i = 0; i < 22; i++) scene.Fill(Motifs.NoteHead(new Vector2(260 + i * 146, 884 + i * 3 % 5 * 34), 16), Cream);
        WorldKit.Shade(scene, 0, WorldKit.Width);
    }

    private static void PaintVault(Scenery scene, LightBook lights)
    {
        // The half width is 308, leaving 104 between neighbouring openings for a pillar 96 wide.
        // The same sum is repeated in the loop below and in PaintStage, and the three must agree.
        SKPath[] arches = [.. Enumerable.Range(0, 5).Select(static i => Arch(360 + i * Span, Span / 2 - 52))];
        // The rooms come before the wall, which then hides whatever they paint beyond their arch.
        PaintStage(scene, lights, 1800);
        PaintBar(scene, lights, 360);
        PaintRecords(scene, lights, 360 + Span);
        PaintStair(scene, lights, 360 + 3 * Span);
        PaintBooth(scene, lights, 360 + 4 * Span);
        SKPath wall = Shape.Box(0, -340, WorldKit.Width, Foot + 340);
        foreach (SKPath arch in arches) wall = wall.Op(arch, SKPathOp.Difference);
        // The wall is reported to the lights after the rooms have added theirs and before the wall
        // lamps add their own. Keep that order: the lamps hang in front of the wall and the rooms
        // lie behind it.
        lights.Hide(wall);
        scene.Gradient(wall, -340, Foot, Brick.Shade, Brick, Brick.Light.Mix(Brick, 0.5f));
        PaintBricks(scene, wall, Brick, 84, 38);
        for (int i = 0; i < arches.Length; i++)
        {
            // Stones stand on end around each arch.
            float middle = 360 + i * Span, radius = Span / 2 - 52;
            // Twenty-three stones run over half a circle, from the left end (stone 0) over the top
            // (stone 11) to the right end (stone 22). Their centres lie 22 outside the opening and
            // they are 50 long, so the ring spans 305 to 355 from the centre and its inner edge
            // covers the cut edge of the wall, which is at 308.
            for (int stone = 0; stone <= 22; stone++)
            {
                (float sin, float cos) = MathF.SinCos(stone / 22f * MathF.PI);
                var way = new Vector2(-cos, -sin);
                var at = new Vector2(middle, Spring) + way * (radius + 22);
                // The quarter turn added to the angle makes the long side of a stone point away
                // from the centre; the top stone comes out with a rotation of zero.
                scene.Pencil.Tone(Shape.Box(-17, -25, 34, 50, 6).Turned(SKMatrix.CreateRotation(MathF.Atan2(way.Y, way.X) + MathF.PI / 2)).Moved(at.X, at.Y), Cream.Shade.Mix(Brick, stone % 2 * 0.34f), 5);
            }

            // A pillar stands to the left of its arch, so the first arch would put one at x = 0.
            // Skipping it leaves four pillars, at 720, 1440, 2160 and 2880.
            if (i == 0) continue;
            float pillar = middle - Span / 2;
            scene.GradientAcross(Shape.Box(pillar - 48, Spring, 96, Foot - Spring), pillar - 48, pillar + 48, Cream.Shade.Mix(Brick, 0.3f), Brick.Shade);
            scene.Box(pillar - 60, Spring - 14, 120, 26, Cream.Shade, 6);
            scene.Box(pillar - 60, Foot - 34, 120, 36, Cream.Shade, 6);
            PaintWallLamp(scene, lights, new Vector2(pillar, 430));
        }
    }

    /// <summary>
    /// A circle joined to a box, with the join at Spring. The box goes 20 below Foot so that
    /// cutting it out of the wall leaves no strip of brick across the bottom of the opening.
    /// </summary>
    private static SKPath Arch(float middle, float half) => Shape.Union(Shape.Oval(middle, Spring, half, half), Shape.Box(middle - half, Spring, 2 * half, Foot - Spring + 20));

    private static void PaintWallLamp(Scenery scene, LightBook lights, Vector2 at)
    {
        scene.Line(Brass, 7, new(at.X, at.Y + 60), new(at.X, at.Y + 30));
        WorldKit.Shine(scene, lights, Shape.Polygon(at + new Vector2(-20, 30), at + new Vector2(-34, -30), at + new Vector2(34, -30), at + new Vector2(20, 30)), WorldKit.Warm, 60, 1);
        scene.Box(at.X - 24, at.Y + 28, 48, 9, Brass, 4);
    }

    private static void PaintStage(Scenery scene, LightBook lights, float middle)
    {
        // The same outline as the middle arch, used as a clip because the stage boards are 660
        // wide and the opening only 616.
        SKPath room = Arch(middle, Span / 2 - 52);
        scene.Pencil.Within(room, () =>
        {
            scene.Gradient(room, -20, Foot, Cloth.Shade, Cloth, Cloth.Shade);
            for (int i = 0; i < 15; i++) scene.Box(middle - 320 + i * 44, -60, 17, 840, (i % 2 == 0 ? Cloth.Light : Cloth.Shade.Shade).Fade(0.3f), 8);
            foreach (int side in (int[])[-1, 1])
                for (int i = 0; i < 9; i++) WorldKit.Shine(scene, lights, Shape.Oval(middle + side * 282, 320 + i * 44, 10, 10), WorldKit.Warm, 22);
            scene.Pencil.Part(Shape.Box(middle - 330, Foot - 58, 660, 90, 6), Wood, 12);
            WorldKit.Shine(scene, lights, Shape.Box(middle - 320, Foot - 62, 640, 7, 3), WorldKit.Bright[0], 20);
        });
        // The ring and its note are painted after the clip has ended, so they lie over the
        // curtain.
        scene.Pencil.Stroke(Shape.Oval(middle, 250, 104, 104), Brass, 9);
        WorldKit.Shine(scene, lights, Motifs.NoteHead(new Vector2(middle, 250), 60), WorldKit.Bright[0], 50, 0.9f);
    }

    private static void PaintBar(Scenery scene, LightBook lights, float middle)
    {
        WorldKit.Shine(scene, lights, Shape.Box(middle - 240, 170, 480, 400, 16), Tint.Of("#ffb86a"), 40, 0.62f);
        string[] glass = ["#3fa88a", "#f2d07a", "#c8506a", "#5a7ad0", "#f0e4f0"];
        for (int row = 0; row < 3; row++)
        {
            float y = 310 + row * 126;
            // A step is at least 30 and a bottle at most 28 wide, so neighbours never touch. The
            // last may start just short of middle + 212 and so ends within the glowing panel,
            // which stops at middle + 240.
            for (float x = middle - 226; x < middle + 212; x += scene.Next(30, 44))
            {
                // With its neck the tallest bottle stands 114 high, and shelves are 126 apart with
                // planks 13 thick. That uses up the headroom, so taller bottles need wider
                // spacing.
                float width = scene.Next(18, 28), tall = scene.Next(60, 92);
                // The cast drops the fraction, so the index runs from 0 to 4; a limit below 5
                // keeps it inside the five colours.
                Tint colour = Tint.Of(glass[(int)scene.Next(0, 4.99f)]);
                SKPath bottle = Shape.Union(Shape.Box(x, y - tall, width, tall, 6), Shape.Box(x + width * 0.3f, y - tall - 22, width * 0.4f, 30, 3));
                // The panel behind has already been added to the lights, so the bottles are
                // reported after it as shapes that stand before it.
                lights.Cover(bottle);
                scene.Pencil.Tone(bottle, colour, 4);
            }

            scene.Box(middle - 248, y, 496, 13, Wood.Light, 4);
        }

        scene.Pencil.Part(Shape.Box(middle - 290, Foot - 150, 580, 152, 8), Wood, 12);
        for (int i = 0; i < 6; i++) scene.Pencil.Stroke(Shape.Box(middle - 272 + i * 92, Foot - 118, 74, 92, 8), Wood.Shade, 5);
        scene.Pencil.Part(Shape.Box(middle - 304, Foot - 172, 608, 28, 12), Wood.Light, 7);
        WorldKit.Shine(scene, lights, Shape.Box(middle - 290, Foot - 142, 580, 6, 3), WorldKit.Bright[2], 18, 0.8f);
    }

    /// <summary>Two more turn on the wall, by the game.</summary>
    private static void PaintRecords(Scenery scene, LightBook lights, float middle)
    {
        // Nine sleeves in three rows: the remainder by 3 gives the column, the division the row.
        // Sleeve colours come out as 1, 3, 5 in each row, so a column keeps one colour while the
        // label on the record follows i.
        for (int i = 0; i < 9; i++)
        {
            var at = new Vector2(middle - 190 + i % 3 * 190, 210 + i / 3 * 176);
            scene.Pencil.Part(Shape.Box(at.X - 76, at.Y - 76, 152, 152, 10), WorldKit.Bright[(i * 2 + 1) % 6], 7);
            PaintRecord(scene, at, 62, i);
        }

        scene.Pencil.Part(Shape.Box(middle - 250, Foot - 90, 500, 92, 10), Wood, 10);
        // Spines step through the colours backwards, 0, 5, 4, 3, 2, 1. This, like the other
        // remainders by 6, needs at least six entries in WorldKit.Bright.
        for (int i = 0; i < 34; i++) scene.Box(middle - 232 + i * 13.7f, Foot - 82, 10, 66, WorldKit.Bright[i * 5 % 6].Mix(Cream, 0.3f), 2);
    }

    /// <summary>
    /// Serves both the wall and the separate "record" thing, so its measures are shares of size.
    /// The grooves shrink from 0.9 to 0.51 of it and stay clear of the label at 0.36.
    /// </summary>
    private static void PaintRecord(Scenery scene, Vector2 at, float size, int colour)
    {
        scene.Fill(Shape.Oval(at.X, at.Y, size, size), Tint.Of("#45416e"));
        for (int i = 0; i < 4; i++) scene.Pencil.Stroke(Shape.Oval(at.X, at.Y, size * (0.9f - i * 0.13f), size * (0.9f - i * 0.13f)), Tint.White.Fade(0.16f), 2);
        // Two wedges of 26 degrees, half a turn apart, make the shine on the disc.
        foreach (int turn in (int[])[-40, 140]) scene.Fill(Shape.Polygon(at, at + Motifs.Way(turn) * size, at + Motifs.Way(turn + 26) * size), Tint.White.Fade(0.14f));
        scene.Fill(Shape.Oval(at.X, at.Y, size * 0.36f, size * 0.36f), WorldKit.Bright[colour % 6]);
        scene.Pencil.Dot(at, size * 0.06f, Cream);
    }

    /// <summary>Up to the street, where it is still light.</summary>
    private static void PaintStair(Scenery scene, LightBook lights, float middle)
    {
        const int Steps = 13;
        const float Rise = 36, Rail = 92;
        // The door goes first so that the steps overlap its foot. Its sill is the top of the last
        // step, 13 times 36 above Foot, and 39 is the centre of that step, which runs from middle
        // - 94 to middle + 172.
        PaintStreetDoor(scene, lights, middle + 39, Foot - Steps * Rise);
        for (int i = 0; i < Steps; i++)
        {
            scene.Box(Left(i), Foot - (i + 1) * Rise, Right(i) - Left(i), Rise + 2, (i % 2 == 0 ? Cream.Shade : Cream).Mix(Brick, 0.3f));
            scene.Box(Left(i), Foot - (i + 1) * Rise, Right(i) - Left(i), 8, Cream);
        }

        foreach (Func<float, float> edge in (Func<float, float>[])[Left, Right])
        {
            // Posts stand on steps 0, 3, 6, 9 and 12. The rail runs on to step -0.4, a little
            // before the first post, which is why the edge functions take fractions.
            for (int i = 0; i < Steps; i += 3) scene.Line(Brass.Shade, 6, new(edge(i), Foot - i * Rise), new(edge(i), Foot - i * Rise - Rail));
            scene.Line(Brass, 10, new(edge(-0.4f), Foot + 0.4f * Rise - Rail), new(edge(Steps - 1), Foot - (Steps - 1) * Rise - Rail));
            scene.Pencil.Dot(new Vector2(edge(-0.4f), Foot + 0.4f * Rise - Rail), 12, Brass);
        }

        // The left edge moves in by 13 a step and the right by only 4, so the flight narrows from
        // 470 to 266 and leans to the right as it climbs.
        float Left(float step) => middle - 250 + step * 13;

        float Right(float step) => middle + 220 - step * 4;
    }

    /// <summary>An open arch: the last of the evening, roofs, and a lamp that is lit already.</summary>
    private static void PaintStreetDoor(Scenery scene, LightBook lights, float middle, float sill)
    {
        const float Half = 112, High = 214;
        // The box is twice as high as needed and rounded by half its width, which makes a round
        // top. Cutting it off 4 below the sill removes the rounded lower corners and leaves a flat
        // foot.
        SKPath opening = Shape.Box(middle - Half, sill - High, Half * 2, High * 2, Half).Op(Shape.Box(middle - Half, sill - High, Half * 2, High + 4), SKPathOp.Intersect);
        // The sky is filled in after this stroke and covers the part that falls inside the
        // opening, so only the outer part is left as a frame.
        scene.Pencil.Stroke(opening, Brick.Light.Mix(Cream, 0.45f), 44);
        scene.Gradient(opening, sill - High, sill, Tint.Of("#6f62c0"), Tint.Of("#d58ad0"), Tint.Of("#ffc9a8"));
        scene.Pencil.Within(opening, () =>
        {
            for (int i = 0; i < 9; i++) scene.Fill(Motifs.Star(new Vector2(middle + scene.Next(-90, 90), sill - scene.Next(110, 200)), scene.Next(3, 7), 0, 4, 0.2f), Tint.White);
            for (int i = 0; i < 5; i++) FarHouse.Draw(scene, lights, middle - 118 + i * 48, sill + 6, 46, scene.Next(44, 84), Tint.Of(i % 2 == 0 ? "#b48ad0" : "#d09ac4"), Tint.Of("#6a4f9c"));
            scene.Box(middle + 58, sill - 128, 6, 140, WorldKit.Dark);
        });
        // The lamp head is drawn outside the clip, so it must fit the opening by its own measures;
        // its outermost corner is about 101 from the centre of the curve, whose radius is 112.
        WorldKit.Shine(scene, lights, Shape.Polygon(new(middle + 48, sill - 128), new(middle + 42, sill - 164), new(middle + 80, sill - 164), new(middle + 74, sill - 128)), WorldKit.Warm, 22);
        lights.Add(opening, Tint.Of("#bfa8ff"), 0.08f, 50, 0.16f);
    }

    private static void PaintBooth(Scenery scene, LightBook lights, float middle)
    {
        scene.Pencil.Part(Shape.Box(middle - 270, Foot - 250, 540, 252, 70), Tint.Of("#d8587a"), 16);
        // Three rows of six buttons, the middle row shifted by 44, half the spacing. The lowest
        // row ends where the seat, painted next, begins.
        for (int i = 0; i < 18; i++) scene.Pencil.Dot(new Vector2(middle - 220 + i % 6 * 88 + i / 6 % 2 * 44, Foot - 200 + i / 6 * 52), 6, Tint.Of("#a83a60"));
        scene.Pencil.Part(Shape.Box(middle - 290, Foot - 90, 580, 92, 34), Tint.Of("#e8708c"), 12);
        for (int i = 0; i < 3; i++)
        {
            var at = new Vector2(middle - 170 + i * 170, 270 + i % 2 * 40);
            scene.Pencil.Part(Shape.Box(at.X - 62, at.Y - 76, 124, 152, 8), Brass, 7);
            scene.Gradient(Shape.Box(at.X - 48, at.Y - 62, 96, 124, 4), at.Y - 62, at.Y + 62, WorldKit.Bright[i + 3].Light, WorldKit.Bright[i + 3]);
            scene.Fill(Motifs.NoteHead(at + new Vector2(-10, 24), 20), WorldKit.Dark);
            scene.Box(at.X + 6, at.Y - 44, 6, 70, WorldKit.Dark);
        }
    }

    /// <summary>
    /// Drawn around the point where it stands: x = 0 is the middle, y = 0 the floor, and negative y
    /// goes up. The bass, drums, stool and round table use the same footing.
    /// </summary>
    private static void PaintPiano(Scenery scene, LightBook lights)
    {
        Tint black = Tint.Of("#6a5a9c");
        scene.Pencil.Part(Shape.Box(-180, -236, 360, 238, 10), black, 14);
        scene.Pencil.Part(Shape.Box(-192, -250, 384, 22, 8), black.Light, 6);
        for (int i = 0; i < 2; i++) scene.Fill(Shape.Polygon(new(-74 + i * 80, -206), new(-4 + i * 80, -206), new(-4 + i * 80, -130), new(-74 + i * 80, -130)), Cream);
        scene.Pencil.Part(Shape.Box(-198, -116, 396, 34, 8), black.Light, 7);
        scene.Box(-180, -118, 360, 20, Cream, 3);
        for (int i = 0; i < 22; i++)
            if (i % 7 is not (2 or 6)) scene.Box(-172 + i * 16.2f, -118, 9, 12, WorldKit.Dark, 2);
        WorldKit.Shine(scene, lights, Shape.Polygon(new(112, -262), new(100, -306), new(160, -306), new(148, -262)), WorldKit.Warm, 34, 1);
        scene.Box(124, -264, 12, 16, Brass, 3);
    }

    private static void PaintBass(Scenery scene)
    {
        Tint wood = Tint.Of("#d98a5a");
        scene.Box(-7, -318, 14, 170, wood.Shade.Shade, 4);
        scene.Pencil.Part(Shape.Oval(0, -316, 13, 16), wood.Shade, 4);
        // One joined outline keeps inner lines out of the body. It is painted over the lower end
        // of the neck, and the strings go over both.
        scene.Pencil.Part(Shape.Union(Shape.Oval(0, -142, 42, 44), Shape.Oval(0, -64, 58, 60), Shape.Box(-34, -140, 68, 80, 8)), wood, 10);
        for (int i = 0; i < 4; i++) scene.Line(Cream, 1.6f, new(-6 + i * 4, -304), new(-8 + i * 5, -50));
        foreach (int side in (int[])[-1, 1]) scene.Line(wood.Line, 4, new(side * 26, -120), new(side * 20, -100), new(side * 28, -82));
    }

    private static void PaintDrums(Scenery scene, LightBook lights)
    {
        Tint shell = Tint.Of("#e0587c");
        foreach (int side in (int[])[-1, 1])
        {
            scene.Box(side * 136 - 3, -196, 6, 196, Brass);
            scene.Pencil.Tone(Shape.Oval(side * 136, -198, 46, 9), Brass, 4);
            scene.Pencil.Part(Shape.Box(side * 52 - 40, -166, 80, 54, 10), shell, 7);
            scene.Fill(Shape.Oval(side * 52, -164, 40, 9), Cream);
        }

        // The big drum comes after the pair above it and covers their lower edges.
        scene.Pencil.Part(Shape.Oval(0, -62, 66, 66), shell, 9);
        scene.Fill(Shape.Oval(0, -62, 52, 52), Cream);
        WorldKit.Shine(scene, lights, Motifs.NoteHead(new Vector2(0, -62), 24), WorldKit.Bright[0], 12, 0.7f);
    }

    private static void PaintStool(Scenery scene)
    {
        scene.Box(-4, -92, 8, 92, Brass);
        scene.Fill(Shape.Oval(0, -3, 30, 8), Brass.Shade);
        scene.Pencil.Part(Shape.Oval(0, -96, 36, 11), Tint.Of("#e0587c"), 5);
    }

    private static void PaintRound(Scenery scene, LightBook lights)
    {
        scene.Box(-7, -76, 14, 76, WorldKit.Dark);
        scene.Fill(Shape.Oval(0, -4, 42, 11), WorldKit.Dark);
        scene.Pencil.Part(Shape.Oval(0, -80, 104, 24), Tint.Of("#e8708c"), 8);
        scene.Fill(Shape.Oval(0, -84, 90, 18), Cream);
        // The flame is painted before the candle, whose top then covers the foot of the flame.
        WorldKit.Shine(scene, lights, Motifs.Drop(new Vector2(0, -116), 15), WorldKit.Warm, 40, 1);
        scene.Box(-9, -104, 18, 22, Cream.Shade, 4);
        foreach (int side in (int[])[-1, 1]) scene.Pencil.Tone(Shape.Polygon(new(side * 50 - 13, -112), new(side * 50 + 13, -112), new(side * 50 + 5, -88), new(side * 50 - 5, -88)), WorldKit.Bright[side + 2], 3);
    }

    private static void PaintFan(Scenery scene)
    {
        // The remainder picks the side, 142 left or right of the hub, and the division the pair:
        // the first has a half width of 74, the second 40. The outer tips lie at 216, inside the
        // 220 given in Paint.
        for (int i = 0; i < 4; i++) scene.Pencil.Part(Shape.Oval(-142 + i % 2 * 284, i / 2 * 8 - 4, 74 - i / 2 * 34, 14), Wood, 4);
        scene.Pencil.Part(Shape.Oval(0, 0, 30, 22), Brass, 5);
    }

    private static void PaintShades(Scenery scene, LightBook lights) => WorldKit.Garland(scene, 1200, 40, 2, (at, i) =>
    {
        scene.Box(at.X - 3, at.Y, 6, 70, WorldKit.Dark);
        // The shade starts at 66 while the cord runs to 70, so the joint is hidden. The glowing
        // oval comes last and lies over the lower rim.
        scene.Pencil.Part(Shape.Polygon(new(at.X - 24, at.Y + 66), new(at.X + 24, at.Y + 66), new(at.X + 92, at.Y + 140), new(at.X - 92, at.Y + 140)), Tint.Of(i % 2 == 0 ? "#5fb8a8" : "#d8587a"), 12);
        WorldKit.Shine(scene, lights, Shape.Oval(at.X, at.Y + 146, 40, 17), WorldKit.Warm, 70, 1);
    });

    private static void PaintTables(Scenery scene, LightBook lights)
    {
        // The table tops reach down to 1216, past the 1190 where the layer's band ends, so their
        // front edge runs out of the picture.
        foreach (float x in (float[])[-300, 1120, 2560, 4060])
        {
            scene.Pencil.Part(Shape.Oval(x, 1150, 330, 66), Tint.Of("#d8587a"), 14);
            scene.Fill(Shape.Oval(x, 1140, 292, 50), Cream);
            WorldKit.Shine(scene, lights, Motifs.Drop(new Vector2(x - 40, 1040), 34), WorldKit.Warm, 90, 1);
            scene.Box(x - 62, 1066, 44, 66, Tint.Of("#ffb07a"), 12);
            scene.Pencil.Tone(Shape.Polygon(new(x + 70, 1020), new(x + 150, 1020), new(x + 122, 1120), new(x + 98, 1120)), WorldKit.Bright[2], 8);
        }
    }
}
