/*
 * Paints the fair on the pier: Paint opens an area book, registers six layers with a painting
 * method for each, adds named things and lamp pools, and returns the book. The Stalls table drives
 * several steps at once, since the stalls, the shade on the ground and the lamp pools are all
 * placed from its X values. Painting methods draw on the Scenery and record glowing shapes in the
 * LightBook; both are passed in, and the class keeps no changing state. Within a method later
 * shapes cover earlier ones, so the order of the calls matters.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Worlds;

/// <summary>A fair on the pier that never closes: stalls, lanterns, a wheel over the water, and rockets.</summary>
internal static class FestivalWorld
{
    private const float Horizon = 520, Foot = WorldKit.Front + 2;

    private static readonly Tint Wood = Tint.Of("#c98a68"), Red = Tint.Of("#ee5f6f"), Cream = Tint.Of("#fff2e0");

    /// <summary>
    /// X is the left side of a stall 330 wide. Neighbours are 380 apart, just enough for awnings
    /// that spread from X - 26 to X + 356. The wide break between 800 and 2330 leaves room for the
    /// railing and for the dance floor around 1800. Goods must match a case in PaintGoods; other
    /// words fall to its default, as "sweets" does.
    /// </summary>
    private static readonly (float X, string Cloth, string Goods)[] Stalls =
    [
        (40, "#ff7f8f", "fish"), (420, "#ffb84a", "masks"), (800, "#35b8a8", "sweets"), (2330, "#8a8cf0", "sweets"), (2710, "#ff7fae", "fish"), (3090, "#ff9a5a", "masks"),
    ];

    public static AreaBook Paint(string name)
    {
        AreaBook book = WorldKit.Open(name, 19.1f, 20.9f, Horizon);
        book.Layer(new AreaLayer("shore", 0.14f, 0.4f, 20, book.Across(0.14f, 330, 560), 0.9f), PaintShore);
        book.Layer(new AreaLayer("frame", 0.5f, 0.14f, 60, new SKRect(1360, -40, 2240, 800), 0.9f), PaintFrame);
        book.Layer(new AreaLayer("ground", 1, 0, 790, new SKRect(0, WorldKit.Front - 10, WorldKit.Width, WorldKit.Low), 0.5f), PaintGround);
        book.Layer(new AreaLayer("stalls", 1, 0, 800, new SKRect(0, 180, WorldKit.Width, WorldKit.Front + 30), 1), PaintStalls);
        book.Layer(new AreaLayer("lanterns", 1.35f, 0, 100, book.Across(1.35f, -90, 260), 0.4f) { Blur = 4, Edge = AreaEdge.Top }, PaintLanterns);
        book.Layer(new AreaLayer("wheels", 1.5f, 0, 110, book.Across(1.5f, 880, 1190), 0.4f) { Blur = 6, Edge = AreaEdge.Bottom }, PaintPinwheels);
        SharedThings.Paint(book);
        TownThings.Paint(book);
        // The numbers give the reach left, up, right and down from the thing's origin. The wheel
        // needs the same on every side because it turns: its cabins reach 324 from the hub, inside
        // 330. The flag hangs to one side, so its right reach is larger.
        book.Thing("wheel", 330, 330, 330, 330, PaintWheel);
        book.Thing("drum", 174, 330, 174, 20, PaintDrum);
        book.Thing("flag", 60, 330, 90, 12, static (scene, _) => PaintFlag(scene));
        book.Thing("pinwheel", 50, 50, 50, 50, static (scene, _) => Pinwheel(scene, Vector2.Zero, 46, 0));
        book.Thing("ferry", 260, 210, 260, 40, TownBoats.Ferry);
        book.Thing("float", 60, 50, 60, 40, PaintFloating);
        // One pool for each stall, near its middle, and a wider one for the dance floor.
        book.Lamps([.. Stalls.Select(static stall => new LampPool(new(stall.X + 160, 775), 290, 150, WorldKit.Warm, 0.06f)), new(new(1800, 800), 420, 170, Tint.Of("#ff8a7a"), 0.06f)]);
        return book;
    }

    private static void PaintShore(Scenery scene, LightBook lights)
    {
        SKRect room = scene.Canvas.LocalClipBounds;
        // Two strips of land, ending at 1640 on the left and starting at 2020 on the right, leave
        // open water between them. Their lower edge at 534 lies a little below Horizon.
        scene.Gradient(
            Shape.Pieces([new(room.Left, 430), new(600, 380), new(1200, 452), new(1640, 512)], [new(1640, 534), new(room.Left, 534)]), 380, 534, Tint.Of("#8fa4cc"), Tint.Of("#b4c4e0"));
        scene.Gradient(
            Shape.Pieces([new(2020, 514), new(2440, 440), new(2900, 392), new(room.Right, 420)], [new(room.Right, 534), new(2020, 534)]), 390, 534, Tint.Of("#8fa4cc"), Tint.Of("#b4c4e0"));
        // The second row stands 32 lower and is painted later, so it overlaps the first.
        for (int row = 0; row < 2; row++)
        {
            for (float x = room.Left; x < room.Right; x += scene.Next(38, 58))
            {
                // Houses keep clear of the water: the first row leaves out 1420 to 2220, the
                // second 1500 to 2140. The loop still takes its random step here, so the row
                // carries on beyond the gap.
                if (x > 1420 + row * 80 && x < 2220 - row * 80) continue;
                FarHouse.Draw(scene, lights, x, 500 + row * 32, scene.Next(34, 52), scene.Next(44, 78), Tint.Of(scene.Chance(0.5f) ? "#ffd2a6" : "#f4bfd0"), Tint.Of("#b8607c"));
            }
        }
    }

    /// <summary>What carries the wheel. The wheel itself is turned by the game.</summary>
    private static void PaintFrame(Scenery scene, LightBook lights)
    {
        var hub = new Vector2(1800, 330);
        foreach (int side in (int[])[-1, 1])
        {
            scene.Line(Cream.Shade, 22, hub, new(hub.X + side * 210, 790));
            scene.Line(Cream, 14, hub, new(hub.X + side * 206, 790));
            // Steps of 34 across and 76 down have the same slope as the legs, 206 across over a
            // drop of 460, so the bulbs sit on the beams. A change to the legs needs new steps
            // here.
            for (int i = 1; i < 6; i++) WorldKit.Shine(scene, lights, Shape.Oval(hub.X + side * i * 34, hub.Y + i * 76, 7, 7), WorldKit.Warm, 14);
        }

        scene.Gradient(Shape.Box(1440, 760, 720, 50, 12), 760, 810, Wood.Light, Wood);
        scene.Pencil.Part(Shape.Box(1700, 640, 200, 130, 14), Red, 10);
        WorldKit.Shine(scene, lights, Shape.Box(1730, 664, 140, 52, 8), WorldKit.Warm, 22);
    }

    private static void PaintWheel(Scenery scene, LightBook lights)
    {
        const float Rim = 262;
        foreach (float radius in (float[])[Rim, Rim - 34]) scene.Pencil.Stroke(Shape.Oval(0, 0, radius, radius), Cream, 9);
        // Twelve spokes, 30 degrees apart. With six colours in turn, spokes that face each other
        // share one.
        for (int i = 0; i < 12; i++)
        {
            Vector2 way = Motifs.Way(i * 30);
            scene.Line(Cream.Shade, 6, Vector2.Zero, way * Rim);
            Tint colour = WorldKit.Bright[i % 6];
            // Starting at 3 keeps the bulbs clear of the hub: they lie from 99 to 231 out, and the
            // hub has a radius of 46.
            for (int k = 3; k < 8; k++) WorldKit.Shine(scene, lights, Shape.Oval(way.X * k * 33, way.Y * k * 33, 6, 6), colour, 12);
            // Round cabins look the same whichever way is up.
            Vector2 at = way * (Rim + 26);
            scene.Pencil.Part(Shape.Oval(at.X, at.Y, 36, 36), colour, 8);
            WorldKit.Shine(scene, lights, Shape.Oval(at.X, at.Y, 19, 19), WorldKit.Warm, 18);
        }

        scene.Pencil.Part(Shape.Oval(0, 0, 46, 46), Red, 8);
        scene.Fill(Motifs.NoteHead(Vector2.Zero, 24), Cream);
    }

    private static void PaintGround(Scenery scene, LightBook lights)
    {
        WorldKit.Boards(scene, Tint.Of("#c08f7c"), Tint.Of("#e0b298"), 1800, 260, 96);
        // A dance floor with five rings around the drum.
        for (int ring = 0; ring < 5; ring++) scene.Pencil.Stroke(Shape.Oval(1800, 930, 300 + ring * 66, 76 + ring * 21), Cream.Fade(0.65f), 5);
        // Twenty lights, 18 degrees apart, close the circle. The remainder by 5 sends them to
        // rings 0, 3, 1, 4, 2 in turn, four to a ring. The radii repeat the sums of the ring loop,
        // so a light falls exactly on its line; i = 1 gives ring 3, with radii 498 and 139.
        for (int i = 0; i < 20; i++)
        {
            Vector2 at = new Vector2(1800, 930) + Motifs.Way(i * 18) * new Vector2(300 + i * 3 % 5 * 66, 76 + i * 3 % 5 * 21);
            WorldKit.Shine(scene, lights, Shape.Oval(at.X, at.Y, 20, 8), WorldKit.Bright[i % 6], 16, 0.8f);
        }

        foreach ((float x, _, _) in Stalls) WorldKit.Shade(scene, x, x + 330);
        // The scattered paper goes on last, so it lies over the rings and the shade.
        for (int i = 0; i < 160; i++) scene.Box(scene.Next(0, WorldKit.Width), scene.Next(800, 1400), scene.Next(8, 18), 5, scene.Any(WorldKit.Bright).Fade(0.6f), 2);
    }

    private static void PaintStalls(Scenery scene, LightBook lights)
    {
        // The railing only fills the break between the two groups of stalls, from 1170 to 2320.
        for (float x = 1180; x < 2320; x += 66) scene.Box(x, Foot - 80, 10, 80, Cream, 3);
        foreach (float y in (float[])[-84, -46]) scene.Box(1170, Foot + y, 1150, 9, Cream, 4);
        foreach ((float x, string cloth, string goods) in Stalls) PaintStall(scene, lights, x, Tint.Of(cloth), goods);
    }

    /// <summary>
    /// Works from back to front: posts, glowing back wall, goods, counter, awning, and last the
    /// small lamps. The counter has to follow the goods, because it hides the lower edge of the
    /// back wall and the ends of the lower sticks.
    /// </summary>
    private static void PaintStall(Scenery scene, LightBook lights, float x, Tint cloth, string goods)
    {
        const float Wide = 330, High = 300;
        foreach (float post in (float[])[12, Wide - 28]) scene.Box(x + post, Foot - High, 16, High, Wood.Shade, 4);
        SKPath back = Shape.Box(x + 24, Foot - High + 30, Wide - 48, High - 120);
        WorldKit.Shine(scene, lights, back, Tint.Of("#ffc27a"), 30, 0.72f);
        PaintGoods(scene, lights, x, goods);
        scene.Pencil.Part(Shape.Box(x - 4, Foot - 96, Wide + 8, 98, 8), Wood, 10);
        scene.Box(x - 12, Foot - 108, Wide + 24, 17, Cream, 6);
        for (int i = 0; i < 5; i++) scene.Fill(Motifs.NoteHead(new Vector2(x + 46 + i * 60, Foot - 44 + i % 2 * 14), 13), cloth.Light);
        // Eight stripes of cloth, each with a round end.
        for (int i = 0; i < 8; i++)
        {
            // Eight widths of 47.75 make 382 at the lower edge and eight of 36.25 make 290 at the
            // top, so the stripes meet without gaps while the awning widens downwards.
            float from = x - 26 + i * 47.75f, to = from + 47.75f, top = x + 20 + i * 36.25f;
            Tint stripe = i % 2 == 0 ? cloth : Cream;
            scene.Fill(Shape.Polygon(new(top, Foot - High - 66), new(top + 36.25f, Foot - High - 66), new(to, Foot - High + 26), new(from, Foot - High + 26)), stripe);
            // At 48 across, a round end is slightly wider than its stripe, so neighbours just
            // meet.
            scene.Fill(Shape.Oval((from + to) / 2, Foot - High + 26, 24, 17), stripe.Shade.Mix(stripe, 0.4f));
        }

        // The light band follows the slant of the awning: 16 down from the top its sides have
        // moved out by 8, from 20 to 12 and from 310 to 318.
        scene.Fill(Shape.Polygon(new(x + 20, Foot - High - 66), new(x + 310, Foot - High - 66), new(x + 318, Foot - High - 50), new(x + 12, Foot - High - 50)), Tint.White.Fade(0.4f));
        for (int i = 0; i < 4; i++)
        {
            float at = x + 40 + i * 84;
            scene.Box(at - 1.5f, Foot - High + 40, 3, 16, WorldKit.Dark);
            WorldKit.Shine(scene, lights, Shape.Oval(at, Foot - High + 76, 19, 23), i % 2 == 0 ? Tint.Of("#ff9a5a") : Tint.Of("#ffd27a"), 26, 0.95f);
        }
    }

    /// <summary>
    /// Sets out six pieces 44 apart, every second one 34 higher. PaintStall must have added the
    /// glowing back wall already, because each piece is reported to the lights as standing before
    /// it. The colour index runs to 5, so WorldKit.Bright needs six entries.
    /// </summary>
    private static void PaintGoods(Scenery scene, LightBook lights, float x, string goods)
    {
        for (int i = 0; i < 6; i++)
        {
            var at = new Vector2(x + 56 + i * 44, Foot - 142 - i % 2 * 34);
            Tint colour = WorldKit.Bright[i];
            lights.Cover(Shape.Oval(at.X, at.Y - 3, 21, 25));
            switch (goods)
            {
                case "fish":
                    // A goldfish in a bag of water.
                    scene.Line(Cream, 2, at - new Vector2(0, 46), at - new Vector2(0, 20));
                    scene.Fill(Shape.Oval(at.X, at.Y, 20, 24), Tint.Of("#c9f2f6").Fade(0.85f));
                    scene.Fill(Motifs.Leaf(at + new Vector2(2, 4), 11, 10), Tint.Of("#ff6f4a"));
                    break;
                case "masks":
                    // Even masks are white and odd ones coloured; the ears repeat the same choice
                    // so that they match the face.
                    scene.Pencil.Tone(Shape.Oval(at.X, at.Y, 20, 24), i % 2 == 0 ? Tint.White : colour, 4);
                    foreach (int side in (int[])[-1, 1])
                    {
                        scene.Fill(Shape.Polygon(at + new Vector2(side * 18, -14), at + new Vector2(side * 14, -36), at + new Vector2(side * 4, -21)), i % 2 == 0 ? Tint.White : colour);
                        scene.Fill(Shape.Oval(at.X + side * 8, at.Y - 2, 4, 2.4f), WorldKit.Dark);
                    }

                    break;
                default:
                    scene.Box(at.X - 1.5f, at.Y, 3, 44, Cream);
                    scene.Fill(Shape.Scallops(at.X, at.Y - 4, 19, 18, 7, 0.2f), colour.Light);
                    break;
            }
        }
    }

    /// <summary>A tower of beams with the drum that everybody dances around.</summary>
    private static void PaintDrum(Scenery scene, LightBook lights)
    {
        foreach (int side in (int[])[-1, 1]) scene.Box(side * 130 - 9, -300, 18, 300, Wood.Shade, 4);
        scene.Pencil.Part(Shape.Box(-154, -110, 308, 112, 8), Red, 10);
        for (int i = 0; i < 6; i++) scene.Box(-146 + i * 52, -106, 26, 104, Cream);
        scene.Box(-162, -120, 324, 16, Wood.Light, 5);
        scene.Pencil.Part(Shape.Box(-62, -214, 124, 92, 30), Tint.Of("#b8484f"), 9);
        scene.Pencil.Part(Shape.Oval(0, -168, 42, 42), Cream, 6);
        scene.Fill(Motifs.NoteHead(new Vector2(0, -168), 20), Red);
        // The roof is painted after the posts and covers their tops. Its peak at -326 and its
        // sides at 172 only just fit the 330 and 174 given in Paint.
        scene.Fill(Shape.Polygon(new(-172, -292), new(0, -326), new(172, -292), new(150, -276), new(-150, -276)), Red.Shade);
        for (int i = 0; i < 5; i++) WorldKit.Shine(scene, lights, Shape.Oval(-116 + i * 58, -252, 16, 19), WorldKit.Bright[i], 26);
    }

    private static void PaintFlag(Scenery scene)
    {
        scene.Box(-4, -320, 8, 322, Wood.Light, 3);
        scene.Fill(Shape.Polygon(new(4, -312), new(82, -312), new(74, -240), new(82, -168), new(4, -168)), Red);
        scene.Pencil.Stroke(Shape.Box(12, -304, 58, 128), Cream.Fade(0.8f), 4);
        scene.Fill(Motifs.NoteHead(new Vector2(40, -240), 20), Cream);
    }

    private static void PaintFloating(Scenery scene, LightBook lights)
    {
        SKPath paper = Shape.Pieces([new(-24, -40), new(24, -40)], [new(24, -40), new(32, 18)], [new(32, 18), new(-32, 18), new(-24, -40)]);
        WorldKit.Shine(scene, lights, paper, Tint.Of("#ffb45a"), 16);
        scene.Fill(Motifs.NoteHead(new Vector2(0, -10), 11), Red);
    }

    /// <summary>
    /// Used for the single "pinwheel" thing and for the rows at the front edge. Each of the six
    /// blades starts 60 degrees after the last but is only 46 wide, which leaves gaps; its second
    /// corner lies at 0.72 of the size, giving the slanted tip. The argument first shifts the
    /// colours.
    /// </summary>
    private static void Pinwheel(Scenery scene, Vector2 at, float size, int first)
    {
        for (int i = 0; i < 6; i++)
        {
            Vector2 way = Motifs.Way(i * 60), next = Motifs.Way(i * 60 + 46);
            scene.Fill(Shape.Polygon(at, at + way * size, at + next * size * 0.72f), WorldKit.Bright[(i + first) % 6]);
        }

        scene.Pencil.Dot(at, size * 0.14f, Cream);
    }

    private static void PaintLanterns(Scenery scene, LightBook lights) => WorldKit.Garland(scene, 760, 110, 4, (at, i) =>
    {
        // Wide and tall lanterns take turns while the colour changes on every third, so the
        // pattern repeats after six. The cap, from 12 to 22, covers the top of both shapes, at 18
        // and 10.
        SKPath paper = Shape.Oval(at.X, at.Y + 60, i % 2 == 0 ? 46 : 34, i % 2 == 0 ? 42 : 50);
        WorldKit.Shine(scene, lights, paper, i % 3 == 0 ? Tint.Of("#ff7f6a") : Tint.Of("#ffb45a"), 54, 0.85f);
        scene.Box(at.X - 18, at.Y + 12, 36, 10, Red, 4);
    });

    private static void PaintPinwheels(Scenery scene, LightBook lights)
    {
        foreach (float root in (float[])[-380, 1080, 2600, 4060])
        {
            for (int i = 0; i < 3; i++)
            {
                var at = new Vector2(root + i * 150, 1000 + i % 2 * 60);
                // The stick comes first so that the blades cover its top. It ends at 1200 or 1260,
                // past the layer's lower bound of 1190, so no loose end shows.
                scene.Box(at.X - 5, at.Y, 10, 200, Wood, 4);
                // Starting at colours 0, 2 and 4 makes the three in a group differ.
                Pinwheel(scene, at, 86, i * 2);
            }
        }
    }
}
