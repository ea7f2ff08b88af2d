/*
 * Paints three places that look out on the same city: a deck with ropes overhead, the inside of a
 * cabin and a rooftop. Each background method calls DrawView first, which lays down sky, peaks,
 * houses and a far cable, and then paints its own surroundings over it. Railing and bench are
 * handed to their places separately, as a front layer; the rooftop has none. Colours are mostly
 * mixed with the hour's near colour, so that they suit the time of day.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>The city of cable cars: over the roofs, in a cabin and on a roof.</summary>
internal static class CableCity
{
    /// <summary>
    /// Cable cars, straps and washing pick from these by index, up to 4, so reordering them
    /// recolours all three places and removing one breaks the drawing.
    /// </summary>
    private static readonly Tint[] Cars = [
        Tint.Of("#ff6699"), Tint.Of("#1fb8c8"), Tint.Of("#ff8a33"), Tint.Of("#3a78d8"), Tint.Of("#ffc93a")];

    public static readonly Place Ropes = new(DrawRopes, new Vector2(1180, 330), DrawRailing);
    public static readonly Place Cabin = new(DrawCabin, new Vector2(1220, 330), DrawBench);
    public static readonly Place Rooftop = new(DrawRooftop, new Vector2(1200, 330), null);

    private static void DrawPeaks(Scenery scene, float foot)
    {
        // The tall, far range comes first and the lower, nearer one is painted over it.
        foreach ((float depth, float tall) in new[] { (0f, 330f), (0.2f, 240) })
        {
            for (int i = 0; i < 5; i++)
            {
                // The width is half of the mountain's foot, as the outline runs from x - width to
                // x + width. Peaks stand about 400 apart, and a far one is between 247 and 380
                // high.
                float x = i * 400 + scene.Next(-100, 120), height = tall * scene.Next(0.75f, 1.15f), width = height * 1.15f;
                // At night the farthest rocks would melt into the sky and leave their snow hanging there.
                Tint rock = scene.Hour.Layer(depth + (scene.Hour.IsDark ? 0.22f : 0));
                scene.Fill(Shape.Polygon(new(x - width, foot), new(x, foot - height), new(x + width, foot)), rock);
                scene.Fill(
                    Shape.Polygon(
                        new(x, foot - height), new(x + width, foot), new(x + width * 0.2f, foot),
                        new(x + width * 0.13f, foot - height * 0.5f)),
                    rock.Mix(scene.Hour.Near, 0.13f));
                // Only the far range has snow. At 0.76 of the height the slope is 0.24 of the
                // width from the middle, so the cap's outer corners lie exactly on the outline;
                // the two numbers must go on adding up to 1.
                if (depth == 0) scene.Fill(
                    Shape.Polygon(
                        new(x - width * 0.24f, foot - height * 0.76f), new(x, foot - height),
                        new(x + width * 0.24f, foot - height * 0.76f), new(x + width * 0.1f, foot - height * 0.7f),
                        new(x, foot - height * 0.8f), new(x - width * 0.1f, foot - height * 0.69f)),
                    Tint.White.Mix(rock, 0.3f));
            }
        }
    }

    private static void DrawView(Scenery scene)
    {
        Sky.Draw(scene, 640, 1.2f, new Vector2(1180, 370));
        DrawPeaks(scene, 660);
        Houses.DrawRow(scene, -20, 1620, 760, 120, 0.35f);
        // The cable hangs between the two rows of houses, so the nearer roofs pass in front of it.
        Town.DrawCable(scene, 330, 60, 70, 4, (0.165f, 0.62f, Cars[1]), (0.885f, 0.5f, Cars[4]));
        Houses.DrawRow(scene, -20, 1620, 900, 170, 0.62f);
    }

    private static void DrawRopes(Scenery scene)
    {
        DrawView(scene);
        Town.DrawCable(scene, 160, 420, 110, 7, (0.09f, 1.1f, Cars[2]), (0.8f, 1.35f, Cars[0]));
        Ferry.DrawPlanks(scene, 900, Tint.Of("#a89aa8"));
    }

    private static void DrawRailing(Scenery scene)
    {
        Tint iron = Tint.Of("#ff7a4a").Mix(scene.Hour.Near, 0.25f);
        scene.Box(-10, 904, 1620, 18, iron, 8);
        // Posts start at 915 while the rail ends at 922, so they overlap and no gap shows. The
        // last of the seventeen stands at 1576.
        for (float x = 40; x < 1600; x += 96) scene.Box(x, 915, 11, 90, iron.Shade);
    }

    private static void DrawCabin(Scenery scene)
    {
        DrawView(scene);
        Tint wall = Tint.Of("#f2a06a").Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.4f : 0.1f), rim = Tint.White.Mix(wall, 0.25f);
        SKPath panes = Shape.Union(
            Shape.Box(70, 110, 460, 590, 60), Shape.Box(570, 110, 460, 590, 60), Shape.Box(1070, 110, 460, 590, 60));
        // The wall is one sheet with the windows cut out of it. The view was painted whole before,
        // and stays visible just through these holes.
        SKPath shell = Shape.Box(0, 0, 1600, 986).Op(panes, SKPathOp.Difference);
        scene.Gradient(shell, 0, 986, wall.Light.Mix(wall, 0.6f), wall, wall.Shade.Shade);
        foreach (float x in new[] { 550f, 1050 }) scene.Box(x - 3, 0, 6, 780, wall.Shade);
        // The frame throws a shadow on the glass, and the glass throws back the sky.
        scene.Pencil.Within(panes, () =>
        {
            scene.Pencil.Stroke(panes.Moved(6, 10), scene.Hour.Near.Fade(0.3f), 34);
            foreach (float x in new[] { 190f, 700, 1260 }) scene.Fill(
                Shape.Polygon(new(x + 60, 106), new(x + 130, 106), new(x - 60, 704), new(x - 130, 704)), Tint.White.Fade(0.14f));
        });
        // The dark stroke is 22 wide and the light one 13, which leaves a dark edge of 4.5 on both
        // sides of the frame.
        scene.Pencil.Stroke(panes, wall.Shade.Shade, 22);
        scene.Pencil.Stroke(panes, rim, 13);
        DrawStraps(scene, rim);
        scene.Box(0, 756, 1600, 20, rim, 6);
        scene.Box(0, 776, 1600, 12, wall.Shade.Shade.Fade(0.6f));
        scene.Dim(new Vector2(1000, 380), 1300, scene.Hour.IsDark ? Tint.Of("#8a70b0") : Tint.Of("#d8b0c0"));
    }

    /// <summary>For those who have to stand; they swing to one side.</summary>
    private static void DrawStraps(Scenery scene, Tint rim)
    {
        // The dark bar covers 52 to 72 and the light one 53 to 65, so most of the dark shows
        // below, as the bar's underside.
        scene.Line(rim.Shade.Shade, 20, new(-10, 62), new(1610, 62));
        scene.Line(rim, 12, new(-10, 59), new(1610, 59));
        for (int i = 0; i < 8; i++)
        {
            float x = 100 + i * 200;
            scene.Line(Cars[2].Shade.Shade, 13, new(x, 60), new(x + 12, 140));
            scene.Pencil.Stroke(Shape.Arc(new Vector2(x + 16, 172), 30, 0, 360), rim.Line.Fade(0.5f), 15);
            scene.Pencil.Stroke(Shape.Arc(new Vector2(x + 16, 172), 30, 0, 360), rim, 10);
        }
    }

    private static void DrawBench(Scenery scene)
    {
        Tint seat = Tint.Of("#3f8a94").Mix(scene.Hour.Near, 0.2f);
        for (int i = 0; i < 4; i++)
        {
            // Seats are 420 wide at steps of 440, which leaves gaps of 20. The first starts at -60
            // and the last ends at 1680, so the bench runs past both sides of the picture.
            scene.Pencil.Part(Shape.Box(-60 + i * 440, 900, 420, 130, 34), seat, 14);
            for (int seam = 1; seam < 4; seam++) scene.Box(-60 + i * 440 + seam * 105, 916, 5, 100, seat.Shade.Fade(0.8f), 2);
        }
    }

    private static void DrawRooftop(Scenery scene)
    {
        DrawView(scene);
        Tint roof = Tint.Of("#c8705a").Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.5f : 0.2f);
        scene.Gradient(Shape.Polygon(new(0, 850), new(1600, 812), new(1600, 986), new(0, 986)), 812, 986, roof, roof.Shade);
        for (int row = 0; row < 4; row++)
        {
            for (int i = 0; i < 24; i++)
            {
                // Odd rows are shifted by 35, half a tile. The roof rises 38 over its 1600 units,
                // about 1.66 for each step of 70, and i * 1.6f keeps the tiles along that slope.
                float x = i * 70 + row % 2 * 35 - 20, y = 862 + row * 38 - i * 1.6f;
                scene.Pencil.Stroke(Shape.Arc(new Vector2(x, y), 34, 10, 160), roof.Line.Fade(0.35f), 4);
            }
        }
        // Drawn before the washing line, whose right end at (1386, 560) lies on the shaft.
        DrawChimney(scene, roof);
        scene.Line(scene.Hour.Near, 4, [new(-10, 420), new(640, 480), new(1386, 560)]);
        Tint[] washing = [Tint.White, Cars[1], Cars[0], Cars[4], Tint.White, Cars[3]];
        for (int i = 0; i < 6; i++)
        {
            // Each piece hangs 200 further right and 17 lower, to keep near the falling line: the
            // last is at (1060, 517). The washing needs as many colours as this loop has turns.
            float x = 60 + i * 200, y = 432 + i * 17;
            scene.Pencil.Part(
                Shape.Pieces(
                    [new(x, y), new(x + 100, y + 8)], [new(x + 100, y + 8), new(x + 116, y + 70), new(x + 102, y + 136)],
                    [new(x + 102, y + 136), new(x + 58, y + 122), new(x + 6, y + 132)],
                    [new(x + 6, y + 132), new(x + 16, y + 62), new(x, y)]),
                washing[i].Mix(scene.Hour.Far, 0.22f), 10);
            // The cloth's upper edge falls 8 over 100 units; the factor 0.09 lowers the second peg
            // by nearly as much, so both sit on the edge.
            foreach (float peg in new[] { 12f, 86 }) scene.Box(
                x + peg, y - 9 + peg * 0.09f, 8, 22, Tint.Of("#e8b06a").Mix(scene.Hour.Near, 0.2f), 2);
        }
    }

    private static void DrawChimney(Scenery scene, Tint roof)
    {
        Tint brick = roof.Mix(scene.Hour.Near, 0.15f);
        SKPath shaft = Shape.Box(1330, 560, 110, 290);
        scene.Fill(shaft, brick);
        scene.Pencil.Within(shaft, () =>
        {
            // Ten rows of three bricks: i % 3 is the column, i / 3 the row, and odd rows move by
            // half a step. Brick 4 is in row 1, column 1, at x = 1310 + 52 + 26 = 1388 and y =
            // 603. Rows overrun the shaft, and the clip cuts them.
            for (int i = 0; i < 30; i++) scene.Box(
                1310 + i % 3 * 52 + i / 3 % 2 * 26, 576 + i / 3 * 27, 46, 21, (scene.Chance(0.5f) ? brick.Light : brick.Shade).Fade(0.4f),
                3);
        });
        scene.Box(1330, 560, 30, 290, brick.Shade.Fade(0.6f));
        scene.Box(1316, 540, 138, 30, roof.Light.Mix(roof, 0.6f), 6);
        foreach (float x in new[] { 1338f, 1392 }) scene.Pencil.Tone(
            Shape.Box(x, 500, 40, 42, 7), Tint.Of("#e08a64").Mix(scene.Hour.Near, 0.25f), 7);
    }
}
