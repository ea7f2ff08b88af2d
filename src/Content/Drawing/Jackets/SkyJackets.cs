namespace Velmo.Content.Drawing;

internal static class SkyJackets
{
    public static void Elevator(Sleeve sleeve)
    {
        sleeve.Box(0, 0, 100, 100, Tint.Of("#4a3a90"));
        sleeve.Disc(50, 30, 37, Tint.Of("#6a55b4"));
        for (int i = 0; i < 46; i++) sleeve.Disc(sleeve.Next(2, 98), sleeve.Next(2, 98), sleeve.Next(0.3f, 0.8f), Tint.White.Fade(0.85f));
        sleeve.Disc(50, 26, 18.5f, Tint.Of("#fff0b4"));
        foreach ((float x, float y, float size) in new[] { (43f, 20f, 3.4f), (57, 30, 5), (50, 36, 2.4f) }) sleeve.Disc(x, y, size, Tint.Of("#ecd78c"));
        foreach (float x in new[] { 43.5f, 56.5f }) sleeve.Line(Tint.Of("#9484d8"), 1.3f, new(x, 45), new(x, 104));
        sleeve.Box(40, 59, 20, 24, Tint.White, 4);
        sleeve.Box(43.2f, 62.5f, 6.2f, 17, Tint.Of("#ff5599"), 1.4f);
        sleeve.Box(50.6f, 62.5f, 6.2f, 17, Tint.Of("#ff5599"), 1.4f);
        sleeve.Box(46, 55.5f, 8, 4, Tint.White, 1.4f);
    }

    public static void Bouquet(Sleeve sleeve)
    {
        sleeve.Box(0, 0, 100, 100, Tint.Of("#0f8f92"));
        for (int i = 4; i > 0; i--) sleeve.Disc(50, 42, i * 14, Tint.Of("#0f8f92").Mix(Tint.Of("#c8fff0"), 0.1f + (4 - i) * 0.17f));
        Tint[] colours = [Tint.Of("#ff6f9c"), Tint.Of("#ffd23a"), Tint.White, Tint.Of("#ffae6a"), Tint.Of("#ff5599")];
        (float X, float Y, float Size)[] heads = [(20, 40, 8), (35, 24, 9), (52, 17, 10.5f), (69, 27, 9), (82, 43, 8)];
        for (int i = 0; i < heads.Length; i++)
        {
            (float x, float y, float size) = heads[i];
            sleeve.Line(Tint.Of("#083f4c"), 1.6f, new(50, 80), new(50 + (x - 50) * 0.55f, 56), new(x, y));
            // Each stem is an aerial with rungs that grow shorter towards the flower.
            for (int rung = 1; rung < 4; rung++)
            {
                Vector2 at = Vector2.Lerp(new Vector2(50 + (x - 50) * 0.55f, 56), new Vector2(x, y), rung * 0.21f);
                sleeve.Line(Tint.Of("#083f4c"), 1.1f, at - new Vector2(5.4f - rung, 0), at + new Vector2(5.4f - rung, 0));
            }
            sleeve.Fill(Drawing.Motifs.Flower(new Vector2(x, y), size), colours[i]);
            sleeve.Disc(x, y, size * 0.3f, Tint.Of("#083f4c"));
        }
        sleeve.Fill(Shape.Polygon(new(33, 67), new(67, 67), new(56, 97), new(44, 97)), Tint.Of("#fff4dc"));
        sleeve.Fill(Shape.Polygon(new(50, 67), new(67, 67), new(56, 97), new(50, 97)), Tint.Of("#ffdcb0"));
        sleeve.Box(40, 77, 20, 5, Tint.Of("#ff5599"), 2.5f);
    }

    public static void Pylons(Sleeve sleeve)
    {
        string[] sky = ["#2a1850", "#5a2070", "#a02a7c", "#e04a6e", "#ff8a5c"];
        for (int i = 0; i < sky.Length; i++) sleeve.Box(0, i * 17, 100, 30, Tint.Of(sky[i]));
        sleeve.Disc(70, 70, 17, Tint.Of("#ffdc8a"));
        sleeve.Fill(Shape.Pieces([new(-4, 84), new(28, 77), new(60, 86), new(104, 76)], [new(104, 104), new(-4, 104)]), Tint.Of("#2a1444"));
        Tint steel = Tint.Of("#1c0f34");
        Vector2? left = null, right = null;
        for (int i = 0; i < 13; i++)
        {
            // Thirteen of them, each nearer than the last.
            float near = MathF.Pow(i / 12f, 1.8f), size = 5 + 62 * near, x = 78 - 66 * near, foot = 81 + 15 * near, top = foot - size, width = size * 0.17f, line = 0.25f + 1.3f * near;
            sleeve.Line(steel, line, new(x - width, foot), new(x, top));
            sleeve.Line(steel, line, new(x + width, foot), new(x, top));
            sleeve.Line(steel, line, new(x - width * 1.4f, top + size * 0.2f), new(x + width * 1.4f, top + size * 0.2f));
            sleeve.Line(steel, line * 0.7f, new(x - width * 0.7f, top + size * 0.7f), new(x + width * 0.4f, top + size * 0.4f));
            sleeve.Line(steel, line * 0.7f, new(x + width * 0.7f, top + size * 0.7f), new(x - width * 0.4f, top + size * 0.4f));
            Vector2 one = new(x - width * 1.4f, top + size * 0.2f), two = new(x + width * 1.4f, top + size * 0.2f);
            if (left is { } a && right is { } b)
            {
                sleeve.Line(steel, 0.2f + near * 0.5f, a, (a + one) / 2 + new Vector2(0, 5 * near), one);
                sleeve.Line(steel, 0.2f + near * 0.5f, b, (b + two) / 2 + new Vector2(0, 5 * near), two);
            }
            (left, right) = (one, two);
        }
    }
}
