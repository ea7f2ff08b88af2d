using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws what stands above the horizon.</summary>
internal static class Sky
{
    public static readonly Place OverTheClouds = new(DrawCloudSea, new Vector2(1130, 330));

    private static void DrawCloudSea(Scenery scene)
    {
        Draw(scene, 760, 0.6f, new Vector2(1130, 330));
        for (int row = 0; row < 6; row++)
        {
            float near = row / 5f, y = 560 + row * row * 15 + row * 22, size = 60 + 120 * near;
            Tint colour = scene.Hour.Cloud.Mix(scene.Hour.Sky[^1], 0.55f * (1 - near)).Mix(scene.Hour.Far, 0.16f + 0.3f * near);
            var bumps = new List<SKPath> { Shape.Box(-60, y + size * 0.4f, 1720, 500) };
            for (float x = -80; x < 1700; x += size * 0.95f)
            {
                float radius = size * scene.Next(0.55f, 1.05f);
                bumps.Add(Shape.Oval(x + scene.Next(-20, 20), y + size * 0.4f, radius, radius * 0.84f));
            }
            SKPath cloud = Shape.Union(bumps);
            scene.Pencil.Fill(
                cloud,
                SKShader.CreateLinearGradient(
                    new SKPoint(0, y - size * 0.5f), new SKPoint(0, y + size * 1.5f),
                    [colour.Light, colour, colour.Shade.Mix(colour, 0.4f)], SKShaderTileMode.Clamp));
            if (row == 2) Town.DrawRadioTower(scene, new Vector2(420, y + 150), 1.1f, scene.Hour.Layer(0.5f));
        }
    }

    public static void Draw(Scenery scene, float horizon, float clouds = 1, Vector2? sun = null)
    {
        scene.Box(0, horizon, Scenery.Width, Scenery.Height - horizon, scene.Hour.Layer(0.55f));
        scene.Gradient(Shape.Box(0, 0, Scenery.Width, horizon + 2), 0, horizon, scene.Hour.Sky);
        bool isDark = scene.Hour.Sky[0].L < 0.35f;
        if (isDark) DrawStars(scene, horizon * 0.8f, scene.Hour == Hour.Of("night") ? 150 : 70);
        if (sun is { } at) DrawSun(scene, at);
        for (int i = 0; i < (int)(7 * clouds); i++)
        {
            float depth = scene.Next(0, 1), width = scene.Next(150, 330) * (1.2f - 0.6f * depth);
            var place = new Vector2(scene.Next(-60, Scenery.Width), horizon * (0.12f + 0.68f * depth));
            // The sun stays clear: through half a cloud it looks stained.
            if (sun is { } light && MathF.Abs(place.X + width / 2 - light.X) < width * 0.6f + 105 && place.Y > light.Y - 130 && place.Y < light.Y + 190) continue;
            DrawCloud(scene, place, width, 0.75f - 0.35f * depth);
        }
    }

    public static void DrawStars(Scenery scene, float low, int count)
    {
        for (int i = 0; i < count; i++)
        {
            var at = new Vector2(scene.Next(0, Scenery.Width), low * MathF.Pow(scene.Next(0, 1), 1.4f));
            float size = scene.Next(0.8f, 2.6f);
            scene.Pencil.Dot(at, size, Tint.White.Fade(scene.Next(0.35f, 0.95f)));
            if (size > 2.3f) scene.Fill(Motifs.Star(at, size * 3.4f, 0, 4, 0.14f), Tint.White.Fade(0.75f));
        }
    }

    /// <summary>The sun by day, the moon by night.</summary>
    public static void DrawSun(Scenery scene, Vector2 at)
    {
        if (scene.Hour == Hour.Of("rain"))
        {
            scene.Glow(at, 420, scene.Hour.Cloud, 0.5f);
            return;
        }
        bool isNight = scene.Hour == Hour.Of("night");
        float radius = isNight ? 62 : 96;
        Tint colour = isNight ? Tint.Of("#fff4cf") : scene.Hour.Sky[^1].Light;
        scene.Glow(at, radius * 4.2f, colour, isNight ? 0.5f : 0.65f);
        scene.Fill(Shape.Oval(at.X, at.Y, radius, radius), colour.Light);
        if (!isNight) return;
        foreach ((float x, float y, float size) in new[] { (-0.3f, -0.2f, 0.2f), (0.28f, 0.2f, 0.26f), (0.12f, -0.45f, 0.12f) })
            scene.Fill(Shape.Oval(at.X + x * radius, at.Y + y * radius, size * radius, size * radius), Tint.Of("#eedfae").Fade(0.7f));
    }

    /// <summary>Bumps on a flat foot, with a few long bars.</summary>
    public static void DrawCloud(Scenery scene, Vector2 at, float width, float opacity)
    {
        var parts = new List<SKPath>();
        float height = width * 0.3f;
        int bumps = 5;
        for (int i = 0; i < bumps; i++)
        {
            float share = (i + 0.5f) / bumps, tall = MathF.Sin(share * MathF.PI);
            float radius = width * (0.1f + 0.09f * tall) * scene.Next(0.9f, 1.15f);
            parts.Add(Shape.Oval(at.X + width * share, at.Y - height * 0.55f * tall, radius, radius));
        }
        parts.Add(Shape.Box(at.X - width * 0.1f, at.Y - width * 0.09f, width * 1.2f, width * 0.14f, width * 0.07f));
        parts.Add(Shape.Box(at.X + width * 0.12f, at.Y, width * 1.08f, width * 0.075f, width * 0.037f));
        Tint colour = scene.Hour.Cloud;
        scene.Pencil.Fill(
            Shape.Union(parts),
            SKShader.CreateLinearGradient(
                new SKPoint(0, at.Y - height), new SKPoint(0, at.Y + width * 0.08f),
                [colour.Fade(opacity), colour.Fade(opacity * 0.3f)], SKShaderTileMode.Clamp));
        for (int i = 0; i < 2; i++) scene.Box(
            at.X - scene.Next(-40, 90), at.Y + scene.Next(8, 26), width * scene.Next(0.6f, 1), 3.4f, colour.Fade(opacity * 0.4f), 1.7f);
    }

    public static void DrawHills(Scenery scene, float foot, float height, float near)
    {
        var points = new List<Vector2>();
        for (int i = -1; i <= 9; i++) points.Add(new Vector2(i * 200, foot - height * scene.Next(0.25f, 1)));
        scene.Fill(Shape.Pieces([.. points], [new Vector2(1900, foot + 4), new Vector2(-300, foot + 4)]), scene.Hour.Layer(near));
    }

    public static void DrawGull(Scenery scene, Vector2 at, float size)
    {
        Tint colour = scene.Hour.Sky[0].L < 0.5f ? Tint.Of("#d8d4ee") : Tint.White;
        foreach (int side in new[] { -1, 1 })
            scene.Pencil.Brush(
                colour, size * 0.2f, Taper.End, at, at + new Vector2(side * size * 0.42f, -size * 0.34f),
                at + new Vector2(side * size, -size * 0.12f));
        scene.Fill(Shape.Oval(at.X, at.Y + size * 0.04f, size * 0.16f, size * 0.11f), colour);
    }
}
