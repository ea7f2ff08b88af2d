using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Songs that go to sea, or stay at its edge.</summary>
internal static class SeaJackets
{
    /// <summary>Two friends on the last ferry meet the first light.</summary>
    public static void Ferry(Sleeve sleeve)
    {
        sleeve.Sky("#ff8f9c", "#ffae8c", "#ffd59a", "#ffe9b8");
        var sun = new Vector2(60, 44);
        sleeve.Rays(sun.X, sun.Y, 14, Tint.White.Fade(0.17f));
        sleeve.Disc(sun.X, sun.Y, 34, Tint.White.Fade(0.2f));
        sleeve.Disc(sun.X, sun.Y, 26, Tint.Of("#fff3cf"));
        Waves(sleeve, 58, "#5a78cc", "#4a68c0");
        for (int i = 0; i < 6; i++) sleeve.Box(60 - 13 + i, 60 + i * 2.4f, 26 - i * 2, 1, Tint.Of("#fff3cf").Fade(0.75f), 0.5f);
        sleeve.Person(2, "pose wave mood laugh mirrored at 29 eyes 42 size 0.25", "golden", sun);
        sleeve.Person(1, "pose lookout mood joy at 66 eyes 37 size 0.26 wind 0.4", "golden", sun);

        // The bow, with its rail and two bull's eyes, carries them.
        Tint navy = Tint.Of("#2c2a5e");
        sleeve.Box(-2, 68, 104, 2.4f, Tint.White, 1.2f);
        for (int i = 0; i < 8; i++) sleeve.Box(4 + i * 13, 69, 1.6f, 9, Tint.White);
        sleeve.Fill(
            Shape.Pieces([new(-4, 76), new(50, 78.5f), new(104, 76)], [new(104, 76), new(92, 104)], [new(92, 104), new(-4, 104)]), navy);
        sleeve.Line(Tint.Of("#ff5599"), 1.8f, new(-4, 80.5f), new(50, 83), new(103, 80.5f));
        foreach (float x in new[] { 24f, 50, 76 })
        {
            sleeve.Disc(x, 90.5f, 4.4f, Tint.Of("#ffcf7a"));
            sleeve.Disc(x, 90.5f, 3, Tint.Of("#fff3cf"));
        }
        foreach ((float x, float y, float size) in new[] { (14f, 14f, 6f), (27, 8, 4), (86, 12, 5) })
        {
            foreach (int side in new[] { -1, 1 }) sleeve.Pencil.Brush(
                Tint.White, size * 0.2f, Taper.End, new(x, y), new(
                    x + side * size * 0.42f, y - size * 0.34f), new(x + side * size, y - size * 0.1f));
        }
    }

    /// <summary>Whoever counts the lights of the harbour never comes to the end: the water doubles them.</summary>
    public static void Lights(Sleeve sleeve)
    {
        sleeve.Sky("#17143c", "#2a2460", "#4a3a86", "#1b1746");
        sleeve.Box(0, 60, 100, 40, Tint.Of("#221d54"));
        Tint glow = Tint.Of("#ffc861");
        foreach ((float x, float y, float size) in new[] { (8f, 30f, 3.6f), (54, 18, 4.4f), (68, 33, 5.4f), (82, 13, 4.2f), (94, 29, 5) })
        {
            sleeve.Line(Tint.Of("#6c5fae"), 1.1f, new(x, y), new(x, 61));
            sleeve.Glow(x, y, size * 4.6f, glow, 0.75f);
            sleeve.Disc(x, y, size, glow);
            sleeve.Disc(x, y, size * 0.55f, Tint.Of("#fff4cc"));
            for (int i = 0; i < 8; i++)
            {
                float wide = size * (2.4f - i * 0.2f) * sleeve.Next(0.7f, 1.2f);
                sleeve.Box(x - wide / 2, 64 + i * 4.6f, wide, 1.6f, glow.Fade(0.95f - i * 0.11f), 0.8f);
            }
        }
        sleeve.Box(0, 60, 100, 1.4f, Tint.Of("#7a6cc0"));
        sleeve.Person(16, "pose point mood tender at 33 eyes 46 size 0.36 gaze 0.9 -0.5", "night", new Vector2(68, 33));
    }

    private static void Waves(Sleeve sleeve, float top, params ReadOnlySpan<string> colours)
    {
        for (int i = 0; i < colours.Length; i++)
        {
            float y = top + i * 7, swing = i % 2 == 0 ? 1.4f : -1.4f;
            sleeve.Fill(
                Shape.Pieces(
                    [new(-5, y), new(14, y - swing), new(32, y + swing), new(50, y - swing), new(68, y + swing), new(86, y - swing), new(105, y)],
                    [new(105, 105), new(-5, 105)]),
                Tint.Of(colours[i]));
        }
    }
}
