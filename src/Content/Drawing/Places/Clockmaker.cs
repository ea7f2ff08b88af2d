namespace Velmo.Content.Drawing;

/// <summary>The clockmaker's workshop, and the loft behind the town's clock.</summary>
internal static class Clockmaker
{
    private static readonly Tint Gold = Tint.Of("#e0b05a");

    public static readonly Place Workshop = new(DrawWorkshop, new Vector2(1180, 260), DrawBench);
    public static readonly Place BehindTheFace = new(DrawFace, new Vector2(1010, 380), null);

    private static void DrawWorkshop(Scenery scene)
    {
        bool isDark = scene.Hour.Sky[0].L < 0.45f;
        Tint wall = Tint.Of("#c9a0a4").Mix(Tint.Of("#4a3560"), isDark ? 0.62f : 0.12f);
        scene.Gradient(Shape.Box(0, 0, 1600, 986), 0, 986, wall, wall.Shade);
        for (int i = 0; i < 27; i++) scene.Box(i * 62, 0, 30, 986, wall.Light.Fade(0.08f));

        scene.Box(976, 84, 428, 472, Tint.Of("#7a5048"), 16);
        SkiaSharp.SKPath pane = Shape.Box(996, 104, 388, 432, 8);
        scene.Pencil.Within(pane, () =>
        {
            scene.Gradient(pane, 104, 440, scene.Hour.Sky);
            Sky.DrawCloud(scene, new Vector2(1040, 230), 200, 0.7f);
            Town.DrawRow(scene, 980, 1400, 540, 120, 0.45f);
        });
        scene.Box(1184, 104, 12, 432, Tint.Of("#7a5048"));
        scene.Box(996, 310, 388, 12, Tint.Of("#7a5048"));
        scene.Glow(new Vector2(1190, 300), 480, scene.Hour.Glow, 0.35f);

        (float X, float Y, float Size)[] clocks = [
            (150, 190, 92), (360, 130, 58), (520, 270, 76), (310, 380, 66), (740, 150, 84), (880, 350, 52), (1500, 200, 68),
            (1490, 430, 54), (110, 470, 56)];
        foreach ((float x, float y, float size) in clocks) DrawClock(scene, new Vector2(x, y), size, scene.Next(0, 360));
        scene.Box(0, 590, 1600, 20, Tint.Of("#7a5048"));
        for (int i = 0; i < 17; i++)
        {
            float x = 30 + i * 98;
            if (i % 3 == 0) scene.Fill(Motifs.Gear(new Vector2(x + 30, 553), 37, 11), Gold.Mix(wall, 0.2f));
            else
            {
                float tall = scene.Next(46, 92);
                scene.Pencil.Part(
                    Shape.Box(x, 590 - tall, scene.Next(34, 62), tall, 6), Tint.Of(i % 3 == 1 ? "#8a5a78" : "#5a6a98").Mix(wall, 0.25f),
                    8);
            }
        }
    }

    private static void DrawBench(Scenery scene)
    {
        Tint wood = Tint.Of("#96604e").Mix(scene.Hour.Near, 0.14f);
        scene.Gradient(Shape.Box(-10, 880, 1620, 120), 880, 986, wood, wood.Shade);
        scene.Box(-10, 870, 1620, 20, wood.Light.Mix(wood, 0.5f), 7);
        foreach ((float x, float size) in new[] { (130f, 46f), (226, 30), (1330, 38), (1420, 54) }) scene.Pencil.Part(Motifs.Gear(new Vector2(x, 872 - size * 0.5f), size, 12), Gold, 6);
        scene.Pencil.Part(Shape.Box(1480, 790, 74, 84, 12), Tint.Of("#8888cc"), 10);
        for (int i = 0; i < 4; i++) scene.Line(Tint.Of("#d8dcec"), 7, [new(1494 + i * 15, 796), new(1486 + i * 22, 730 - i % 2 * 18)]);
    }

    private static void DrawFace(Scenery scene)
    {
        Tint wall = Tint.Of("#4c3a66").Mix(scene.Hour.Near, 0.35f);
        scene.Gradient(Shape.Box(0, 0, 1600, 986), 0, 986, wall, wall.Shade);
        var middle = new Vector2(1010, 400);
        const float Radius = 440;
        SkiaSharp.SKPath glass = Shape.Oval(middle.X, middle.Y, Radius, Radius);
        scene.Pencil.Within(glass, () =>
        {
            scene.Gradient(Shape.Box(0, 0, 1600, 700), 0, 640, scene.Hour.Sky);
            Sky.DrawSun(scene, middle + new Vector2(110, 30));
            for (int i = 0; i < 4; i++) Sky.DrawCloud(
                scene, new Vector2(scene.Next(560, 1300), scene.Next(80, 480)), scene.Next(170, 290), 0.7f);
            Town.DrawRow(scene, 520, 1500, 860, 200, 0.3f);
            scene.Fill(glass, Tint.White.Fade(0.16f));
        });
        scene.Pencil.Stroke(glass, wall.Shade, 54);
        scene.Pencil.Stroke(glass, Gold.Mix(wall, 0.15f), 22);
        // From behind the numbers run the wrong way round.
        for (int i = 0; i < 12; i++)
        {
            Vector2 way = Motifs.Way(i * 30), side = new(-way.Y, way.X);
            float wide = i % 3 == 0 ? 13 : 7;
            scene.Fill(
                Shape.Polygon(
                    middle + way * 392 + side * wide, middle + way * 392 - side * wide,
                    middle + way * (i % 3 == 0 ? 318 : 346) - side * wide, middle + way * (i % 3 == 0 ? 318 : 346) + side * wide),
                wall);
        }
        foreach ((float turn, float length, float wide) in new[] { (-125f, 320f, 12f), (-32, 216, 17) })
        {
            Vector2 way = Motifs.Way(turn), side = new(-way.Y, way.X);
            scene.Fill(Shape.Polygon(middle - way * 70 + side * wide, middle + way * length, middle - way * 70 - side * wide), wall.Shade);
        }
        scene.Pencil.Part(Motifs.Gear(middle, 62, 14), Gold, 9);
        foreach ((float x, float y, float size, int teeth) in new[] { (170f, 250f, 190f, 18), (400, 520, 112, 13), (130, 640, 150, 16), (1530, 820, 210, 20) })
            scene.Pencil.Part(Motifs.Gear(new Vector2(x, y), size, teeth), Gold.Mix(wall, 0.35f), 14);
        Ferry.DrawPlanks(scene, 880, Tint.Of("#94685a"));
        scene.Beam(middle, new Vector2(420, 1000), 330, scene.Hour.Glow, 0.3f);
    }

    private static void DrawClock(Scenery scene, Vector2 at, float size, float time)
    {
        scene.Pencil.Part(
            Shape.Oval(at.X, at.Y, size, size), (size > 70 ? Gold : Tint.Of("#8a5a6c")).Mix(scene.Hour.Near, 0.12f), size * 0.12f);
        scene.Pencil.Part(
            Shape.Oval(at.X, at.Y, size * 0.8f, size * 0.8f),
            Tint.Of("#fff6e4").Mix(scene.Hour.Near, scene.Hour.Sky[0].L < 0.45f ? 0.28f : 0.04f), size * 0.09f);
        for (int i = 0; i < 12; i++) scene.Pencil.Dot(
            at + Motifs.Way(i * 30) * size * 0.66f, size * (i % 3 == 0 ? 0.05f : 0.028f), Tint.Ink);
        scene.Line(Tint.Ink, size * 0.07f, at, at + Motifs.Way(time) * size * 0.36f);
        scene.Line(Tint.Ink, size * 0.045f, at, at + Motifs.Way(time * 12) * size * 0.56f);
    }
}
