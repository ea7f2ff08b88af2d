namespace Velmo.Content.Drawing;

/// <summary>The night ferry: its deck, its mast and its kitchen.</summary>
internal static class Ferry
{
    public static readonly Place Deck = new(DrawDeck, new Vector2(1180, 330), null);
    public static readonly Place Mast = new(DrawMast, new Vector2(1250, 330), DrawCrowsNest);
    public static readonly Place Galley = new(DrawGalley, new Vector2(1080, 120), DrawCounter);

    private static void DrawDeck(Scenery scene)
    {
        const float Horizon = 560;
        Sky.Draw(scene, Horizon, 1, new Vector2(1180, 400));
        Sky.DrawHills(scene, Horizon, 80, 0.1f);
        Town.DrawRow(scene, 60, 520, Horizon + 3, 52, 0.25f);
        Sea.Draw(scene, Horizon, 860, 1180);
        Sea.DrawSailboat(scene, new Vector2(1440, 640), 0.85f, scene.Hour.Sky[^1]);
        for (int i = 0; i < 5; i++) Sky.DrawGull(scene, new Vector2(scene.Next(650, 1560), scene.Next(120, 380)), scene.Next(18, 42));

        // The bridge house on the left frames the picture.
        Tint white = Tint.White.Mix(scene.Hour.Far, 0.28f), shade = white.Mix(scene.Hour.Near, 0.3f);
        scene.Box(-20, 210, 250, 800, white);
        scene.Box(186, 210, 44, 800, shade);
        scene.Box(-20, 190, 290, 30, Tint.Of("#3a4a8c"), 8);
        foreach (float y in new[] { 300f, 520 })
        {
            scene.Fill(Shape.Oval(92, y, 52, 52), Tint.Of("#c8a25a").Mix(scene.Hour.Near, 0.15f));
            scene.Fill(Shape.Oval(92, y, 39, 39), scene.Hour.Lit > 0.3f ? scene.Hour.Glow.Light : scene.Hour.Sky[1]);
        }
        DrawPlanks(scene, 850, Tint.Of("#c99a6a"));
        DrawRail(scene, 700, 862, 230);
        DrawLifebuoy(scene, new Vector2(1390, 790), 66);
        DrawLights(scene, new Vector2(230, 222), new Vector2(1640, 90), 130, 11);
    }

    private static void DrawMast(Scenery scene)
    {
        const float Horizon = 800;
        Sky.Draw(scene, Horizon, 1.7f, new Vector2(1250, 330));
        Sky.DrawHills(scene, Horizon, 60, 0.08f);
        Town.DrawRow(scene, -10, 500, Horizon + 3, 36, 0.2f);
        Sea.Draw(scene, Horizon, 986, 1250);
        for (int i = 0; i < 9; i++) Sky.DrawGull(scene, new Vector2(scene.Next(40, 1560), scene.Next(80, 640)), scene.Next(20, 58));
        Tint rope = Tint.Of("#8a6a50").Mix(scene.Hour.Near, 0.35f);
        scene.Box(300, -10, 44, 1010, rope.Shade);
        scene.Box(300, -10, 15, 1010, rope);
        scene.Box(60, 196, 620, 22, rope.Shade, 10);
        for (int i = 0; i < 4; i++) scene.Line(rope, 5, [new(322, 30 + i * 8), new(-40 + i * 18, 1010)]);
        for (int i = 0; i < 3; i++) scene.Line(rope, 5, [new(330, 30 + i * 8), new(860 + i * 130, 1010)]);
        Tint[] flags = [Tint.Of("#ff5599"), Tint.Of("#ffd23a"), Tint.Of("#33bbee"), Tint.White, Tint.Of("#66cc77")];
        for (int i = 0; i < 13; i++)
        {
            var at = new Vector2(340 + i * 104, 60 + 110 * MathF.Sin(i / 12f * MathF.PI));
            if (i > 0) scene.Line(rope, 3.5f, new Vector2(340 + (i - 1) * 104, 60 + 110 * MathF.Sin((i - 1) / 12f * MathF.PI)), at);
            scene.Fill(Shape.Polygon(at, at + new Vector2(76, 8), at + new Vector2(40, 76)), flags[i % 5].Mix(scene.Hour.Far, 0.2f));
        }
    }

    private static void DrawCrowsNest(Scenery scene)
    {
        Tint wood = Tint.Of("#a87850").Mix(scene.Hour.Near, 0.22f);
        scene.Gradient(
            Shape.Pieces(
                [new(180, 892), new(800, 926), new(1430, 892)], [new(1430, 892), new(1380, 1010)], [new(1380, 1010), new(230, 1010)],
                [new(230, 1010), new(180, 892)]),
            892, 1000, wood, wood.Shade);
        for (int i = 0; i < 15; i++) scene.Line(
            wood.Line.Fade(0.5f), 3.5f, [new(220 + i * 83, 905 + 17 * MathF.Sin(i / 14f * MathF.PI)), new(258 + i * 78, 1000)]);
        scene.Pencil.Part(new Ribbon([new(160, 880), new(800, 916), new(1450, 880)], 15, 15).Outline(), wood.Light.Mix(wood, 0.6f), 8);
    }

    private static void DrawGalley(Scenery scene)
    {
        Tint wall = Tint.Of("#f2d6b4").Mix(Tint.Of("#a8604c"), scene.Hour.Sky[0].L < 0.4f ? 0.42f : 0.08f);
        scene.Box(0, 0, 1600, 986, wall);
        for (int i = 0; i < 17; i++) scene.Box(i * 100, 0, 4, 986, wall.Shade.Fade(0.6f));
        foreach (float x in new[] { 300f, 760, 1220 })
        {
            scene.Fill(Shape.Oval(x, 300, 128, 128), Tint.Of("#b98a4a"));
            scene.Fill(Shape.Oval(x, 300, 114, 114), Tint.Of("#e0b468"));
            scene.Pencil.Within(Shape.Oval(x, 300, 96, 96), () =>
            {
                scene.Gradient(Shape.Box(x - 100, 200, 200, 130), 200, 330, scene.Hour.Sky);
                scene.Gradient(Shape.Box(x - 100, 322, 200, 90), 322, 410, scene.Hour.Water);
                Sky.DrawCloud(scene, new Vector2(x - 60, 280), 130, 0.7f);
            });
            for (int i = 0; i < 8; i++) scene.Pencil.Dot(new Vector2(x, 300) + Motifs.Way(i * 45) * 121, 5, Tint.Of("#8a6230"));
        }
        scene.Box(0, 500, 1600, 22, Tint.Of("#9a6a48"));
        scene.Box(0, 522, 1600, 12, Tint.Of("#6a4436").Fade(0.35f));
        string[] jars = ["#e8744a", "#7ab86a", "#f4c04a", "#5aa0c8", "#c86a8a", "#f0e2c8"];
        for (int i = 0; i < 15; i++)
        {
            float x = 40 + i * 106, tall = scene.Next(52, 92), width = scene.Next(44, 66);
            scene.Pencil.Part(Shape.Box(x, 500 - tall, width, tall, 11), Tint.Of(jars[i % 6]).Mix(wall, 0.22f), 8);
            scene.Box(x + 6, 494 - tall, width - 12, 12, Tint.Of("#8a6a54"), 4);
        }
        for (int i = 0; i < 7; i++)
        {
            float x = 90 + i * 236;
            scene.Line(Tint.Of("#6a5a6a"), 5, [new(x, 0), new(x, 44 + i % 3 * 16)]);
            scene.Pencil.Part(
                Shape.Pieces(
                    [new(x - 42, 44 + i % 3 * 16), new(x + 42, 44 + i % 3 * 16)],
                    [
                        new(x + 42, 44 + i % 3 * 16), new(x + 34, 92 + i % 3 * 16), new(x, 104 + i % 3 * 16),
                        new(x - 34, 92 + i % 3 * 16), new(x - 42, 44 + i % 3 * 16)]),
                Tint.Of(i % 2 == 0 ? "#c8784a" : "#9aa4be"), 10);
        }
        scene.Glow(new Vector2(1080, 110), 620, Tint.Of("#ffd890"), 0.5f);
    }

    private static void DrawCounter(Scenery scene)
    {
        Tint wood = Tint.Of("#a8714c");
        scene.Gradient(Shape.Box(-10, 868, 1620, 130), 868, 986, wood, wood.Shade);
        scene.Box(-10, 858, 1620, 22, wood.Light.Mix(wood, 0.4f), 8);
        scene.Pencil.Part(
            Shape.Pieces(
                [new(1180, 762), new(1420, 762)], [new(1420, 762), new(1404, 858)], [new(1404, 858), new(1196, 858)],
                [new(1196, 858), new(1180, 762)]),
            Tint.Of("#ee6666"), 16);
        scene.Pencil.Part(Shape.Box(1160, 746, 280, 24, 12), Tint.Of("#ff8a80"), 6);
        foreach (float x in new[] { 1240f, 1300, 1360 }) scene.Pencil.Brush(
            Tint.White.Fade(0.55f), 15, Taper.Both, new Vector2(x, 735), new Vector2(x + 22, 690), new Vector2(x - 16, 640),
            new Vector2(x + 12, 585));
        scene.Pencil.Part(Shape.Oval(240, 840, 62, 38), Tint.Of("#f0b060"), 12);
        scene.Pencil.Part(Shape.Oval(330, 846, 48, 31), Tint.Of("#e89a50"), 10);
        for (int i = 0; i < 3; i++) scene.Line(Tint.Of("#a86a30"), 5, [new(206 + i * 28, 822), new(222 + i * 28, 850)]);
    }

    public static void DrawPlanks(Scenery scene, float top, Tint wood)
    {
        Tint colour = wood.Mix(scene.Hour.Near, scene.Hour.Sky[0].L < 0.45f ? 0.45f : 0.16f);
        scene.Gradient(Shape.Box(0, top, 1600, 986 - top), top, 986, colour, colour.Shade);
        for (int i = -6; i <= 22; i++) scene.Line(colour.Line.Fade(0.4f), 3, [new(800 + (i - 8) * 92, top), new(800 + (i - 8) * 150, 990)]);
    }

    private static void DrawRail(Scenery scene, float top, float foot, float from)
    {
        Tint white = Tint.White.Mix(scene.Hour.Far, 0.22f), shade = white.Mix(scene.Hour.Near, 0.35f);
        for (float x = from + 40; x < 1620; x += 170) scene.Box(x, top, 14, foot - top, shade, 4);
        foreach (float y in new[] { 0.35f, 0.68f }) scene.Box(from, float.Lerp(top, foot, y), 1600 - from, 8, shade, 4);
        scene.Box(from, top - 10, 1620 - from, 22, white, 10);
        scene.Box(from, top + 5, 1620 - from, 7, shade, 3);
    }

    private static void DrawLifebuoy(Scenery scene, Vector2 at, float size)
    {
        Ring(Tint.White, 0, 360);
        for (int i = 0; i < 4; i++) scene.Pencil.Stroke(
            Shape.Arc(at, size * 0.76f, i * 90 + 22, 46), Tint.Of("#ff5577").Mix(scene.Hour.Near, 0.12f), size * 0.42f);

        void Ring(Tint colour, float from, float sweep)
        {
            scene.Pencil.Stroke(Shape.Arc(at, size * 0.76f, from, sweep), scene.Hour.Near.Fade(0.7f), size * 0.54f);
            scene.Pencil.Stroke(Shape.Arc(at, size * 0.76f, from, sweep), colour.Mix(scene.Hour.Far, 0.15f), size * 0.44f);
        }
    }

    /// <summary>A string of bulbs.</summary>
    public static void DrawLights(Scenery scene, Vector2 from, Vector2 to, float sag, int count)
    {
        Vector2 At(float t) => Vector2.Lerp(from, to, t) + new Vector2(0, sag * 4 * t * (1 - t));
        scene.Line(scene.Hour.Near, 3.5f, At(0), At(0.2f), At(0.4f), At(0.6f), At(0.8f), At(1));
        for (int i = 1; i < count; i++)
        {
            Vector2 at = At((float)i / count) + new Vector2(0, 13);
            if (scene.Hour.Lit > 0.25f) scene.Glow(at, 62, scene.Hour.Glow, 0.7f);
            scene.Fill(Shape.Oval(at.X, at.Y, 10, 12), scene.Hour.Glow.Light);
            scene.Box(at.X - 5, at.Y - 18, 10, 9, scene.Hour.Near, 2);
        }
    }
}
