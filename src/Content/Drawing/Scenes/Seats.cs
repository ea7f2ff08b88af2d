/*
 * Paints what somebody sits on before that person is painted, so the body covers it. Draw takes
 * height and unit from the sitter's marks and picks a painter by name: wall, roof, sand and swing
 * follow the sitter's place, while cloud and meadow fill the whole scene. DrawLantern is called
 * after it and returns the flame, which ScenePainter then uses as the lamp. Wall, roof, meadow,
 * sand and cloud take shared random numbers, so taking more or fewer moves whatever is scattered
 * later.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws what people sit on, right behind them.</summary>
internal static class Seats
{
    /// <param name="marks">Of whoever sits in front.</param>
    public static void Draw(Scenery scene, string kind, FigureMarks marks)
    {
        // The surface lies a little above the seat mark, so the body sinks into it. With a scale
        // of 200 and the mark at 700, top is 688 and a unit is 2.
        float top = marks.Seat.Y - marks.Scale * 0.06f, unit = marks.Scale / 100;
        switch (kind)
        {
            case "wall": Wall(scene, top, unit, Tint.Of("#8d7fae")); break;
            case "roof": Roof(scene, top, unit); break;
            case "meadow": Meadow(scene, unit); break;
            case "sand": Sand(scene, top, unit); break;
            case "cloud": Cloud(scene); break;
            // Returns at once, since a hanging board has no ground for the shadow below.
            case "swing": Swing(scene, marks, unit); return;
            default: throw new InvalidDataException($"Nobody can sit on \"{kind}\".");
        }
        // Whoever sits there keeps the light off.
        scene.Pencil.Haze(new Vector2(marks.Seat.X, top + unit * 10), unit * 85, unit * 13, scene.Hour.Near.Shade.Fade(0.5f));
    }

    private static void Sand(Scenery scene, float top, float unit)
    {
        Tint sand = Tint.Of("#f2d3a4").Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.5f : 0.12f);
        SKPath dune = Shape.Pieces([new(-200, top + unit * 10), new(500, top - unit * 4), new(1100, top + unit * 6), new(1800, top - unit * 8)], [new(1800, 1400), new(-200, 1400)]);
        scene.Gradient(dune, top, top + unit * 200, sand.Light, sand, sand.Shade);
        // The specks begin 16 units below top, while the points of the dune's edge go down to 10
        // at most, so none lies in the air.
        for (int i = 0; i < 60; i++) scene.Pencil.Dot(new Vector2(scene.Next(0, 1600), top + unit * scene.Next(16, 120)), unit * scene.Next(0.5f, 1.4f), (scene.Chance(0.5f) ? sand.Shade : Tint.White).Fade(0.7f));
    }

    /// <summary>A soft bed of clouds from edge to edge, as one sees it from above.</summary>
    private static void Cloud(Scenery scene)
    {
        Tint air = scene.Hour.Cloud;
        scene.Gradient(Shape.Box(-200, -200, 2000, 1400), 0, 986, scene.Hour.Sky[1].Mix(air, 0.4f), air);
        for (int row = 0; row < 7; row++)
        {
            float y = -40 + row * 158;
            // The box closes the gaps between bumps, whose centres can be 190 apart. Joined into
            // one shape, they share one gradient without seams. The next row starts 158 lower and
            // covers all but the upper strip of this one.
            var bumps = new List<SKPath> { Shape.Box(-60, y + 60, 1720, 1100) };
            for (float x = -60; x < 1700; x += scene.Next(110, 190)) bumps.Add(Shape.Oval(x, y + 70, scene.Next(90, 150), scene.Next(60, 110)));
            scene.Gradient(Shape.Union(bumps), y - 30, y + 240, air.Light.Light, air.Mix(scene.Hour.Sky[2], 0.3f), scene.Hour.Sky[1].Mix(air, 0.4f));
        }
    }

    /// <summary>A board on two ropes, which hands hold on to. It hangs as the hands are held.</summary>
    private static void Swing(Scenery scene, FigureMarks marks, float unit)
    {
        // Down is along turned by a quarter: grips at (700, 400) and (900, 400) give (1, 0) and so
        // (0, 1). The right grip has to lie to the right of the left one, or the board would hang
        // upwards.
        Vector2 along = Vector2.Normalize(marks.RightGrip - marks.LeftGrip), down = new Vector2(-along.Y, along.X) * PropPainter.SwingRope * unit;
        Vector2 left = marks.LeftGrip + down - along * unit * 13, right = marks.RightGrip + down + along * unit * 13, thick = down * 0.09f;
        SKPath board = Shape.Polygon(left - thick * 0.5f, right - thick * 0.5f, right + along * unit * 3 + thick * 0.7f, left - along * unit * 3 + thick * 0.7f);
        scene.Pencil.Part(board, Tint.Of("#c88a58").Mix(scene.Hour.Near, 0.25f), unit * 3);
    }

    /// <returns>Its flame.</returns>
    public static Vector2 DrawLantern(Scenery scene, float x, FigureMarks marks)
    {
        // The lantern that people carry hangs 61 units below the hand.
        float unit = marks.Scale / 100 * 1.25f, foot = marks.Seat.Y + marks.Scale * 0.04f;
        // With a scale of 200 and the seat at 700, a unit is 2.5, the foot stands at 708, the
        // flame at 663 and the hand's point, where the drawing starts, at 555.5. The 18 here has
        // to match the flame within the drawn lantern.
        var flame = new Vector2(x, foot - 18 * unit);
        scene.Glow(flame, marks.Scale * 3.4f, scene.Hour.Glow, 0.5f);
        scene.Pencil.Haze(new Vector2(x, foot + unit * 3), marks.Scale * 1.9f, marks.Scale * 0.16f, scene.Hour.Glow.Fade(0.75f));
        scene.Pencil.Haze(new Vector2(x, foot + unit * 2), marks.Scale * 0.34f, marks.Scale * 0.06f, scene.Hour.Near.Shade.Fade(0.8f));
        // The prop is drawn in its own units from the hand down; the restore brings back the
        // scene's coordinates, in which the last glow and the returned flame are given.
        scene.Canvas.Save();
        scene.Canvas.Translate(x, foot - 61 * unit);
        scene.Canvas.Scale(unit);
        new PropPainter(scene.Pencil).Draw("lantern", default, 0, 1, default);
        scene.Canvas.Restore();
        scene.Glow(flame, marks.Scale * 0.8f, Tint.Of("#fff0b8"), 0.9f);
        return flame;
    }

    /// <summary>A ledge that the sky lights, and courses of old stones below it.</summary>
    private static void Wall(Scenery scene, float top, float unit, Tint stone)
    {
        stone = stone.Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.62f : 0.4f);
        Tint ledge = stone.Light.Mix(scene.Hour.Glow, 0.25f).Mix(stone, scene.Hour.IsDark ? 0.45f : 0.2f);
        float thick = unit * 17;
        scene.Gradient(Shape.Box(-200, top, 2000, 1200), top, top + unit * 190, stone, stone.Shade.Shade);
        for (int row = 0; row < 9; row++)
        {
            float tall = unit * 21, y = top + thick * 2 + row * tall;
            // Odd courses start 30 units further left, so joints do not line up. The step is the
            // random width of the stone just laid, hence its place in the body; a unit of zero
            // would never reach the end.
            for (float x = -200 - row % 2 * unit * 30; x < 1800;)
            {
                float wide = unit * scene.Next(38, 70);
                scene.Fill(Shape.Box(x, y, wide - unit * 2.2f, tall - unit * 2.2f, unit * 3), (scene.Chance(0.5f) ? stone.Light : stone.Line).Fade(scene.Next(0.05f, 0.17f)));
                x += wide;
            }
        }
        scene.Gradient(Shape.Box(-200, top, 2000, thick), top, top + thick, ledge, ledge.Mix(stone, 0.35f));
        scene.Gradient(Shape.Box(-200, top + thick, 2000, thick * 0.8f), top + thick, top + thick * 1.8f, stone.Mix(ledge, 0.35f), stone);
        // The ledge's shadow comes after the stones because it reaches 1.6 units over the first
        // course.
        scene.Box(-200, top + thick * 1.8f, 2000, unit * 5, stone.Shade.Shade.Fade(0.7f));
        for (float x = unit * 20; x < 1700; x += unit * scene.Next(90, 150)) scene.Line(
            stone.Shade.Fade(0.7f), unit * 1.1f, new(x, top), new(x + unit * 3, top + thick), new(x + unit * 3, top + thick * 1.8f));
    }

    /// <summary>Rows of round tiles.</summary>
    private static void Roof(Scenery scene, float top, float unit)
    {
        Tint tile = Tint.Of("#c8674e").Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.55f : 0.3f);
        scene.Gradient(Shape.Box(-200, top, 2000, 1200), top, top + unit * 220, tile.Mix(scene.Hour.Glow, 0.15f), tile.Shade);
        // Goes from the lowest row up, so that each covers the top of the one below. Row 0 is 34
        // units tall and row 1 starts at 20.6, which hides 13.4 of it. Steps and tiles grow
        // downwards, as the roof comes nearer.
        for (int row = 8; row >= 0; row--)
        {
            // Each row lies on the next one below it.
            float wide = unit * (25 + row * 2), tall = unit * (34 + row * 2), y = top + unit * (row * 20 + row * row * 0.6f);
            for (float x = -200 - row % 2 * wide / 2; x < 1800; x += wide)
            {
                SKPath round = Shape.Pieces(
                    [new(x, y), new(x + wide, y)], [new(x + wide, y + tall * 0.55f), new(x + wide * 0.82f, y + tall * 0.88f), new(x + wide / 2, y + tall), new(x + wide * 0.18f, y + tall * 0.88f), new(x, y + tall * 0.55f)]);
                // The outline goes first, and the fill then hides its inner half.
                scene.Pencil.Stroke(round, tile.Line.Fade(0.55f), unit * 1.6f);
                scene.Gradient(round, y, y + tall, tile.Shade, tile.Mix(scene.Chance(0.5f) ? tile.Light : tile.Shade, scene.Next(0.05f, 0.3f)));
            }
        }
        // The ridge comes last and hides the straight upper edge of the first row; its tiles are
        // 54 units wide at steps of 52, so they overlap.
        for (float x = -200; x < 1800; x += unit * 52) scene.Pencil.Part(Shape.Box(x, top - unit * 6, unit * 54, unit * 15, unit * 7), tile.Light.Mix(tile, 0.6f), unit * 3);
    }

    /// <summary>Grass with flowers up to the upper edge, as one sees it from above.</summary>
    private static void Meadow(Scenery scene, float unit)
    {
        Tint grass = Tint.Of("#5fae6c").Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.5f : 0.16f);
        scene.Gradient(Shape.Box(-200, -200, 2000, 1400), -100, 1000, grass.Mix(scene.Hour.Glow, 0.35f), grass, grass.Shade);
        var blooms = new List<(Vector2 At, float Size, float Near)>();
        Tint[] petals = [Tint.Of("#fff4f8"), Tint.Of("#ff9fc0"), Tint.Of("#ffd76a"), Tint.Of("#b9a4ff")];
        for (int row = 0; row < 26; row++)
        {
            // Rows lower down are nearer, with bigger leaves that stand further apart: row 0 has
            // size 7 units at y -40, row 13 about 11 at 516, and row 25 has 15 at 1030.
            float near = row / 25f, size = unit * float.Lerp(7, 15, near), y = -40 + 1070 * near;
            for (float x = -60 + scene.Next(0, 40); x < 1660; x += size * 2.1f)
            {
                var root = new Vector2(x + scene.Next(-12, 12), y + scene.Next(-16, 16));
                foreach (float turn in new[] { -140f, -100, -62 }) scene.Fill(
                    Motifs.Leaf(root + Motifs.Way(turn) * size * 0.9f, size, turn + scene.Next(-14, 14)), grass.Mix(scene.Chance(0.5f) ? grass.Light : grass.Shade, scene.Next(0.1f, 0.5f)));
                if (scene.Chance(0.3f)) blooms.Add((root - new Vector2(0, size * 1.3f), size * 0.7f, near));
            }
        }
        // No leaf lies on them.
        foreach ((Vector2 bloom, float size, float near) in blooms)
        {
            // The cast cuts off the fraction, so a bound just below 4 gives 0 to 3. It has to
            // change with the number of petal colours.
            Tint petal = petals[(int)scene.Next(0, 3.99f)];
            scene.Fill(Motifs.Flower(bloom + new Vector2(1, 3), size * 1.06f), grass.Shade.Fade(0.6f));
            scene.Fill(Motifs.Flower(bloom, size), petal.Mix(scene.Hour.Near, 0.1f * (1 - near)));
            scene.Pencil.Dot(bloom, size * 0.29f, Tint.Of("#ffb83a"));
        }
    }
}
