namespace Velmo.Content.Drawing;

internal static class SeaJackets
{
    public static void Ferry(Sleeve sleeve)
    {
        sleeve.Box(0, 0, 100, 31, Tint.Of("#ff9f8c"));
        sleeve.Box(0, 30, 100, 40, Tint.Of("#ffc68f"));
        sleeve.Disc(65, 57, 21.5f, Tint.Of("#ffefc8"));
        Tint navy = Tint.Of("#2c2a5e");
        sleeve.Box(0, 62, 100, 20, Tint.Of("#4a68c0"));
        sleeve.Box(39, 35, 6, 11, Tint.Of("#ff5599"), 1);
        sleeve.Box(27.5f, 45, 21.5f, 9, Tint.White, 1.5f);
        sleeve.Box(18, 52.5f, 40.5f, 9.5f, Tint.White, 1.5f);
        for (int i = 0; i < 5; i++) sleeve.Box(22 + i * 6.7f, 55.2f, 3.8f, 3.8f, navy, 1);
        sleeve.Fill(Shape.Polygon(new(7, 61), new(74.5f, 61), new(68, 74), new(13, 74)), navy);
        string[] waves = ["#4a68c0", "#3a52ac", "#2f4090", "#253078", "#1c2460"];
        for (int i = 0; i < waves.Length; i++)
        {
            float y = 64 + i * 8 + (i == 0 ? -2 : 1), swing = i % 2 == 0 ? 1.6f : -1.6f;
            sleeve.Fill(
                Shape.Pieces(
                    [
                        new(-5, y + 6), new(14, y + 6 - swing), new(32, y + 6 + swing), new(50, y + 6 - swing), new(68, y + 6 + swing),
                        new(86, y + 6 - swing), new(105, y + 6)],
                    [new(105, 105), new(-5, 105)]),
                Tint.Of(waves[i]));
        }
    }

    public static void Lights(Sleeve sleeve)
    {
        sleeve.Box(0, 0, 100, 100, Tint.Of("#1f1b48"));
        sleeve.Box(0, 56, 100, 44, Tint.Of("#2a2460"));
        Tint glow = Tint.Of("#ffc861");
        foreach ((float x, float y, float size) in new[] { (12f, 32f, 4.6f), (29, 20, 5.4f), (47, 35, 6.4f), (66, 16, 5), (86, 28, 5.8f) })
        {
            sleeve.Line(Tint.Of("#5a4f96"), 1.2f, new(x, y), new(x, 60));
            sleeve.Disc(x, y, size * 1.8f, glow.Fade(0.24f));
            sleeve.Disc(x, y, size, glow);
            sleeve.Disc(x + size * 0.3f, y - size * 0.3f, size * 0.3f, Tint.Of("#fff4cc"));
            for (int i = 0; i < 7; i++)
            {
                float wide = size * (2.1f - i * 0.2f) * sleeve.Next(0.7f, 1.2f);
                sleeve.Box(x - wide / 2, 62 + i * 5, wide, 1.7f, glow.Fade(0.95f - i * 0.12f), 0.85f);
            }
        }
        sleeve.Box(0, 56, 100, 1.6f, Tint.Of("#6c5fae"));
    }
}
