/*
 * Paints the front row of the street. PaintRow is the entry: it draws the stepped lane, then the
 * terrace wall, then each plan in Houses, with Front as their common foot line. The lane and the
 * wall fill gaps between houses, so the house positions, LaneLeft and LaneRight, and the terrace
 * edges have to agree. PaintLane leaves windows and lamps to PaintSide and PaintWallLamp, which
 * draw each glass and add the same outline to the LightBook.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Street;

/// <content>The houses of the street, the steps between them, and the wall of the terrace.</content>
internal static partial class StreetArea
{
    private const float LaneLeft = 650, LaneRight = 900;

    /// <summary>
    /// Plans run from left to right, and x plus width gives the next x, as in 190 + 270 = 460. Two
    /// gaps remain: 650 to 900 for the lane and 1420 to 2300 for the terrace. Moving a house beside
    /// a gap means changing the matching constants too.
    /// </summary>
    private static readonly HousePlan[] Houses =
    [
        new(-40, 230, 2, Gable.Steps, GroundFloor.Home, "#ffd8ac", "#a9689a", "#c9506f"),
        new(190, 270, 1, Gable.Hip, GroundFloor.Cafe, "#f4b79c", "#b8607c", "#8a6ac4"),
        new(460, 190, 2, Gable.Plain, GroundFloor.Door, "#c8dcd0", "#6f78bc", "#e08a4a"),
        new(900, 300, 2, Gable.Bell, GroundFloor.Records, "#ffcf9a", "#c9707a", "#3f9a9a"),
        new(1200, 220, 1, Gable.Terrace, GroundFloor.Flowers, "#f7c3cf", "#c9707a", "#5f9f6f"),
        new(2300, 400, 1, Gable.Lantern, GroundFloor.Lamps, "#cfd0f0", "#4f5aa0", "#d9973a"),
        new(2700, 250, 2, Gable.Hip, GroundFloor.Home, "#ffe2b4", "#c9707a", "#4a7fc0"),
        new(2950, 190, 1, Gable.Terrace, GroundFloor.Arch, "#f4bda6", "#a9689a", "#e0567f"),
        new(3140, 290, 2, Gable.Bell, GroundFloor.Cafe, "#c4d8ea", "#7f7cc0", "#e0705f"),
        new(3430, 230, 1, Gable.Plain, GroundFloor.Door, "#ffd2b8", "#a9689a", "#2fa39a"),
    ];

    private static void PaintRow(Scenery scene, LightBook lights)
    {
        PaintLane(scene, lights);
        PaintWall(scene);
        // Houses come last, so they lie over the ends of the rail, which reaches 4 beyond the
        // terrace on both sides.
        foreach (HousePlan house in Houses) TownHouse.Draw(scene, lights, house, Front);
    }

    /// <summary>Steps climb between two houses and grow narrow; at each turn burns a lamp.</summary>
    private static void PaintLane(Scenery scene, LightBook lights)
    {
        const int Steps = 22;
        // The two vectors below hold pairs of x positions, not points: X is the left edge of the
        // lane and Y the right one. The lane is 250 wide at its foot and 816 - 736 = 80 at its
        // top.
        const float Top = 452;
        (Vector2 low, Vector2 high) = (new(LaneLeft, LaneRight), new(LaneLeft + 86, LaneRight - 84));
        Tint left = Tint.Of("#d7b9c4"), right = Tint.Of("#b79ac4");
        // Walls of the houses on both sides, and of those farther up.
        scene.Gradient(Shape.Polygon(new(low.X, Front), new(low.X, 96), new(high.X, 250), new(high.X, Top)), 96, Front, left.Light, left);
        scene.Gradient(Shape.Polygon(new(low.Y, Front), new(low.Y, 30), new(high.Y, 230), new(high.Y, Top)), 30, Front, right, right.Shade);
        PaintSide(scene, lights, low.X, high.X, 0.3f);
        PaintSide(scene, lights, low.Y, high.Y, 0.55f);
        // Runs from the far end to the near one: share is 1 at the top step and 1/22 at the last,
        // whose next is 0, so the stair ends exactly at Front.
        for (int i = 0; i < Steps; i++)
        {
            float share = 1 - i / (float)Steps, next = 1 - (i + 1f) / Steps;
            (float y, float nextY) = (float.Lerp(Front, Top, MathF.Pow(share, 0.8f)), float.Lerp(Front, Top, MathF.Pow(next, 0.8f)));
            (float x0, float x1) = (float.Lerp(low.X, high.X, share), float.Lerp(low.Y, high.Y, share));
            Tint stone = Tint.Of(i % 2 == 0 ? "#f2dccb" : "#eacfc6");
            // The power of 0.8 makes near steps taller, from about 11 at the top to about 25 at
            // the foot. The extra pixel of height closes the seam, and the next step is painted
            // over it.
            scene.Box(x0, y, x1 - x0, nextY - y + 1, stone.Shade.Mix(stone, 0.35f));
            scene.Box(x0, y, x1 - x0, (nextY - y) * 0.45f, stone.Light.Mix(stone, 0.4f));
        }

        foreach ((float x, float y, float size) in ((float, float, float)[])[(high.X - 8, 372, 0.7f), (low.X + 30, 540, 1), (low.Y - 34, 480, 0.9f)]) PaintWallLamp(scene, lights, x, y, size);
        foreach ((float share, int side) in ((float, int)[])[(0.05f, 0), (0.3f, 1), (0.55f, 0), (0.75f, 1)])
        {
            // Uses the same curve as the steps, so a pot keeps its place on the stair when Top or
            // the power changes in both. The 18 moves it inward from the edge of the lane.
            float x = side == 0 ? float.Lerp(low.X, high.X, share) + 18 : float.Lerp(low.Y, high.Y, share) - 18, y = float.Lerp(Front, Top, MathF.Pow(share, 0.8f));
            Plants.DrawBush(scene, new Vector2(x, y - 16 * (1 - share * 0.6f)), 62 * (1 - share * 0.6f), Tint.Of("#5fae86"));
            // Painted after the bush to cover its lower part. Pots shrink less with distance than
            // bushes do: at share 0.75 the factors are 0.625 and 0.55.
            scene.Box(x - 13 * (1 - share * 0.5f), y - 18 * (1 - share * 0.5f), 26 * (1 - share * 0.5f), 20 * (1 - share * 0.5f), Tint.Of("#d98a68"), 3);
        }
    }

    /// <summary>Windows of a wall that runs away from the viewer.</summary>
    private static void PaintSide(Scenery scene, LightBook lights, float near, float far, float dark)
    {
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 2; column++)
            {
                float a = 0.2f + column * 0.42f, b = a + 0.2f, high = 190 + row * 130, tall = 70;
                // On slants the pane: at share 0.2 a height of 190 becomes 215 and one of 520
                // becomes 512. Every height would reach 440 at share 2, which is the vanishing
                // point of this wall.
                SKPath pane = Shape.Polygon(On(a, high), On(b, high), On(b, high + tall), On(a, high + tall));
                scene.Pencil.Stroke(pane, Tint.White.Fade(0.8f), 6);
                scene.Fill(pane, Tint.Of("#7f93c8").Mix(Tint.Of("#5a5a9a"), dark));
                lights.Add(pane, halo: 12);
            }
        }

        // All lines of the wall run to one point.
        Vector2 On(float share, float y) => new(float.Lerp(near, far, share), float.Lerp(y, 440, share * 0.5f));
    }

    /// <summary>
    /// The point (x, y) is the middle of the glass, and size scales every offset and line width
    /// from there.
    /// </summary>
    private static void PaintWallLamp(Scenery scene, LightBook lights, float x, float y, float size)
    {
        scene.Line(Iron, 4 * size, new(x, y - 40 * size), new(x, y - 18 * size));
        SKPath pane = Shape.Polygon(new(x - 10 * size, y + 18 * size), new(x - 15 * size, y - 18 * size), new(x + 15 * size, y - 18 * size), new(x + 10 * size, y + 18 * size));
        scene.Fill(pane, Tint.Of("#fff1c8"));
        scene.Fill(Shape.Polygon(new(x - 20 * size, y - 17 * size), new(x, y - 36 * size), new(x + 20 * size, y - 17 * size)), Iron);
        lights.Add(pane, Tint.Of("#ffcf7a"), 0.12f, 30 * size, 1);
    }

    /// <summary>A low wall with round posts. Behind it the street ends in air.</summary>
    private static void PaintWall(Scenery scene)
    {
        const float Rail = 664, Post = 62;
        Tint stone = Tint.Of("#f7e6da"), shade = Tint.Of("#cfb2c0");
        // Balusters go first because the base and the rail each overlap their ends by 4: they span
        // 678 to 736, while the rail ends at 682 and the base begins at 732.
        for (float x = TerraceLeft + 20; x < TerraceRight; x += 31)
        {
            SKPath baluster = Shape.Pieces(
                [new(x - 5, Rail + 14), new(x - 5, Rail + 26), new(x - 11, Rail + 46), new(x - 5, Front - 16)], [new(x - 5, Front - 16), new(x + 5, Front - 16)],
                [new(x + 5, Front - 16), new(x + 11, Rail + 46), new(x + 5, Rail + 26), new(x + 5, Rail + 14)], [new(x + 5, Rail + 14), new(x - 5, Rail + 14)]);
            scene.GradientAcross(baluster, x - 10, x + 10, stone, shade);
        }

        scene.Gradient(Shape.Box(TerraceLeft, Front - 20, TerraceRight - TerraceLeft, 34, 3), Front - 20, Front + 14, stone, shade);
        scene.Gradient(Shape.Box(TerraceLeft - 4, Rail, TerraceRight - TerraceLeft + 8, 18, 4), Rail, Rail + 18, Tint.White, stone);
        scene.Box(TerraceLeft, Rail + 18, TerraceRight - TerraceLeft, 5, shade.Fade(0.7f));
        // Gives five posts, from x = 1464 to 2256. They are painted over rail and balusters, so
        // the two spacings, 198 and 31, need not match.
        for (float x = TerraceLeft + 44; x < TerraceRight; x += 198)
        {
            // The height ends the post at Front + 14, level with the lower edge of the base.
            scene.Pencil.Tone(Shape.Box(x - Post / 2, Rail - 10, Post, Front - Rail + 24, 4), stone, 9);
            scene.Box(x - Post / 2 - 6, Rail - 18, Post + 12, 14, Tint.White, 4);
            // A brass note head on each.
            scene.Pencil.Tone(Motifs.NoteHead(new Vector2(x, Rail + 44), 14), Tint.Of("#f0b95a"), 3);
        }
    }
}
