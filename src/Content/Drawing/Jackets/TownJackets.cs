using SkiaSharp;

namespace Velmo.Content.Drawing;

internal static class TownJackets
{
    public static void Cable(Sleeve sleeve)
    {
        sleeve.Box(0, 0, 100, 100, Tint.Of("#ff8a4a"));
        sleeve.Disc(66, 34, 34, Tint.Of("#ffa55a"));
        sleeve.Disc(66, 34, 22, Tint.Of("#ffd27a"));
        sleeve.Fill(Shape.Polygon(new(-6, 104), new(24, 58), new(50, 104)), Tint.Of("#a03a64"));
        sleeve.Fill(Shape.Polygon(new(30, 104), new(70, 62), new(108, 104)), Tint.Of("#7a2a5c"));
        sleeve.Fill(Shape.Polygon(new(10, 104), new(44, 78), new(80, 104)), Tint.Of("#5a1f50"));
        sleeve.Line(Tint.Of("#4a1a48"), 1.5f, new(-5, 62), new(50, 33), new(105, 8));
        SKMatrix tilt = SKMatrix.CreateRotationDegrees(-14, 45, 36);
        sleeve.Fill(Shape.Box(43.8f, 35, 2.4f, 12).Turned(tilt), Tint.Of("#4a1a48"));
        sleeve.Fill(Shape.Box(27, 46, 36, 26, 6).Turned(tilt), Tint.White);
        sleeve.Fill(Shape.Box(27, 62, 36, 10, 5).Turned(tilt), Tint.Of("#12b8ac"));
        for (int i = 0; i < 3; i++) sleeve.Fill(Shape.Box(30.4f + i * 10.4f, 50, 8.4f, 9.5f, 2).Turned(tilt), Tint.Of("#12b8ac"));
    }

    public static void Greenhouse(Sleeve sleeve)
    {
        sleeve.Box(0, 0, 100, 100, Tint.Of("#c4f0da"));
        SKPath dome = Shape.Oval(50, 54, 40, 40);
        sleeve.Fill(dome, Tint.Of("#effff6"));
        Tint iron = Tint.Of("#52bd92");
        sleeve.Pencil.Stroke(dome, iron, 2.2f);
        sleeve.Line(iron, 1.6f, new(50, 14), new(50, 94));
        sleeve.Line(iron, 1.6f, new(50, 14), new(30, 40), new(27, 90));
        sleeve.Line(iron, 1.6f, new(50, 14), new(70, 40), new(73, 90));
        sleeve.Line(iron, 1.6f, new(11, 48), new(89, 48));
        foreach ((float x, float y, float size, float turn, string green) in new[]
                 { (30f, 82f, 24f, -128f, "#4fae82"), (70, 82, 24, -52, "#4fae82"), (36, 72, 25, -112, "#3a9a70"), (64, 72, 25, -68, "#3a9a70"), (50, 68, 29, -90, "#2f8a62") })
            sleeve.Fill(Drawing.Motifs.Leaf(new Vector2(x, y), size, turn), Tint.Of(green));
        sleeve.Box(24, 92, 52, 8, Tint.Of("#3a9a70"));
        sleeve.Fill(Drawing.Motifs.Leaf(new Vector2(8, 94), 25, -60), Tint.Of("#74d0a4"));
        sleeve.Fill(Drawing.Motifs.Leaf(new Vector2(92, 94), 25, -120), Tint.Of("#74d0a4"));
        sleeve.Disc(50, 42, 8, Tint.Of("#ff5f8c"));
        sleeve.Disc(50, 42, 3.6f, Tint.Of("#ffd98a"));
    }

    public static void Bird(Sleeve sleeve)
    {
        sleeve.Box(0, 0, 100, 100, Tint.Of("#ffc7a8"));
        sleeve.Disc(72, 26, 15, Tint.Of("#ffe6b4"));
        sleeve.Fill(Drawing.Motifs.Gear(new Vector2(38, 92), 46, 13), Tint.Of("#c0577c"));
        sleeve.Fill(Drawing.Motifs.Gear(new Vector2(92, 78), 23, 10), Tint.Of("#8a3f74"));
        sleeve.Line(Tint.Of("#4a2f6a"), 1.5f, new(48, 44), new(48, 52));
        sleeve.Line(Tint.Of("#4a2f6a"), 1.5f, new(54, 44), new(54, 52));
        sleeve.Fill(Shape.Polygon(new(34, 36), new(17, 27), new(20, 38)), Tint.Of("#4a58b8"));
        sleeve.Fill(Shape.Blob(new(30, 33), new(44, 25), new(60, 25), new(67, 34), new(60, 45), new(45, 46)), Tint.Of("#5f74dc"));
        sleeve.Disc(62, 26, 9.4f, Tint.Of("#5f74dc"));
        sleeve.Fill(Shape.Polygon(new(70, 23), new(79, 27), new(70, 30)), Tint.Of("#ffb41f"));
        sleeve.Fill(Drawing.Motifs.Leaf(new Vector2(44, 34), 13, 165), Tint.Of("#9db0ff"));
        sleeve.Disc(64, 24, 1.7f, Tint.White);
        sleeve.Disc(64.3f, 24.2f, 1, Tint.Of("#2a1f50"));
        Emblems.DrawKey(sleeve.Pencil, new Vector2(46, 22), 6, Tint.Of("#ffe08a"));
    }
}
