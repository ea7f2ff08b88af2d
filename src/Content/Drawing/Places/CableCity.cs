namespace Velmo.Content.Drawing;

/// <summary>The city of cable cars: over the roofs, in a cabin and on a roof.</summary>
internal static class CableCity
{
    private static readonly Tint[] Cars = [
        Tint.Of("#ff6699"), Tint.Of("#1fb8c8"), Tint.Of("#ff8a33"), Tint.Of("#3a78d8"), Tint.Of("#ffc93a")];

    public static readonly Place Ropes = new(DrawRopes, new Vector2(1180, 330), DrawRailing);
    public static readonly Place Cabin = new(DrawCabin, new Vector2(1220, 330), DrawBench);
    public static readonly Place Rooftop = new(DrawRooftop, new Vector2(1200, 330), null);

    private static void DrawPeaks(Scenery scene, float foot)
    {
        foreach ((float depth, float tall) in new[] { (0f, 330f), (0.2f, 240) })
        {
            for (int i = 0; i < 5; i++)
            {
                float x = i * 400 + scene.Next(-100, 120), height = tall * scene.Next(0.75f, 1.15f), width = height * 1.15f;
                // At night the farthest rocks would melt into the sky and leave their snow hanging there.
                Tint rock = scene.Hour.Layer(depth + (scene.Hour.Sky[0].L < 0.35f ? 0.22f : 0));
                scene.Fill(Shape.Polygon(new(x - width, foot), new(x, foot - height), new(x + width, foot)), rock);
                scene.Fill(
                    Shape.Polygon(
                        new(x, foot - height), new(x + width, foot), new(x + width * 0.2f, foot),
                        new(x + width * 0.13f, foot - height * 0.5f)),
                    rock.Mix(scene.Hour.Near, 0.13f));
                if (depth == 0) scene.Fill(
                    Shape.Polygon(
                        new(x - width * 0.24f, foot - height * 0.76f), new(x, foot - height),
                        new(x + width * 0.24f, foot - height * 0.76f), new(x + width * 0.1f, foot - height * 0.7f),
                        new(x, foot - height * 0.8f), new(x - width * 0.1f, foot - height * 0.69f)),
                    Tint.White.Mix(rock, 0.3f));
            }
        }
    }

    private static void DrawView(Scenery scene, bool hasCars)
    {
        Sky.Draw(scene, 640, 1.2f, new Vector2(1180, 370));
        DrawPeaks(scene, 660);
        Town.DrawRow(scene, -20, 1620, 760, 120, 0.35f);
        if (hasCars)
        {
            Town.DrawCable(scene, new Vector2(-20, 330), new Vector2(1620, 60), 70, 4);
            Town.DrawCabin(scene, new Vector2(250, 338), 0.62f, Cars[1]);
            Town.DrawCabin(scene, new Vector2(1430, 138), 0.5f, Cars[4]);
        }
        Town.DrawRow(scene, -20, 1620, 900, 170, 0.62f);
    }

    private static void DrawRopes(Scenery scene)
    {
        DrawView(scene, true);
        Town.DrawCable(scene, new Vector2(-20, 160), new Vector2(1620, 420), 90, 7);
        Town.DrawCabin(scene, new Vector2(1290, 422), 1.35f, Cars[0]);
        Town.DrawCabin(scene, new Vector2(130, 208), 1.1f, Cars[2]);
        Ferry.DrawPlanks(scene, 900, Tint.Of("#a89aa8"));
    }

    private static void DrawRailing(Scenery scene)
    {
        Tint iron = Tint.Of("#ff7a4a").Mix(scene.Hour.Near, 0.25f);
        scene.Box(-10, 904, 1620, 18, iron, 8);
        for (float x = 40; x < 1600; x += 96) scene.Box(x, 915, 11, 90, iron.Shade);
    }

    private static void DrawCabin(Scenery scene)
    {
        DrawView(scene, true);
        Tint wall = Cars[2].Mix(scene.Hour.Near, scene.Hour.Sky[0].L < 0.4f ? 0.38f : 0.12f);
        SkiaSharp.SKPath panes = Shape.Union(
            Shape.Box(70, 110, 460, 620, 60), Shape.Box(570, 110, 460, 620, 60), Shape.Box(1070, 110, 460, 620, 60));
        scene.Fill(Shape.Box(0, 0, 1600, 986).Op(panes, SkiaSharp.SKPathOp.Difference), wall);
        scene.Pencil.Stroke(panes, Tint.White.Mix(wall, 0.25f), 13);
        scene.Pencil.Stroke(panes, wall.Shade, 3);
        scene.Box(0, 60, 1600, 13, wall.Shade);
        for (int i = 0; i < 8; i++)
        {
            float x = 100 + i * 200;
            scene.Line(wall.Shade.Shade, 7, [new(x, 64), new(x + 3, 130)]);
            scene.Pencil.Stroke(Shape.Arc(new Vector2(x + 3, 162), 29, 0, 360), Tint.White.Mix(wall, 0.15f), 10);
        }
        foreach (float x in new[] { 190f, 700, 1260 }) scene.Fill(
            Shape.Polygon(new(x + 60, 116), new(x + 130, 116), new(x - 60, 724), new(x - 130, 724)), Tint.White.Fade(0.16f));
        scene.Box(0, 770, 1600, 20, Tint.White.Mix(wall, 0.3f), 6);
    }

    private static void DrawBench(Scenery scene)
    {
        Tint seat = Tint.Of("#4a5a90").Mix(scene.Hour.Near, 0.2f);
        for (int i = 0; i < 4; i++) scene.Pencil.Part(Shape.Box(-60 + i * 440, 905, 420, 130, 34), seat, 14);
    }

    private static void DrawRooftop(Scenery scene)
    {
        DrawView(scene, true);
        Tint roof = Tint.Of("#c8705a").Mix(scene.Hour.Near, scene.Hour.Sky[0].L < 0.4f ? 0.5f : 0.2f);
        scene.Gradient(Shape.Polygon(new(0, 850), new(1600, 812), new(1600, 986), new(0, 986)), 812, 986, roof, roof.Shade);
        for (int row = 0; row < 4; row++)
        {
            for (int i = 0; i < 24; i++)
            {
                float x = i * 70 + row % 2 * 35 - 20, y = 862 + row * 38 - i * 1.6f;
                scene.Pencil.Stroke(Shape.Arc(new Vector2(x, y), 34, 10, 160), roof.Line.Fade(0.35f), 4);
            }
        }
        scene.Box(1330, 560, 110, 290, roof.Mix(scene.Hour.Near, 0.25f));
        scene.Box(1316, 540, 138, 30, roof.Light.Mix(roof, 0.6f), 6);
        scene.Line(scene.Hour.Near, 4, [new(-10, 420), new(640, 480), new(1386, 560)]);
        Tint[] washing = [Tint.White, Cars[1], Cars[0], Cars[4], Tint.White, Cars[3]];
        for (int i = 0; i < 6; i++)
        {
            float x = 60 + i * 200, y = 432 + i * 17;
            scene.Pencil.Part(
                Shape.Pieces(
                    [new(x, y), new(x + 100, y + 8)], [new(x + 100, y + 8), new(x + 116, y + 70), new(x + 102, y + 136)],
                    [new(x + 102, y + 136), new(x + 58, y + 122), new(x + 6, y + 132)],
                    [new(x + 6, y + 132), new(x + 16, y + 62), new(x, y)]),
                washing[i].Mix(scene.Hour.Far, 0.22f), 10);
        }
    }
}
