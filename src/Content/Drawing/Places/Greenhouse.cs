namespace Velmo.Content.Drawing;

/// <summary>The floating greenhouse, from inside and out.</summary>
internal static class Greenhouse
{
    public static readonly Place Inside = new(DrawInside, new Vector2(1120, 190), DrawBeds);
    public static readonly Place Float = new(DrawFloat, new Vector2(300, 260), DrawBeds);

    private static Tint Green(Scenery scene, float near) => Tint.Of("#5fb87c").Mix(
        scene.Hour.Near, scene.Hour.Sky[0].L < 0.4f ? 0.5f : 0.12f).Mix(scene.Hour.Far, 0.4f * (1 - near));

    private static void DrawInside(Scenery scene)
    {
        const float Horizon = 600;
        Sky.Draw(scene, Horizon, 1, new Vector2(1120, 220));
        Sea.Draw(scene, Horizon, 860, 1120);
        Sea.DrawFerry(scene, new Vector2(260, 640), 0.8f);
        for (int i = 0; i < 10; i++) Plants.DrawBush(scene, new Vector2(i * 176, 800), scene.Next(170, 270), Green(scene, 0.25f), false);

        Tint iron = Tint.White.Mix(scene.Hour.Far, 0.25f);
        foreach (float x in new[] { -400f, 0, 400, 800, 1200, 1600 }) scene.Line(
            iron, 13, [new(x, 820), new(x + (800 - x) * 0.12f, 400), new(800 + (x - 800) * 0.35f, 0)]);
        foreach ((float y, float bow) in new[] { (330f, 46f), (560, 24) }) scene.Line(
            iron, 9, [new(-10, y + bow), new(800, y - bow), new(1610, y + bow)]);
        // Panes catch the light here and there.
        for (int i = 0; i < 7; i++)
        {
            float x = scene.Next(0, 1500), y = scene.Next(40, 460);
            scene.Fill(Shape.Polygon(new(x, y), new(x + 46, y), new(x - 52, y + 190), new(x - 98, y + 190)), Tint.White.Fade(0.2f));
        }
        for (int i = 0; i < 9; i++)
        {
            float x = i * 190 + scene.Next(-40, 40), length = scene.Next(120, 270);
            Plants.DrawFrond(
                scene, new Vector2(x, -20), new Vector2(x + scene.Next(-30, 30), length * 0.6f),
                new Vector2(x + scene.Next(-80, 80), length), 34, Green(scene, 0.6f));
        }
        foreach (float x in new[] { 130f, 1440 })
        {
            scene.Line(scene.Hour.Near, 4, [new(x - 52, 290), new(x, 60), new(x + 52, 290)]);
            Plants.DrawBush(scene, new Vector2(x, 310), 150, Green(scene, 0.8f), true);
            scene.Pencil.Part(
                Shape.Pieces(
                    [new(x - 62, 288), new(x + 62, 288)],
                    [new(x + 62, 288), new(x + 36, 356), new(x, 368), new(x - 36, 356), new(x - 62, 288)]),
                Tint.Of("#d9805a").Mix(scene.Hour.Near, 0.2f), 12);
        }
        Ferry.DrawPlanks(scene, 856, Tint.Of("#d8b48a"));
    }

    private static void DrawFloat(Scenery scene)
    {
        const float Horizon = 560;
        Sky.Draw(scene, Horizon, 1.2f, new Vector2(300, 300));
        Sky.DrawHills(scene, Horizon, 110, 0.1f);
        Town.DrawRow(scene, 0, 420, Horizon + 3, 66, 0.3f);
        Sea.Draw(scene, Horizon, Scenery.Height, 300);
        Sea.DrawSailboat(scene, new Vector2(170, 640), 0.85f, scene.Hour.Sky[^1].Light);

        var middle = new Vector2(1130, 690);
        Tint glass = Tint.Of("#dff7ee").Mix(scene.Hour.Sky[1], 0.35f), iron = Tint.White.Mix(scene.Hour.Far, 0.12f);
        SkiaSharp.SKPath dome = Shape.Pieces([
            new(middle.X - 350, middle.Y), new(middle.X - 322, middle.Y - 180), new(middle.X - 190, middle.Y - 330),
            new(middle.X, middle.Y - 390), new(middle.X + 190, middle.Y - 330), new(middle.X + 322, middle.Y - 180),
            new(middle.X + 350, middle.Y)]);
        scene.Fill(dome, glass.Fade(0.72f));
        scene.Pencil.Within(dome, () =>
        {
            if (scene.Hour.Lit > 0.3f) scene.Glow(middle - new Vector2(0, 110), 420, scene.Hour.Glow, 0.7f);
            for (int i = 0; i < 9; i++) Plants.DrawBush(
                scene, new Vector2(middle.X - 330 + i * 82, middle.Y + 8), scene.Next(140, 290), Green(scene, 0.6f), true);
            foreach (float x in new[] { -220f, -75, 75, 220 }) scene.Line(
                iron, 10, [new(middle.X + x * 1.3f, middle.Y), new(middle.X + x * 1.1f, middle.Y - 210), new(middle.X, middle.Y - 394)]);
            foreach (float y in new[] { 130f, 255 }) scene.Line(
                iron, 8,
                [new(middle.X - 360, middle.Y - y + 18), new(middle.X, middle.Y - y - 8), new(middle.X + 360, middle.Y - y + 18)]);
        });
        scene.Pencil.Stroke(dome, iron, 14);
        scene.Fill(Motifs.Flower(middle - new Vector2(0, 420), 30), Tint.Of("#ff88aa"));
        scene.Box(middle.X - 420, middle.Y - 4, 840, 40, Tint.Of("#c9966a").Mix(scene.Hour.Near, 0.2f), 10);
        foreach (float x in new[] { -370f, -185, 0, 185, 370 }) scene.Box(
            middle.X + x - 46, middle.Y + 30, 92, 40, Tint.Of("#5a86b8").Mix(scene.Hour.Near, 0.2f), 18);
        Ferry.DrawPlanks(scene, 880, Tint.Of("#d8b48a"));
    }

    private static void DrawBeds(Scenery scene)
    {
        for (int i = 0; i < 6; i++)
        {
            float x = i < 3 ? -30 + i * 105 : 1290 + (i - 3) * 150;
            Plants.DrawBush(scene, new Vector2(x, 1030), scene.Next(200, 300), Green(scene, 1), true);
        }
    }
}
