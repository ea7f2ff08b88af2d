using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws the town by the sea: rows of houses, its towers, lamps and cable cars.</summary>
internal static class Town
{
    /// <param name="near">0 for houses at the horizon, 1 for the closest.</param>
    public static void DrawRow(Scenery scene, float from, float to, float foot, float height, float near)
    {
        Tint colour = scene.Hour.Layer(near);
        float x = from;
        while (x < to)
        {
            float width = height * scene.Next(0.42f, 0.75f), tall = height * scene.Next(0.62f, 1.12f), top = foot - tall;
            Tint wall = colour.Mix(scene.Hour.Near, scene.Next(-0.06f, 0.1f));
            scene.Box(x, top, width + 1, tall + 4, wall);
            switch ((int)scene.Next(0, 4))
            {
                case 0: scene.Fill(
                    Shape.Polygon([new(x - 4, top + 1), new(x + width / 2, top - width * 0.42f), new(x + width + 5, top + 1)]),
                    wall.Shade); break;
                case 1: scene.Fill(Shape.Oval(x + width / 2, top + 2, width / 2, width * 0.36f), wall); break;
                case 2:
                    scene.Box(x - 3, top - 5, width + 7, 8, wall.Shade, 3);
                    scene.Box(x + width * 0.62f, top - 26, width * 0.14f, 26, wall.Shade);
                    break;
                default: scene.Fill(
                    Shape.Polygon([
                        new(x - 3, top + 1), new(x + width * 0.24f, top - width * 0.3f), new(x + width * 0.76f, top - width * 0.3f),
                        new(x + width + 4, top + 1)]),
                    wall.Shade); break;
            }
            DrawWindows(scene, x, top, width, tall, wall);
            x += width;
        }
    }

    public static void DrawClockTower(Scenery scene, Vector2 foot, float size, float near)
    {
        Tint wall = scene.Hour.Layer(near);
        Vector2 P(float x, float y) => foot + new Vector2(x, y) * size;
        scene.Box(foot.X - 25 * size, foot.Y - 300 * size, 50 * size, 304 * size, wall);
        scene.Fill(Shape.Polygon(P(-34, -298), P(0, -362), P(34, -298)), wall.Shade);
        scene.Fill(Shape.Oval(foot.X, foot.Y - 258 * size, 19 * size, 19 * size), scene.Hour.Glow.Light);
        scene.Line(scene.Hour.Near, 3.4f * size, P(0, -270), P(0, -258), P(8, -256));
        if (scene.Hour.Lit > 0.4f) scene.Glow(P(0, -258), 70 * size, scene.Hour.Glow, 0.6f);
    }

    public static void DrawRadioTower(Scenery scene, Vector2 foot, float size, Tint colour)
    {
        Vector2 P(float x, float y) => foot + new Vector2(x, y) * size;
        foreach (int side in new[] { -1, 1 }) scene.Line(colour, 7 * size, P(side * 46, 0), P(side * 9, -270));
        for (int i = 0; i < 7; i++)
        {
            float y = -i * 38, next = y - 38, wide = 46 + y * 0.137f, narrow = 46 + next * 0.137f;
            scene.Line(colour, 3.6f * size, P(-wide, y), P(narrow, next));
            scene.Line(colour, 3.6f * size, P(wide, y), P(-narrow, next));
            scene.Line(colour, 3.6f * size, P(-narrow, next), P(narrow, next));
        }
        scene.Line(colour, 6 * size, P(0, -268), P(0, -330));
        scene.Glow(P(0, -334), 60 * size, Tint.Of("#ff5599"), 0.9f);
        scene.Pencil.Dot(P(0, -334), 8 * size, Tint.Of("#ff5599"));
        for (int i = 1; i <= 3; i++)
        {
            foreach (float start in new[] { -38f, 142 }) scene.Pencil.Stroke(
                Shape.Arc(P(0, -334), (14 + i * 17) * size, start, 76), scene.Hour.Glow.Fade(0.85f - i * 0.2f), 3.6f * size);
        }
    }

    public static void DrawLamp(Scenery scene, Vector2 foot, float size)
    {
        Tint iron = scene.Hour.Near.Shade;
        Vector2 P(float x, float y) => foot + new Vector2(x, y) * size;
        Vector2 light = P(0, -300);
        bool isLit = scene.Hour.Lit > 0.2f;
        if (isLit) scene.Glow(light, 330 * size, scene.Hour.Glow, 0.75f);
        scene.Box(foot.X - 4.5f * size, foot.Y - 258 * size, 9 * size, 258 * size, iron);
        scene.Box(foot.X - 11 * size, foot.Y - 22 * size, 22 * size, 24 * size, iron, 4);
        scene.Fill(
            Shape.Polygon(P(-17, -258), P(-24, -328), P(24, -328), P(17, -258)),
            isLit ? scene.Hour.Glow.Light : scene.Hour.Sky[^2].Light);
        if (isLit) scene.Glow(light, 70 * size, Tint.White, 0.9f);
        foreach (float x in new[] { -21f, 0, 21 }) scene.Line(iron, 3.4f * size, P(x * 0.8f, -258), P(x * 1.12f, -328));
        scene.Fill(Shape.Pieces([P(-29, -327), P(-19, -346), P(0, -366), P(19, -346), P(29, -327)], [P(29, -327), P(-29, -327)]), iron);
        scene.Box(foot.X - 22 * size, foot.Y - 262 * size, 44 * size, 8 * size, iron, 3);
        scene.Pencil.Dot(P(0, -372), 6 * size, iron);
    }

    public static void DrawCable(Scenery scene, Vector2 from, Vector2 to, float sag, float width) =>
        scene.Line(
            scene.Hour.Near, width, from, Vector2.Lerp(from, to, 0.25f) + new Vector2(0, sag * 0.75f),
            Vector2.Lerp(from, to, 0.5f) + new Vector2(0, sag), Vector2.Lerp(from, to, 0.75f) + new Vector2(0, sag * 0.75f), to);

    /// <summary>A cabin that hangs from its cable at a point.</summary>
    public static void DrawCabin(Scenery scene, Vector2 at, float size, Tint colour)
    {
        Vector2 P(float x, float y) => at + new Vector2(x, y) * size;
        scene.Line(scene.Hour.Near, 6 * size, P(0, 0), P(0, 44));
        scene.Box(at.X - 15 * size, at.Y - 6 * size, 30 * size, 11 * size, scene.Hour.Near, 4 * size);
        SKPath body = Shape.Box(at.X - 62 * size, at.Y + 42 * size, 124 * size, 98 * size, 24 * size);
        scene.Fill(body, colour);
        scene.Pencil.Within(body, () =>
        {
            scene.Box(at.X - 90 * size, at.Y + 108 * size, 180 * size, 40 * size, colour.Shade);
            scene.Box(at.X - 90 * size, at.Y + 104 * size, 180 * size, 7 * size, Tint.White);
        });
        Tint glass = scene.Hour.Lit > 0.3f ? scene.Hour.Glow.Light : Tint.Of("#d9f2fb");
        for (int i = 0; i < 3; i++) scene.Box(at.X + (-52 + i * 36) * size, at.Y + 56 * size, 31 * size, 40 * size, glass, 7 * size);
    }

    private static void DrawWindows(Scenery scene, float x, float top, float width, float tall, Tint wall)
    {
        float step = width / 3.2f, size = step * 0.4f;
        for (float y = top + step * 0.55f; y < top + tall - step * 0.3f; y += step * 1.15f)
        {
            for (int i = 0; i < 3; i++)
            {
                if (!scene.Chance(0.72f)) continue;
                bool isLit = scene.Chance(scene.Hour.Lit);
                scene.Box(x + step * (0.35f + i), y, size, size * 1.3f, isLit ? scene.Hour.Glow : wall.Shade.Fade(0.7f), size * 0.2f);
            }
        }
    }
}
