namespace Velmo.Content.Drawing;

/// <summary>The harbour and the beach beside it.</summary>
internal static class Harbour
{
    public static readonly Place Quay = new(DrawQuay, new Vector2(1235, 300));
    public static readonly Place Beach = new(DrawBeach, new Vector2(1240, 210), DrawGrass);

    private static void DrawQuay(Scenery scene)
    {
        const float Horizon = 575;
        Sky.Draw(scene, Horizon, 1, new Vector2(330, 440));
        Sky.DrawHills(scene, Horizon, 130, 0.12f);
        Town.DrawRow(scene, 900, 1620, Horizon + 4, 74, 0.34f);
        Town.DrawRow(scene, -20, 260, Horizon + 4, 92, 0.42f);
        Sea.DrawLighthouse(scene, new Vector2(1440, Horizon + 6), 1.1f);
        Sea.Draw(scene, Horizon, 880, 330);
        Sea.DrawSailboat(scene, new Vector2(1010, 660), 1.35f, scene.Hour.Sky[^2].Light);
        Sea.DrawSailboat(scene, new Vector2(150, 622), 0.8f, scene.Hour.Sky[^1]);
        Tint stone = scene.Hour.Near.Mix(scene.Hour.Far, 0.18f);
        scene.Gradient(Shape.Polygon(new(0, 870), new(1600, 838), new(1600, 986), new(0, 986)), 838, 986, stone, stone.Shade);
        scene.Fill(Shape.Polygon(new(0, 856), new(1600, 824), new(1600, 842), new(0, 874)), stone.Light.Mix(stone, 0.5f));
        for (int i = 0; i < 14; i++) scene.Line(stone.Line.Fade(0.5f), 2.5f, [new(i * 130 - 40, 872 - i * 2.6f), new(i * 130 - 95, 986)]);
        if (scene.Hour.Lit > 0.4f) Sea.DrawShine(scene, 1235, Horizon, 830, scene.Hour.Glow, 110);
        Town.DrawLamp(scene, new Vector2(1235, 905), 2f);
        foreach (float x in new[] { 90f, 560, 860 })
        {
            scene.Box(x - 15, 812, 30, 50, scene.Hour.Near.Shade, 8);
            scene.Box(x - 22, 804, 44, 16, scene.Hour.Near.Shade, 8);
        }
    }

    private static void DrawBeach(Scenery scene)
    {
        const float Horizon = 470;
        Sky.Draw(scene, Horizon, 1.2f, new Vector2(1240, 210));
        Sky.DrawHills(scene, Horizon, 90, 0.1f);
        Sea.DrawLighthouse(scene, new Vector2(240, Horizon + 4), 0.9f);
        Sea.Draw(scene, Horizon, 820, 1240);
        Sea.DrawSailboat(scene, new Vector2(930, 550), 1, scene.Hour.Sky[^2].Light);
        for (int i = 0; i < 4; i++) Sky.DrawGull(scene, new Vector2(scene.Next(300, 1500), scene.Next(90, 330)), scene.Next(22, 40));
        Tint sand = Tint.Of("#f6dfae").Mix(scene.Hour.Near, scene.Hour.Sky[0].L < 0.4f ? 0.55f : 0.08f);
        scene.Fill(
            Shape.Pieces([new(-20, 742), new(400, 716), new(800, 752), new(1200, 714), new(1640, 740)], [new(1640, 1000), new(-20, 1000)]),
            Tint.White.Fade(0.7f));
        scene.Gradient(
            Shape.Pieces([new(-20, 760), new(400, 732), new(800, 768), new(1200, 730), new(1640, 756)], [new(1640, 1000), new(-20, 1000)]),
            730, 986, sand, sand.Shade);
        for (int i = 0; i < 26; i++)
        {
            var at = new Vector2(scene.Next(0, 1600), scene.Next(800, 980));
            if (scene.Chance(0.25f)) scene.Fill(Motifs.Star(at, 15, scene.Next(0, 70)), Tint.Of("#f08a6a"));
            else scene.Fill(Shape.Oval(at.X, at.Y, scene.Next(3, 11), scene.Next(2, 5)), sand.Shade.Shade.Fade(0.6f));
        }
    }

    private static void DrawGrass(Scenery scene)
    {
        Tint green = Tint.Of("#7fae6a").Mix(scene.Hour.Near, 0.25f);
        for (int i = 0; i < 34; i++)
        {
            float x = i < 17 ? scene.Next(-30, 300) : scene.Next(1300, 1640), tall = scene.Next(90, 210), lean = scene.Next(-60, 70);
            scene.Pencil.Brush(
                green.Mix(green.Shade, scene.Next(0, 1)), 13, Taper.End, new Vector2(x, 1000),
                new Vector2(x + lean * 0.3f, 1000 - tall * 0.6f), new Vector2(x + lean, 1000 - tall));
        }
    }
}
