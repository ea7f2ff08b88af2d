/*
 * Draws what stands between the viewer and the people: three walls with an opening, and a table
 * and a mug. Each wall is a box larger than the picture with its window cut out by Op, and what is
 * painted Within that shape leaves the opening free. The rim follows after the wall, since it has
 * to cover the cut edge, and DrawGlint lays streaks on the glass of porthole and car. Colours
 * mostly go through Near or Lit first, which tie them to the scene.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>What people are seen through or lean on: sharp, since it stands as near to the viewer as they do.</summary>
internal static partial class Foreground
{
    /// <summary>The side of the ferry with a round window in it, seen from the water.</summary>
    private static void DrawPorthole(Scenery scene)
    {
        // The opening reaches from 302 to 1078 across and from 82 to 858 down. Ring, screws and
        // glint are all reckoned from these three numbers, while the stripes and the buoy have
        // fixed places and must be moved by hand.
        const float X = 690, Y = 470, Radius = 388;
        Tint hull = Lit(scene, Tint.Of("#3c5f96")), brass = Near(scene, Tint.Of("#e9b85a"));
        SKPath side = Shape.Box(-20, -20, 1640, 1030).Op(Shape.Oval(X, Y, Radius, Radius), SKPathOp.Difference);
        scene.Pencil.Within(side, () =>
        {
            scene.Gradient(side, 0, 986, hull.Light.Mix(hull, 0.7f), hull, hull.Shade);
            for (float y = -12; y < 990; y += 118)
            {
                scene.Box(-20, y, 1640, 4, hull.Shade.Shade.Fade(0.7f));
                scene.Box(-20, y + 4, 1640, 4, hull.Light.Fade(0.25f));
                // The rows start at -12 and lie 118 apart, so y % 3 runs 0, 1, 2 and shifts the
                // rivets by 0, 30 or 60. They line up again only in every third row.
                for (float x = 24 + y % 3 * 30; x < 1600; x += 96) scene.Pencil.Dot(new Vector2(x, y + 20), 5, hull.Shade.Shade.Fade(0.55f));
            }
            scene.Box(-20, 866, 1640, 30, Near(scene, Tint.Of("#ff6f9a")));
            scene.Box(-20, 900, 1640, 9, Near(scene, Tint.White));
        });
        DrawBuoy(scene, new Vector2(1360, 420));
        // Its shadow on the hull, then ring and screws.
        SKPath ring = Shape.Oval(X, Y, Radius + 52, Radius + 52).Op(Shape.Oval(X, Y, Radius - 6, Radius - 6), SKPathOp.Difference);
        scene.Fill(ring.Moved(0, 14), hull.Shade.Shade.Fade(0.6f));
        // The ring runs from radius 382 to 440 and so laps 6 units over the cut edge of the hull
        // at 388. The screws at 418 sit on it.
        scene.Pencil.Part(ring, brass, 10);
        scene.Pencil.Stroke(Shape.Oval(X, Y, Radius + 8, Radius + 8), brass.Shade, 5);
        for (int i = 0; i < 12; i++)
        {
            Vector2 at = new Vector2(X, Y) + Motifs.Way(i * 30 + 15) * (Radius + 30);
            scene.Pencil.Part(Shape.Oval(at.X, at.Y, 11, 11), brass.Light, 4);
            scene.Pencil.Stroke(Shape.Curve(at - new Vector2(6, 4), at + new Vector2(6, 4)), brass.Line, 2.5f);
        }
        DrawGlint(scene, Shape.Oval(X, Y, Radius - 8, Radius - 8), X - 190, Y);
    }

    private static void DrawBuoy(Scenery scene, Vector2 at)
    {
        Tint red = Near(scene, Tint.Of("#ff5f7c")), white = Near(scene, Tint.White);
        SKPath ring = Shape.Oval(at.X, at.Y, 138, 138).Op(Shape.Oval(at.X, at.Y, 74, 74), SKPathOp.Difference);
        scene.Fill(ring.Moved(6, 16), scene.Hour.Near.Shade.Fade(0.4f));
        scene.Pencil.Part(ring, white, 12);
        scene.Pencil.Within(ring, () =>
        {
            // Each wedge spans 46 degrees, from 22 to 68 and so on, and leaves 44 of white. Its
            // far side is straight and comes as near as 220 * cos 23°, about 202, to the middle,
            // still well outside the ring's 138, so the clip alone gives the round edge.
            for (int i = 0; i < 4; i++) scene.Pencil.Tone(
                Shape.Polygon(at, at + Motifs.Way(i * 90 + 22) * 220, at + Motifs.Way(i * 90 + 68) * 220), red, 9);
        });
        scene.Pencil.Stroke(Shape.Oval(at.X, at.Y, 146, 146), white.Shade, 7);
        // The ends at 60, 134 lie about 147 from the middle, right on the rope drawn at 146.
        scene.Line(white.Shade, 8, at + new Vector2(-60, -134), at + new Vector2(0, -250), at + new Vector2(60, -134));
        scene.Pencil.Dot(at + new Vector2(0, -250), 13, white.Shade.Shade);
    }

    /// <summary>The side of a cable car with its window.</summary>
    private static void DrawCar(Scenery scene)
    {
        // These are edges, not sizes: the pane is 1170 wide and 720 high.
        var pane = new SKRect(100, 70, 1270, 790);
        Tint shell = Tint.Of(scene.Hour.IsDark ? "#b9b2de" : "#fff1e0"), paint = Tint.Of(scene.Hour.IsDark ? "#d4506e" : "#ff6a55"), rubber = Near(scene, Tint.Of("#3d3a66"));
        SKPath glass = Shape.Box(pane.Left, pane.Top, pane.Width, pane.Height, 120), side = Shape.Box(-20, -20, 1640, 1030).Op(glass, SKPathOp.Difference);
        scene.Pencil.Within(side, () =>
        {
            scene.Gradient(side, 0, 986, shell, shell, shell.Shade);
            scene.Gradient(Shape.Pieces([new(-20, 850), new(700, 872), new(1640, 850)], [new(1640, 1010), new(-20, 1010)]), 850, 986, paint, paint.Shade);
            scene.Line(shell.Shade.Shade.Fade(0.6f), 5, new(1310, -20), new(1318, 480), new(1310, 1010));
            // The sky lies on the lacquer in soft bands.
            foreach ((float x, float wide) in new[] { (-120f, 210f), (150, 60), (1240, 150) }) scene.Fill(
                Shape.Polygon(new(x + 330, -20), new(x + 330 + wide, -20), new(x - 140 + wide, 1010), new(x - 140, 1010)), Tint.White.Fade(0.13f));
            for (float y = 40; y < 760; y += 90) scene.Pencil.Dot(new Vector2(1350, y), 7, shell.Shade.Shade.Fade(0.7f));
        });
        // The number of the line: a seven, and a handle for whoever jumps on.
        scene.Fill(Shape.Polygon(new(1400, 690), new(1500, 690), new(1460, 802), new(1428, 802), new(1462, 718), new(1400, 718)), paint);
        scene.Pencil.Part(Shape.Tube(new(1450, 200), new(1450, 520), 13, 13), Near(scene, Tint.Of("#ffd06a")), 6);
        foreach (float y in new[] { 210f, 510 }) scene.Pencil.Part(Shape.Oval(1450, y, 24, 24), rubber, 6);
        scene.Pencil.Stroke(glass, rubber.Shade, 46);
        scene.Pencil.Stroke(glass, rubber, 34);
        scene.Pencil.Stroke(Shape.Box(pane.Left - 12, pane.Top - 12, pane.Width + 24, pane.Height + 24, 130), rubber.Light.Fade(0.5f), 5);
        DrawGlint(scene, glass, 250, 400);
        // Only this one hour has the moon, whereas the colours above go by IsDark. It comes after
        // the glint and so lies over the streaks.
        if (scene.Hour == Hour.Of("night")) scene.Pencil.Within(glass, () =>
        {
            // The moon that everybody in there looks at shines through the middle of the window behind them.
            scene.Glow(new Vector2(912, 306), 330, Tint.Of("#fff0c0"), 0.5f);
            scene.Fill(Shape.Oval(912, 306, 72, 72), Tint.Of("#fff4cf").Fade(0.94f));
            foreach ((float x, float y, float size) in new[] { (893f, 285f, 15f), (934, 316, 18), (908, 342, 10) }) scene.Fill(Shape.Oval(x, y, size, size), Tint.Of("#e8d8a8").Fade(0.6f));
        });
    }

    /// <summary>A house wall with an open window, shutters and a box of flowers.</summary>
    private static void DrawWindow(Scenery scene)
    {
        var pane = new SKRect(390, 40, 1210, 800);
        Tint wall = Lit(scene, Tint.Of("#f2b89a")), wood = Near(scene, Tint.Of("#3f8f8a")), sill = Near(scene, Tint.Of("#fff0dc"));
        SKPath hole = Shape.Box(pane.Left, pane.Top, pane.Width, pane.Height, 18), side = Shape.Box(-20, -20, 1640, 1030).Op(hole, SKPathOp.Difference);
        scene.Pencil.Within(side, () =>
        {
            scene.Gradient(side, 0, 986, wall.Light.Mix(wall, 0.6f), wall, wall.Shade);
            for (int row = 0; row < 26; row++)
            {
                // Here and there the plaster has left the bricks.
                for (float x = -20 - row % 2 * 38; x < 1620; x += 76)
                {
                    // Two slow waves are added, so neighbours mostly agree and the bare bricks
                    // gather in patches. The sum lies between -2 and 2, and a higher limit than
                    // 1.05 bares fewer. Chance and Next are asked only for bare bricks, so another
                    // limit also changes how many numbers the scene hands out.
                    if (MathF.Sin(x * 0.011f + row * 0.31f) + MathF.Sin(row * 0.5f - x * 0.004f) > 1.05f) scene.Box(x, row * 39, 71, 34, (scene.Chance(0.4f) ? wall.Shade.Shade : wall.Shade).Fade(scene.Next(0.5f, 0.9f)), 6);
                }
            }
        });
        scene.Pencil.Stroke(hole, sill.Shade, 44);
        scene.Pencil.Stroke(hole, sill, 32);
        // The shutters cover 122 to 362 and 1242 to 1482, just clear of the frame, whose stroke
        // reaches from 368 to 1232.
        foreach (float x in new[] { 122f, 1242 })
        {
            SKPath shutter = Shape.Box(x, 24, 240, 800, 12);
            scene.Fill(shutter.Moved(12, 14), wall.Shade.Shade.Fade(0.5f));
            scene.Pencil.Part(shutter, wood, 10);
            for (float y = 66; y < 780; y += 44) scene.Pencil.Part(Shape.Box(x + 28, y, 184, 24, 6), wood.Light.Mix(wood, 0.6f), 6);
        }
        for (int i = 0; i < 70; i++)
        {
            // Ivy climbs on the right and over the window.
            float along = i / 69f;
            // Without the waves the stem starts at 1590, 1000 and is at the top, y 10, once along
            // passes 0.77. From 0.7 on it also bends to the left and ends at x 1230. Leaf 35 has
            // along 0.51, thus about 1544, 347. The sines only scatter the leaves about this line.
            Vector2 at = new(1590 - 90 * along - 900 * MathF.Max(0, along - 0.7f) + 26 * MathF.Sin(i * 1.9f), 1000 - 990 * MathF.Min(1, along * 1.3f) + 22 * MathF.Cos(i * 2.7f));
            scene.Fill(Motifs.Leaf(at + new Vector2(5, 9), 31, i * 67), wall.Shade.Shade.Fade(0.5f));
            scene.Fill(Motifs.Leaf(at, 31, i * 67), Near(scene, Tint.Of(i % 3 == 0 ? "#74c088" : i % 3 == 1 ? "#4fa676" : "#3a8a68")));
        }
        // The box comes before its plants, so that leaves and flowers hang over its upper edge at
        // 836.
        scene.Pencil.Part(Shape.Box(330, 836, 940, 130, 16), Near(scene, Tint.Of("#c8674e")), 12);
        for (int i = 0; i < 34; i++)
        {
            Vector2 root = new(350 + i * 27, 846 + i % 3 * 8);
            // The leaf turns between -140 and -40 degrees, 50 to either side of -90.
            scene.Fill(Motifs.Leaf(root - new Vector2(0, 26), 34, -90 + 50 * MathF.Sin(i * 1.7f)), Near(scene, Tint.Of(i % 2 == 0 ? "#4fae72" : "#3a8f68")));
        }
        Tint[] petals = [Tint.Of("#ff7fa8"), Tint.Of("#fff4e8"), Tint.Of("#ffc24a")];
        for (int i = 0; i < 13; i++)
        {
            Vector2 at = new(370 + i * 70, 806 + 26 * MathF.Sin(i * 2.3f));
            scene.Pencil.Part(Motifs.Flower(at, 27), Near(scene, petals[i % 3]), 5);
            scene.Pencil.Dot(at, 8, Tint.Of("#ffb83a"));
        }
    }

    /// <summary>A table right before the viewer, for elbows and cups.</summary>
    private static void DrawTable(Scenery scene, bool isDesk)
    {
        Tint wood = Near(scene, Tint.Of(isDesk ? "#8a6f9e" : "#b8744c"));
        SKPath top = Shape.Pieces([new(-40, 858), new(800, 836), new(1640, 858)], [new(1640, 1020), new(-40, 1020)]);
        // The same shape moved up by 10 leaves a thin band of shade above the edge of the table,
        // since the table itself covers the rest.
        scene.Fill(top.Moved(0, -10), scene.Hour.Near.Shade.Fade(0.3f));
        scene.Gradient(top, 836, 986, wood.Light, wood, wood.Shade);
        // The grain bows like the edge but flattens towards the viewer: the middle is 20 higher
        // than the ends in the first line and 16 in the last.
        for (int i = 0; i < 5; i++) scene.Line(wood.Shade.Fade(0.4f), 4, new(-40, 886 + i * 26), new(800, 866 + i * 27), new(1640, 886 + i * 26));
        if (!isDesk) return;
        foreach ((float x, float y, float turn) in new[] { (1130f, 905f, -14f), (1260, 930, 8), (190, 925, 18) })
        {
            // From the right: the sheet is turned, then pressed to half its height, then moved.
            // Pressed before it was turned, it would look like a narrow sheet standing up instead
            // of one lying on the desk.
            SKMatrix place = SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateScale(1, 0.5f)).PreConcat(SKMatrix.CreateRotationDegrees(turn));
            scene.Pencil.Part(Shape.Box(-92, -62, 184, 124, 6).Turned(place), Near(scene, Tint.Of("#fff6e6")), 5);
            // Sheet and writing share this matrix and are given around the sheet's middle. Each
            // line ends 13 earlier than the one above: 60, 47, 34, 21.
            for (int line = 0; line < 4; line++) scene.Pencil.Stroke(Shape.Curve(new(-66, -34 + line * 22), new(60 - line * 13, -34 + line * 22)).Turned(place), wood.Shade, 4);
        }
    }

    private static void DrawMug(Scenery scene, Vector2 foot, Tint glaze)
    {
        // The mug is toned here, so a caller passes the plain colour. Toned before, it would be
        // changed twice.
        glaze = Near(scene, glaze);
        scene.Pencil.Haze(foot + new Vector2(0, 12), 100, 22, scene.Hour.Near.Shade.Fade(0.6f));
        SKPath handle = Shape.Oval(foot.X + 62, foot.Y - 56, 34, 36);
        // The handle is a whole oval, and the body drawn afterwards hides its left part. The wider
        // stroke beneath leaves an outline of 3 on each side.
        scene.Pencil.Stroke(handle, glaze.Line, 20);
        scene.Pencil.Stroke(handle, glaze, 14);
        // The body hangs from foot: its rim is 118 above, its bottom 10 below. The last piece ends
        // where the first begins, which closes the outline.
        scene.Pencil.Part(Shape.Pieces(
            [foot + new Vector2(-62, -118), foot + new Vector2(62, -118)], [foot + new Vector2(62, -118), foot + new Vector2(56, -10), foot + new Vector2(36, 10)],
            [foot + new Vector2(-36, 10), foot + new Vector2(-56, -10), foot + new Vector2(-62, -118)]), glaze, 12);
        scene.Pencil.Part(Shape.Oval(foot.X, foot.Y - 118, 62, 15), Near(scene, Tint.Of("#7a4a30")), 4);
        for (int i = -1; i <= 1; i++) scene.Pencil.Brush(
            Tint.White.Fade(0.5f), 13, Taper.Both, foot + new Vector2(i * 28, -140), foot + new Vector2(i * 28 + 18, -186), foot + new Vector2(i * 28 - 10, -232), foot + new Vector2(i * 28 + 12, -282));
    }

    /// <summary>What glass throws back of the sky.</summary>
    private static void DrawGlint(Scenery scene, SKPath glass, float x, float y) => scene.Pencil.Within(glass, () =>
    {
        // x, y is the point about which the streaks lean, 130 to the right at the top and to the
        // left at the bottom. They are 74 and 26 wide with 30 between. They reach 500 up and down
        // from y, so glass that goes further would show their ends.
        foreach ((float from, float wide) in new[] { (0f, 74f), (104, 26) }) scene.Fill(
            Shape.Polygon(new(x + from + 130, y - 500), new(x + from + wide + 130, y - 500), new(x + from + wide - 130, y + 500), new(x + from - 130, y + 500)), Tint.White.Fade(0.1f));
    });
}
