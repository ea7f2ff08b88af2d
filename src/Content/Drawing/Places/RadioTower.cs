namespace Velmo.Content.Drawing;

/// <summary>The old radio tower: its platform over the town, and the room of the voices.</summary>
internal static class RadioTower
{
    public static readonly Place Platform = new(DrawPlatform, new Vector2(1160, 300), DrawRail);
    public static readonly Place Studio = new(DrawStudio, new Vector2(1130, 170), DrawDesk);

    private static void DrawPlatform(Scenery scene)
    {
        const float Horizon = 700;
        Sky.Draw(scene, Horizon, 1.3f, new Vector2(1160, 300));
        Sky.DrawHills(scene, Horizon, 110, 0.1f);
        Sea.Draw(scene, Horizon, 900, 1160);
        Town.DrawRow(scene, -10, 1620, 860, 78, 0.45f);
        Town.DrawRow(scene, -10, 1620, 950, 112, 0.68f);
        Tint steel = Tint.Of("#e0566a").Mix(scene.Hour.Near, 0.38f), white = Tint.White.Mix(scene.Hour.Far, 0.35f);
        for (int i = 0; i < 6; i++)
        {
            float y = 1000 - i * 190;
            scene.Line(steel, 15, [new(60 + i * 14, y), new(420 - i * 6, y - 190)]);
            scene.Line(steel, 15, [new(430 - i * 8, y), new(76 + i * 14, y - 190)]);
            scene.Line(i % 2 == 0 ? steel : white, 20, [new(50 + i * 14, y), new(440 - i * 8, y)]);
        }
        scene.Line(white, 30, [new(50, 1010), new(134, -20)]);
        scene.Line(white, 30, [new(440, 1010), new(392, -20)]);
        DrawDish(scene, new Vector2(470, 230), 96);
        for (int i = 1; i <= 5; i++) scene.Pencil.Stroke(
            Shape.Arc(new Vector2(500, 220), 70 + i * 92, -62, 82), Tint.White.Fade(0.42f - i * 0.065f), 7);
    }

    private static void DrawDish(Scenery scene, Vector2 at, float size)
    {
        Tint white = Tint.White.Mix(scene.Hour.Far, 0.18f);
        scene.Pencil.Part(
            Shape.Oval(at.X, at.Y, size * 0.55f, size).Turned(SkiaSharp.SKMatrix.CreateRotationDegrees(-24, at.X, at.Y)), white, 13);
        scene.Fill(
            Shape.Oval(at.X + 9, at.Y - 4, size * 0.4f, size * 0.8f).Turned(SkiaSharp.SKMatrix.CreateRotationDegrees(-24, at.X, at.Y)),
            white.Shade);
        scene.Line(scene.Hour.Near, 7, at, at + new Vector2(64, -28));
        scene.Pencil.Dot(at + new Vector2(64, -28), 12, Tint.Of("#ff5599"));
    }

    private static void DrawRail(Scenery scene)
    {
        Tint steel = Tint.Of("#e0566a").Mix(scene.Hour.Near, 0.25f);
        scene.Box(-10, 896, 1620, 20, steel, 9);
        scene.Box(-10, 950, 1620, 12, steel.Shade, 5);
        for (float x = 90; x < 1600; x += 210) scene.Box(x, 900, 18, 100, steel.Shade, 5);
    }

    private static void DrawStudio(Scenery scene)
    {
        Tint wall = Tint.Of("#5a5690").Mix(scene.Hour.Near, 0.3f);
        scene.Gradient(Shape.Box(0, 0, 1600, 986), 0, 986, wall, wall.Shade);
        for (int row = 0; row < 8; row++)
        {
            for (int i = 0; i < 14; i++) scene.Pencil.Tone(
                Shape.Box(i * 118 + 5, row * 118 + 5, 108, 108, 13), wall.Light.Mix(wall, 0.86f), 9);
        }
        SkiaSharp.SKPath pane = Shape.Box(620, 96, 780, 430, 36);
        scene.Pencil.Within(pane, () =>
        {
            scene.Gradient(pane, 96, 420, scene.Hour.Sky);
            if (scene.Hour.Sky[0].L < 0.35f)
            {
                for (int i = 0; i < 40; i++) scene.Pencil.Dot(
                    new Vector2(scene.Next(620, 1400), scene.Next(100, 360)), scene.Next(1, 3), Tint.White.Fade(0.8f));
            }
            Sky.DrawSun(scene, new Vector2(1130, 240));
            Sky.DrawCloud(scene, new Vector2(700, 260), 220, 0.7f);
            Town.DrawRow(scene, 600, 1420, 530, 96, 0.4f);
        });
        scene.Pencil.Stroke(pane, Tint.White.Mix(wall, 0.3f), 15);
        SkiaSharp.SKPath sign = Shape.Box(170, 118, 270, 96, 30);
        scene.Glow(new Vector2(305, 166), 290, Tint.Of("#ff5577"), 0.75f);
        scene.Pencil.Part(sign, Tint.Of("#ff4f78"), 8);
        for (int i = 0; i < 5; i++) scene.Fill(Motifs.NoteHead(new Vector2(213 + i * 46, 166), 15), Tint.White);
        for (int i = 0; i < 2; i++)
        {
            var at = new Vector2(170 + i * 270, 440);
            scene.Pencil.Part(Shape.Box(at.X - 92, at.Y - 140, 184, 290, 20), Tint.Of("#34325e"), 13);
            scene.Pencil.Part(Shape.Oval(at.X, at.Y + 56, 68, 68), Tint.Of("#5f5c98"), 11);
            scene.Pencil.Part(Shape.Oval(at.X, at.Y + 56, 26, 26), Tint.Of("#8d8ac8"), 7);
            scene.Pencil.Part(Shape.Oval(at.X, at.Y - 72, 37, 37), Tint.Of("#5f5c98"), 8);
        }
    }

    private static void DrawDesk(Scenery scene)
    {
        Tint desk = Tint.Of("#3a3768");
        scene.Gradient(
            Shape.Pieces([new(-10, 876), new(800, 850), new(1610, 876)], [new(1610, 1000), new(-10, 1000)]), 850, 986,
            desk.Light.Mix(desk, 0.72f), desk);
        Tint[] lights = [Tint.Of("#33ccbb"), Tint.Of("#ffcc33"), Tint.Of("#ff5599"), Tint.Of("#66aaff")];
        for (int i = 0; i < 30; i++)
        {
            float x = 30 + i * 53, y = 902 - 22 * MathF.Sin(i / 29f * MathF.PI);
            scene.Box(x, y, 7, 74, desk.Shade, 3);
            scene.Pencil.Part(Shape.Box(x - 9, y + scene.Next(4, 50), 25, 15, 4), Tint.Of("#d9d7f2"), 3);
            scene.Pencil.Dot(new Vector2(x + 27, y + 12), 5, lights[i % 4]);
        }
    }
}
