using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Songs that look up.</summary>
internal static class SkyJackets
{
    /// <summary>Lift number three leaves the ferry's mast for the moon.</summary>
    public static void Elevator(Sleeve sleeve)
    {
        sleeve.Sky("#2a2266", "#4a3a90", "#7a62c4", "#b58ad0");
        for (int i = 0; i < 60; i++) sleeve.Disc(sleeve.Next(2, 98), sleeve.Next(2, 98), sleeve.Next(0.3f, 0.8f), Tint.White.Fade(0.85f));
        sleeve.Glow(50, 20, 62, Tint.Of("#ffe9a0"), 0.7f);
        sleeve.Disc(50, 15, 27, Tint.Of("#fff0b4"));
        foreach ((float x, float y, float size) in new[] { (39f, 8f, 4f), (60, 20, 6), (48, 25, 3), (66, 6, 2.6f) }) sleeve.Disc(
            x, y, size, Tint.Of("#ecd78c"));
        foreach (float x in new[] { 34f, 66 }) sleeve.Line(Tint.Of("#c8b8f4"), 1.2f, new(x, 36), new(x, 104));
        SKPath pane = Shape.Box(27, 50, 46, 35, 5);
        sleeve.Box(42, 43, 16, 6, Tint.White, 2);
        sleeve.Box(23, 46, 54, 48, Tint.White, 8);
        sleeve.Fill(pane, Tint.Of("#5a48a8"));
        sleeve.Pencil.Within(pane, () =>
        {
            sleeve.Glow(50, 48, 34, Tint.Of("#ffe9a0"), 0.8f);
            sleeve.Person(3, "pose stand mood joy at 39 eyes 69 size 0.2 gaze 0.5 -1", "night", new Vector2(50, 20));
            sleeve.Person(4, "pose reach mood thrill mirrored at 61 eyes 73 size 0.19 gaze -0.3 -1", "night", new Vector2(50, 20));
        });
        sleeve.Pencil.Stroke(pane, Tint.Of("#ff5599"), 1.6f);
        sleeve.Fill(Shape.Polygon(new(60, 50), new(68, 50), new(52, 85), new(44, 85)), Tint.White.Fade(0.14f));
        for (int i = 0; i < 3; i++) sleeve.Disc(44 + i * 6, 89.6f, 1.5f, Tint.Of(i == 2 ? "#ff5599" : "#c8c0e4"));
    }

    /// <summary>A bouquet that receives.</summary>
    public static void Bouquet(Sleeve sleeve)
    {
        sleeve.Sky("#0a6f80", "#12a39c", "#7fe0c8");
        for (int i = 6; i > 0; i--) sleeve.Disc(50, 34, i * 13, Tint.White.Fade(0.09f));
        for (int i = 6; i > 0; i--) sleeve.Pencil.Stroke(Shape.Oval(50, 34, i * 13, i * 13), Tint.White.Fade(0.3f), 0.5f);
        sleeve.Person(21, "pose heart mood tender at 50 eyes 46 size 0.43 gaze 0 0.8", "day", new Vector2(50, 20));
        Tint[] colours = [Tint.Of("#ff6f9c"), Tint.Of("#ffd23a"), Tint.White, Tint.Of("#ffae6a"), Tint.Of("#ff5599")];
        (float X, float Y, float Size)[] heads = [(15, 66, 9), (28, 78, 8), (50, 82, 9.5f), (72, 78, 8), (85, 66, 9)];
        Tint stem = Tint.Of("#083f4c");
        for (int i = 0; i < heads.Length; i++)
        {
            (float x, float y, float size) = heads[i];
            var foot = new Vector2(50 + (x - 50) * 0.2f, 104);
            sleeve.Line(stem, 1.5f, foot, new(x, y));
            // Each stem is an aerial with rungs that grow shorter towards the flower.
            for (int rung = 1; rung < 4; rung++)
            {
                Vector2 at = Vector2.Lerp(foot, new Vector2(x, y), rung * 0.22f), way = Vector2.Normalize(new Vector2(x, y) - foot);
                var across = new Vector2(-way.Y, way.X) * (5 - rung);
                sleeve.Line(stem, 1, at - across, at + across);
            }
            sleeve.Fill(Motifs.Flower(new Vector2(x, y + 0.8f), size), colours[i].Shade);
            sleeve.Fill(Motifs.Flower(new Vector2(x, y), size), colours[i]);
            sleeve.Disc(x, y, size * 0.3f, stem);
            foreach (float turn in new[] { -150f, -70 }) sleeve.Pencil.Stroke(
                Shape.Arc(new Vector2(x, y), size * 1.35f, turn, 40), Tint.White.Fade(0.85f), 0.9f);
        }
    }

    /// <summary>Two couriers race the evening along thirteen pylons.</summary>
    public static void Pylons(Sleeve sleeve)
    {
        sleeve.Sky("#2a1850", "#7a2078", "#e04a6e", "#ff9a5c", "#ffc46a");
        sleeve.Rays(70, 66, 12, Tint.Of("#ffdc8a").Fade(0.13f));
        sleeve.Glow(70, 66, 46, Tint.Of("#ffdc8a"), 0.6f);
        sleeve.Disc(70, 66, 17, Tint.Of("#ffe6a4"));
        sleeve.Fill(Shape.Pieces([new(-4, 84), new(28, 77), new(60, 86), new(104, 76)], [new(104, 104), new(-4, 104)]), Tint.Of("#2a1444"));
        Tint steel = Tint.Of("#1c0f34");
        Vector2? left = null, right = null;
        for (int i = 0; i < 13; i++)
        {
            // Thirteen of them, each nearer than the last.
            float near = MathF.Pow(i / 12f, 1.8f), size = 5 + 62 * near, x = 78 - 66 * near, foot = 81 + 15 * near, top = foot - size;
            float width = size * 0.17f, line = 0.25f + 1.3f * near;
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
        sleeve.Person(12, "pose run mood fierce at 70 eyes 41 size 0.125", "dusk", new Vector2(70, 66));
        sleeve.Person(10, "pose leap mood laugh at 36 eyes 48 size 0.12", "dusk", new Vector2(70, 66));
    }
}
