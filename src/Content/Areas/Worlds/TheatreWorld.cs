/*
 * Builds the picture of a theatre stage out of flat shapes. Paint opens an AreaBook through
 * WorldKit, registers the layers with their painters, lets SharedThings and TownThings add theirs,
 * then adds its own props and pools of lamp light. Painters draw on a Scenery and, where something
 * shines, also give the shape to a LightBook. Layer painters place things along the width of the
 * area, while props are drawn round an origin of their own. Within a painter, what is drawn later
 * covers what came before, so the order of calls matters.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Worlds;

/// <summary>On the stage of a theatre where a painted night is played for nobody: a moon on a rope, waves of wood, a paper ship.</summary>
internal static class TheatreWorld
{
    private const float Foot = WorldKit.Front + 2;

    private static readonly Tint Velvet = Tint.Of("#e0587c"), Gold = Tint.Of("#f4c76a"), Wood = Tint.Of("#c98f78"), Cream = Tint.Of("#fff2dc");

    public static AreaBook Paint(string name)
    {
        // With hasSky off, the sky is what PaintCloth paints. The horizon of 500 goes to the book
        // only; the boards in PaintGround run to one of their own at 240.
        AreaBook book = WorldKit.Open(name, 18.9f, 20.1f, 500, hasSky: false);
        // A layer whose factor is not 1 gives the same factor to Across, so the two must be
        // changed together.
        book.Layer(new AreaLayer("cloth", 0.12f, 0, 1, book.Across(0.12f, -420, 1500), 0.4f), PaintCloth);
        book.Layer(new AreaLayer("hills", 0.3f, 0, 20, book.Across(0.3f, 330, 800), 0.7f), PaintHills);
        book.Layer(new AreaLayer("ground", 1, 0, 790, new SKRect(0, WorldKit.Front - 10, WorldKit.Width, WorldKit.Low), 0.5f), PaintGround);
        book.Layer(new AreaLayer("wings", 1, 0, 800, new SKRect(0, -340, WorldKit.Width, WorldKit.Front + 30), 0.9f), PaintWings);
        book.Layer(new AreaLayer("valance", 1.3f, 0, 100, book.Across(1.3f, -90, 270), 0.4f) { Blur = 3, Edge = AreaEdge.Top }, PaintValance);
        book.Layer(new AreaLayer("seats", 1.5f, 0, 110, book.Across(1.5f, 900, 1190), 0.4f) { Blur = 6, Edge = AreaEdge.Bottom }, PaintSeats);
        SharedThings.Paint(book);
        TownThings.Paint(book);
        // The four numbers hold how far a drawing reaches left, up, right and down from its
        // origin, so they must grow with it. The ship's mast goes up to -350 and its hull down to
        // 26, inside its 380 and 30.
        book.Thing("paper_moon", 300, 14, 300, 620, PaintMoon);
        book.Thing("paper_star", 110, 14, 110, 390, PaintStar);
        string[] waves = ["#8f8ce8", "#7098e4"];
        for (int i = 0; i < waves.Length; i++)
        {
            // Declared inside the loop, so each painter captures a colour of its own and not one
            // variable shared by both waves.
            var wave = Tint.Of(waves[i]);
            book.Thing($"wave{i}", 776, 110, 776, 90, (scene, _) => PaintWave(scene, wave));
        }

        book.Thing("ship", 210, 380, 210, 30, PaintShip);
        book.Thing("chest", 110, 130, 110, 12, static (scene, lights) => PaintChest(scene, lights));
        book.Thing("ladder", 70, 420, 70, 12, static (scene, _) => PaintLadder(scene));
        book.Thing("shell", 140, 150, 140, 40, PaintShell);
        // Nine pools stand 400 apart from x = 200 to 200 + 8 * 400 = 3400, which leaves 200 at
        // either end of the area; the larger tenth lies over the middle.
        book.Lamps(
            [.. Enumerable.Range(0, 9).Select(static i => new LampPool(new(200 + i * 400, 1020), 330, 150, WorldKit.Warm, 0.05f)), new(new(1800, 300), 700, 460, Tint.Of("#b98a5a"), 0.05f)]);
        return book;
    }

    /// <summary>A painted night with seams, behind everything.</summary>
    private static void PaintCloth(Scenery scene, LightBook lights)
    {
        // The seams and stars are spread over the clip, whatever its width, while the colours of
        // the gradient stay tied to the heights -420 and 820.
        SKRect room = scene.Canvas.LocalClipBounds;
        scene.Gradient(Shape.Box(room.Left, room.Top, room.Width, room.Height), -420, 820, Tint.Of("#6a68c8"), Tint.Of("#9a80d4"), Tint.Of("#f0a4c0"), Tint.Of("#ffd0b0"));
        for (float x = room.Left; x < room.Right; x += 260) scene.Box(x, room.Top, 3, room.Height, Tint.White.Fade(0.16f));
        for (int i = 0; i < 90; i++)
        {
            var at = new Vector2(scene.Next(room.Left, room.Right), scene.Next(-380, 380));
            SKPath star = Motifs.Star(at, scene.Next(5, 15), scene.Next(0, 72));
            WorldKit.Shine(scene, lights, star, Tint.Of("#ffe9b0"), 9, 0.8f);
        }

        // Three ovals and a box are joined so that the pencil gets each cloud as one shape. All
        // offsets scale with size: at 1.1 the first box starts at 1000 - 165 = 835.
        foreach ((float x, float y, float size) in ((float, float, float)[])[(1000, 240, 1.1f), (2500, 180, 1.3f), (1600, 60, 0.8f), (3000, 330, 0.9f), (500, 120, 1)])
            scene.Pencil.Part(
                Shape.Union(Shape.Oval(x - 90 * size, y, 70 * size, 46 * size), Shape.Oval(x, y - 26 * size, 92 * size, 66 * size), Shape.Oval(x + 96 * size, y, 74 * size, 48 * size), Shape.Box(x - 150 * size, y, 310 * size, 46 * size, 22)),
                Tint.Of("#fff0f4"), 12);
    }

    /// <summary>Flats of wood: a paper town on paper hills, with props behind them.</summary>
    private static void PaintHills(Scenery scene, LightBook lights)
    {
        SKRect room = scene.Canvas.LocalClipBounds;
        // The second row is shifted by 200 and set about 70 lower, and stands in front because it
        // is painted later. Hills are 760 wide at 560 apart, so neighbours overlap at the foot.
        for (int row = 0; row < 2; row++)
        {
            Tint hill = Tint.Of(row == 0 ? "#b49ae0" : "#8fa4e0");
            for (float x = room.Left + row * 200; x < room.Right; x += 560)
                scene.Pencil.Part(Shape.Pieces([new(x - 380, 800), new(x - 200, 590 + row * 70), new(x, 520 + row * 76), new(x + 210, 600 + row * 70), new(x + 380, 800)], [new(x + 380, 800), new(x - 380, 800)]), hill, 14);
        }

        for (float x = room.Left + 60; x < room.Right; x += 150)
        {
            float width = scene.Next(70, 104), high = scene.Next(90, 170), y = 690 + scene.Next(-20, 20);
            Tint wall = Tint.Of(scene.Chance(0.5f) ? "#ffd9b8" : "#f4c4d8");
            scene.Pencil.Part(Shape.Polygon(new(x, y), new(x, y - high), new(x + width / 2, y - high - 52), new(x + width, y - high), new(x + width, y)), wall, 8);
            // i % 2 picks the column and i / 2, a whole division, the row. The right column starts
            // at x + width - 32 and is 18 wide, so both sides keep a margin of 14. The lower row
            // ends 84 below the eaves, which just fits the lowest wall of 90.
            for (int i = 0; i < 4; i++) WorldKit.Shine(scene, lights, Shape.Box(x + 14 + i % 2 * (width - 46), y - high + 18 + i / 2 * 42, 18, 24, 4), WorldKit.Warm, 12);
        }
    }

    private static void PaintGround(Scenery scene, LightBook lights)
    {
        // Boards widens each board by (1420 - 240) / (752 - 240), about 2.3, from back to front:
        // 109 becomes about 251. The 240 must stay different from WorldKit.Front, or that divides
        // by zero.
        WorldKit.Boards(scene, Tint.Of("#d49c82"), Tint.Of("#ecbe9c"), 1800, 240, 112);
        // Chalk marks tell where the singers stand.
        for (int i = 0; i < 5; i++)
        {
            // The distance from the middle mark bends the row into an arc: marks 0 and 4 lie at y
            // = 888, mark 2 at 940.
            var at = new Vector2(1400 + i * 200, 940 + MathF.Abs(i - 2) * -26);
            scene.Pencil.Stroke(Shape.Oval(at.X, at.Y, 52, 18), Tint.White.Fade(0.75f), 5);
            scene.Fill(Shape.Oval(at.X, at.Y, 20, 8), WorldKit.Bright[i].Fade(0.9f));
        }

        for (int i = 0; i < 120; i++) scene.Fill(Motifs.Star(new Vector2(scene.Next(0, WorldKit.Width), scene.Next(800, 1380)), scene.Next(5, 11), scene.Next(0, 72)), Gold.Fade(0.7f));
    }

    /// <summary>Curtains on both sides and between the scenes, held back by cords.</summary>
    private static void PaintWings(Scenery scene, LightBook lights)
    {
        foreach ((float x, float wide, int side) in ((float, float, int)[])[(0, 560, 1), (1010, 230, 1), (2590, 230, -1), (WorldKit.Width, 560, -1)]) PaintCurtain(scene, x, wide, side);
        // Comes after the curtains because it runs from 740 to 780 and so covers their hems at
        // 764.
        scene.Gradient(Shape.Box(0, Foot - 14, WorldKit.Width, 40, 3), Foot - 14, Foot + 26, Wood.Light, Wood.Shade);
    }

    /// <param name="side">To which it opens.</param>
    private static void PaintCurtain(Scenery scene, float edge, float wide, int side)
    {
        // Measures x from the edge towards side, so one drawing serves left and right. A negative
        // x lies outside the edge: -60 at the right end gives 3660, past the area.
        Vector2 P(float x, float y) => new(edge + side * x, y);
        const float Cord = 330;
        // Each run of points starts where the last one ended. The cord draws the cloth in to 0.36
        // of its width, and the foot spreads to 0.58: about 202 and 325 for a width of 560.
        SKPath cloth = Shape.Pieces(
            [P(-60, -340), P(wide, -340)], [P(wide, -340), P(wide * 0.94f, -60), P(wide * 0.66f, 180), P(wide * 0.36f, Cord)],
            [P(wide * 0.36f, Cord), P(wide * 0.5f, 540), P(wide * 0.58f, Foot + 10)], [P(wide * 0.58f, Foot + 10), P(-60, Foot + 10)]);
        scene.Fill(cloth.Moved(side * 24, 10), Tint.Of("#3a2a68").Fade(0.3f));
        scene.Pencil.Part(cloth, Velvet, 14);
        scene.Pencil.Within(cloth, () =>
        {
            for (int i = 0; i < 9; i++)
            {
                Tint fold = i % 2 == 0 ? Velvet.Shade.Shade : Velvet.Light;
                // The folds gather with the cloth: the last, i = 8, starts at the full width,
                // passes the cord at 0.344 of it and ends at 0.544, just inside the outline. If
                // the outline changes, these steps must follow.
                float top = i * wide * 0.125f, knot = i * wide * 0.043f, foot = i * wide * 0.068f, strength = i % 2 == 0 ? 0.5f : 0.3f;
                scene.Pencil.Brush(fold.Fade(strength), wide * 0.07f, Taper.None, P(top, -340), P(float.Lerp(top, knot, 0.34f), 20), P(knot, Cord));
                scene.Pencil.Brush(fold.Fade(strength), wide * 0.05f, Taper.None, P(knot, Cord), P(float.Lerp(knot, foot, 0.7f), 560), P(foot, Foot + 10));
            }
        });
        scene.Pencil.Part(new Ribbon([P(-60, Cord - 16), P(wide * 0.2f, Cord + 20), P(wide * 0.4f, Cord - 4)], 13, 13).Outline(), Gold, 6);
        // The tassel's corners are added without P, which works for both sides because they are
        // symmetric.
        Vector2 tassel = P(wide * 0.38f, Cord + 4);
        scene.Pencil.Part(Shape.Polygon(tassel, tassel + new Vector2(-18, 78), tassel + new Vector2(18, 78)), Gold, 6);
    }

    private static void PaintMoon(Scenery scene, LightBook lights)
    {
        foreach (float x in (float[])[-40, 70]) scene.Line(Cream.Fade(0.8f), 4, new(x, -10), new(x * 1.3f, 200));
        // The smaller circle bites from the upper left, which leaves the body on the right, at eye
        // height from x = 66. The face is placed there and must move with the circles.
        SKPath crescent = Shape.Oval(0, 330, 180, 180).Op(Shape.Oval(-86, 300, 152, 152), SKPathOp.Difference);
        scene.Pencil.Part(crescent, Tint.Of("#ffe09a"), 18);
        // Added directly, since WorldKit.Shine would also fill the shape again over the pencil's
        // work.
        lights.Add(crescent, Tint.Of("#ffdf8a"), 0.05f, 46, 0.85f);
        scene.Fill(Shape.Oval(96, 300, 9, 12), WorldKit.Dark);
        scene.Line(WorldKit.Dark, 5, new(70, 356), new(92, 372), new(120, 364));
        scene.Fill(Shape.Oval(128, 336, 20, 13), Tint.Of("#ff9f9a").Fade(0.8f));
    }

    private static void PaintStar(Scenery scene, LightBook lights)
    {
        scene.Line(Cream.Fade(0.7f), 3, new(0, -10), new(0, 240));
        SKPath star = Motifs.Star(new Vector2(0, 280), 44, 8);
        scene.Pencil.Part(star, Gold, 7);
        lights.Add(star, Tint.Of("#ffe09a"), 0.05f, 22, 0.8f);
    }

    private static void PaintWave(Scenery scene, Tint colour)
    {
        // Ovals 168 wide at 134 apart overlap into one crest line. The outermost reach 670 + 84 =
        // 754, inside the 776 given to Thing.
        scene.Pencil.Part(Shape.Union(Enumerable.Range(-5, 11).Select(static i => Shape.Oval(i * 134, 10, 84, 76)).Append(Shape.Box(-750, 0, 1500, 84))), colour, 14);
        for (int i = -5; i < 6; i++) scene.Line(Tint.White.Fade(0.65f), 6, new(i * 134 - 46, -20), new(i * 134 - 10, -50), new(i * 134 + 34, -38));
    }

    private static void PaintShip(Scenery scene, LightBook lights)
    {
        scene.Box(-6, -350, 12, 290, Wood.Shade, 4);
        scene.Pencil.Part(Shape.Pieces([new(10, -336), new(96, -220), new(150, -96)], [new(150, -96), new(10, -104)]), Cream, 10);
        scene.Pencil.Part(Shape.Pieces([new(-10, -316), new(-70, -200), new(-112, -96)], [new(-112, -96), new(-10, -104)]), Tint.Of("#ffc0cc"), 10);
        scene.Fill(Motifs.NoteHead(new Vector2(52, -170), 24), Velvet);
        SKPath hull = Shape.Pieces([new(-190, -84), new(0, -60), new(194, -96)], [new(194, -96), new(130, 16), new(0, 26), new(-126, 14), new(-190, -84)]);
        scene.Pencil.Part(hull, Wood, 14);
        for (int i = 0; i < 5; i++) WorldKit.Shine(scene, lights, Shape.Oval(-96 + i * 48, -24, 12, 12), WorldKit.Warm, 16);
    }

    private static void PaintChest(Scenery scene, LightBook lights)
    {
        scene.Pencil.Part(Shape.Box(-96, -78, 192, 80, 8), Wood.Shade, 10);
        scene.Pencil.Part(Shape.Pieces([new(-100, -76), new(-80, -112), new(0, -124), new(80, -112), new(100, -76)], [new(100, -76), new(-100, -76)]), Wood, 9);
        foreach (float x in (float[])[-64, 52]) scene.Box(x, -112, 13, 112, Gold, 3);
        WorldKit.Shine(scene, lights, Motifs.NoteHead(new Vector2(0, -66), 14), WorldKit.Warm, 12);
        scene.Fill(Shape.Polygon(new(-70, -100), new(-30, -70), new(-84, -52)), Velvet.Light);
    }

    private static void PaintLadder(Scenery scene)
    {
        foreach (int side in (int[])[-1, 1]) scene.Line(Wood.Light, 11, new(side * 56, 0), new(side * 20, -404));
        // Each rung is 4 shorter at both ends and 45 higher, which follows the rails as they close
        // from 56 to 20 over 404. At i = 8 the rung reaches 24 and the rail stands at about 23.9.
        for (int i = 1; i < 9; i++) scene.Line(Wood, 8, new(-56 + i * 4, -i * 45), new(56 - i * 4, -i * 45));
    }

    /// <summary>It hides a footlight from the hall.</summary>
    private static void PaintShell(Scenery scene, LightBook lights)
    {
        // Comes before the shell, which covers it up to -58; the light reaches -70 and shows
        // above.
        WorldKit.Shine(scene, lights, Shape.Oval(0, -44, 34, 26), WorldKit.Warm, 40, 1);
        scene.Pencil.Part(Shape.Pieces([new(-58, 2), new(-44, -40), new(0, -58), new(44, -40), new(58, 2)], [new(58, 2), new(-58, 2)]), Gold, 9);
        for (int rib = -2; rib <= 2; rib++) scene.Line(Gold.Line.Fade(0.6f), 4, new(rib * 7, 0), new(rib * 20, -42 + MathF.Abs(rib) * 6));
    }

    private static void PaintValance(Scenery scene, LightBook lights)
    {
        SKRect room = scene.Canvas.LocalClipBounds;
        // Swags are 280 wide at 250 apart, so they overlap by 30. Their tops at -110 lie above the
        // layer's start at -90.
        for (float x = room.Left; x < room.Right; x += 250)
        {
            scene.Pencil.Part(
                Shape.Pieces([new(x - 140, -110), new(x + 140, -110)], [new(x + 140, -110), new(x + 100, 30), new(x, 66), new(x - 100, 30), new(x - 140, -110)]), Velvet, 16);
            scene.Line(Gold, 10, new(x - 118, -10), new(x - 84, 36), new(x, 60), new(x + 84, 36), new(x + 118, -10));
            scene.Fill(Shape.Polygon(new(x, 58), new(x - 18, 130), new(x + 18, 130)), Gold);
        }
    }

    private static void PaintSeats(Scenery scene, LightBook lights)
    {
        SKRect room = scene.Canvas.LocalClipBounds;
        for (float x = room.Left; x < room.Right; x += 330)
        {
            // The box goes down to 1274, past the layer's end at 1190, so just the rounded top of
            // a seat comes into view.
            scene.Pencil.Part(Shape.Box(x - 130, 1074, 260, 200, 70), Velvet.Shade, 16);
            scene.Pencil.Stroke(Shape.Box(x - 112, 1094, 224, 200, 56), Gold.Fade(0.8f), 8);
        }
    }
}
