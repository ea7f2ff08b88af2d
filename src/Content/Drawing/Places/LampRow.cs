namespace Velmo.Content.Drawing;

/// <summary>The street of the lamplighters, and the cellar where they play.</summary>
internal static class LampRow
{
    public static readonly Place Street = new(DrawStreet, new Vector2(1190, 250), null);
    public static readonly Place Club = new(DrawClub, new Vector2(1090, 120), DrawTables);

    private static void DrawStreet(Scenery scene)
    {
        Sky.Draw(scene, 620, 0.8f, new Vector2(760, 210));
        Town.DrawRow(scene, 420, 1180, 640, 130, 0.3f);
        Town.DrawClockTower(scene, new Vector2(890, 640), 1.05f, 0.38f);
        foreach ((float x, float width, float top, float near) in new[] { (-20f, 300f, 130f, 0.72f), (
            280, 210, 260, 0.58f), (1110, 210, 250, 0.58f), (1320, 300, 100, 0.74f) })
            DrawHouse(scene, x, width, top, near);
        Tint stone = scene.Hour.Layer(0.82f);
        scene.Gradient(
            Shape.Polygon(new(0, 840), new(490, 690), new(1110, 690), new(1600, 840), new(1600, 986), new(0, 986)), 690, 986,
            stone.Mix(scene.Hour.Glow, 0.14f), stone.Shade);
        for (int row = 0; row < 9; row++)
        {
            float depth = row / 8f, y = 700 + 280 * depth * depth, size = 16 + 60 * depth;
            for (float x = 800 - size * 16 + row % 2 * size; x < 800 + size * 16; x += size * 2)
                scene.Fill(
                    Shape.Oval(x, y, size * 0.86f, size * 0.24f), scene.Chance(0.5f) ? stone.Light.Fade(0.16f) : stone.Line.Fade(0.18f));
        }
        Town.DrawLamp(scene, new Vector2(560, 720), 0.95f);
        Town.DrawLamp(scene, new Vector2(1190, 880), 2.05f);
        if (scene.Hour.Lit > 0.3f) scene.Glow(new Vector2(1190, 900), 330, scene.Hour.Glow, 0.5f);
        Ferry.DrawLights(scene, new Vector2(270, 250), new Vector2(1330, 200), 100, 10);
    }

    private static void DrawHouse(Scenery scene, float x, float width, float top, float near)
    {
        Tint wall = scene.Hour.Layer(near);
        scene.Box(x, top, width, 760, wall);
        scene.Fill(
            Shape.Polygon(new(x - 18, top + 4), new(x + width / 2, top - width * 0.42f), new(x + width + 18, top + 4)), wall.Shade.Shade);
        for (float y = top + 46; y < 640; y += 150)
        {
            for (int i = 0; i < 2; i++)
            {
                float left = x + width * (0.14f + i * 0.46f), wide = width * 0.26f;
                bool isLit = scene.Chance(scene.Hour.Lit + 0.1f);
                if (isLit) scene.Glow(new Vector2(left + wide / 2, y + 45), 120, scene.Hour.Glow, 0.4f);
                scene.Box(left - 7, y - 7, wide + 14, 104, wall.Shade, wide / 2);
                scene.Box(left, y, wide, 90, isLit ? scene.Hour.Glow : wall.Shade.Shade, wide / 2);
                scene.Box(left + wide / 2 - 2.5f, y, 5, 90, wall.Shade);
                scene.Box(left, y + 42, wide, 5, wall.Shade);
                scene.Box(left - 12, y + 92, wide + 24, 13, wall.Light.Mix(wall, 0.6f), 4);
                for (int k = 0; k < 4; k++) scene.Fill(
                    Shape.Oval(left + k * wide / 3, y + 88, 13, 11), Tint.Of(k % 2 == 0 ? "#d0506a" : "#4f9a6a").Mix(wall, 0.4f));
            }
        }
    }

    private static void DrawClub(Scenery scene)
    {
        Tint brick = Tint.Of("#7a3f58");
        scene.Gradient(Shape.Box(0, 0, 1600, 986), 0, 986, brick.Shade, brick, brick.Shade);
        for (int row = 0; row < 17; row++)
        {
            for (int i = -1; i < 14; i++)
            {
                if (scene.Chance(0.45f)) scene.Box(i * 124 + row % 2 * 62, row * 56, 116, 48, brick.Light.Fade(scene.Next(0.03f, 0.1f)), 6);
            }
        }
        foreach (float x in new[] { 60f, 900 })
        {
            SkiaSharp.SKPath arch = Shape.Pieces([
                new(x, 760), new(x, 330), new(x + 130, 130), new(x + 310, 76), new(x + 490, 130), new(x + 620, 330), new(x + 620, 760)]);
            scene.Gradient(arch, 76, 760, Tint.Of("#4a2c58"), Tint.Of("#8a4a6a"));
            scene.Pencil.Stroke(arch, brick.Light.Mix(brick, 0.5f), 24);
        }
        scene.Pencil.Part(
            Shape.Pieces(
                [new(80, 760), new(90, 420)], [new(90, 420), new(250, 380), new(330, 470), new(470, 480), new(620, 560)],
                [new(620, 560), new(620, 760)]),
            Tint.Of("#5a3a6c"), 20);
        scene.Box(80, 640, 470, 26, Tint.White, 4);
        for (int i = 0; i < 17; i++) scene.Box(98 + i * 27, 640, 12, 15, Tint.Of("#2c1c3c"));
        for (int i = 0; i < 5; i++)
        {
            var at = new Vector2(110 + i * 345, 120 + i % 2 * 44);
            scene.Line(Tint.Of("#2c1c3c"), 5, new Vector2(at.X, 0), at);
            scene.Fill(
                Shape.Pieces([new(at.X - 44, at.Y + 40), new(at.X - 20, at.Y + 4), new(at.X + 20, at.Y + 4), new(at.X + 44, at.Y + 40)]),
                Tint.Of("#ffb83a"));
            scene.Glow(at + new Vector2(0, 42), 230, Tint.Of("#ffc46a"), 0.7f);
        }
        scene.Beam(new Vector2(1090, 0), new Vector2(820, 940), 330, Tint.Of("#ffd890"), 0.2f);
        Ferry.DrawPlanks(scene, 800, Tint.Of("#8a5048"));
        scene.Glow(new Vector2(800, 880), 520, Tint.Of("#ffc46a"), 0.35f);
    }

    private static void DrawTables(Scenery scene)
    {
        foreach (float x in new[] { 120f, 1450 })
        {
            scene.Pencil.Part(Shape.Oval(x, 960, 210, 46), Tint.Of("#5a2f4c"), 9);
            scene.Box(x - 15, 880, 30, 56, Tint.Of("#ffe6b0"), 9);
            scene.Glow(new Vector2(x, 870), 150, Tint.Of("#ffc46a"), 0.9f);
            scene.Fill(Motifs.Drop(new Vector2(x, 862), 18), Tint.Of("#fff3c4"));
        }
    }
}
