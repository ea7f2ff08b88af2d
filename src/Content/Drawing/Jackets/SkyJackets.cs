using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Songs that look up.</summary>
internal static class SkyJackets
{
    /// <summary>Lift number three leaves the ferry's mast for the moon.</summary>
    public static void Elevator(Sleeve sleeve)
    {
        sleeve.Sky("#1f1a58", "#40348c", "#7a62c4", "#d59ad4");
        var moon = new Vector2(50, 20);
        sleeve.Scene("night", scene => Sky.DrawStars(scene, 900, 170));
        sleeve.Glow(50, 20, 66, Tint.Of("#ffe9a0"), 0.8f);
        foreach (float halo in new[] { 42f, 35 }) sleeve.Disc(50, 15, halo, Tint.Of("#fff0b4").Fade(0.13f));
        sleeve.Disc(50, 15, 27, Tint.Of("#f2d98c"));
        sleeve.Pencil.Within(Shape.Oval(50, 15, 27, 27), () =>
        {
            sleeve.Disc(53, 12.5f, 27, Tint.Of("#fff0b4"));
            foreach ((float x, float y, float size) in new[] { (36f, 9f, 4f), (62, 20, 6), (47, 27, 3), (67, 5, 2.6f), (41, 19, 2) })
            {
                sleeve.Disc(x, y, size, Tint.Of("#e2c574"));
                sleeve.Disc(x + size * 0.14f, y + size * 0.16f, size * 0.88f, Tint.Of("#f0dc98"));
            }
        });
        foreach (float x in new[] { 34f, 66 }) sleeve.Line(Tint.Of("#d8ccfa"), 1.2f, new(x, 36), new(x, 104));
        sleeve.Scene("night", scene =>
        {
            foreach ((float x, float y, float width) in new[] { (-130f, 700f, 360f), (740, 600, 360), (-250, 985, 430), (780, 960, 430) })
                Clouds.DrawOne(scene, new Vector2(x, y), width, 0.95f);
        });
        DrawLift(sleeve, moon);
    }

    private static void DrawLift(Sleeve sleeve, Vector2 moon)
    {
        SKPath pane = Shape.Box(27, 50, 46, 35, 5), cabin = Shape.Box(23, 46, 54, 48, 8);
        sleeve.Box(42, 42.6f, 16, 6, Tint.White.Shade, 2);
        sleeve.Fill(cabin.Moved(1.2f, 1.6f), Tint.Of("#2a2266").Fade(0.5f));
        sleeve.Fill(cabin, Tint.White.Shade);
        sleeve.Pencil.Within(cabin, () => sleeve.Fill(cabin.Moved(1.8f, -2.2f), Tint.White));
        sleeve.Fill(pane, Tint.Of("#5a48a8"));
        sleeve.Pencil.Within(pane, () =>
        {
            sleeve.Glow(50, 48, 40, Tint.Of("#ffe9a0"), 0.9f);
            sleeve.Person(3, "pose stand mood joy at 39 eyes 69 size 0.2 gaze 0.5 -1", "dusk", moon);
            sleeve.Person(4, "pose reach mood thrill mirrored at 61 eyes 73 size 0.19 gaze -0.3 -1", "dusk", moon);
        });
        sleeve.Pencil.Stroke(pane, Tint.Of("#ff5599"), 1.8f);
        sleeve.Fill(Shape.Polygon(new(60, 50), new(68, 50), new(52, 85), new(44, 85)), Tint.White.Fade(0.14f));
        for (int i = 0; i < 3; i++)
        {
            if (i == 2) sleeve.Glow(56, 89.6f, 6, Tint.Of("#ff5599"));
            sleeve.Disc(44 + i * 6, 89.6f, 1.6f, Tint.Of(i == 2 ? "#ff5599" : "#c8c0e4"));
        }
    }

    /// <summary>A bouquet that receives.</summary>
    public static void Bouquet(Sleeve sleeve)
    {
        sleeve.Sky("#07606f", "#12a39c", "#9af0d0");
        sleeve.Rays(50, 40, 16, Tint.White.Fade(0.07f));
        sleeve.Glow(50, 40, 60, Tint.Of("#d8fff0"), 0.7f);
        for (int i = 6; i > 0; i--) sleeve.Pencil.Stroke(Shape.Oval(50, 38, i * 12, i * 12), Tint.White.Fade(0.42f - i * 0.05f), 0.7f);
        sleeve.Person(21, "pose heart mood tender at 50 eyes 43 size 0.42 gaze 0 0.8", "day", new Vector2(80, 10));
        Tint[] colours = [
            Tint.Of("#ff5599"), Tint.Of("#ffd23a"), Tint.Of("#fff4f8"), Tint.Of("#ff9a5c"), Tint.Of("#ff7fae"), Tint.Of("#ffe07a"),
            Tint.Of("#ff5599")];
        (float X, float Y, float Size)[] heads = [
            (10, 62, 8.5f), (24, 73, 9), (39, 81, 9), (50, 93, 10), (62, 81, 9), (77, 73, 9), (91, 62, 8.5f)];
        var foot = new Vector2(50, 128);
        Tint stem = Tint.Of("#0a5a5c"), leaf = Tint.Of("#1f8a72");
        foreach ((float x, float y, float size) in heads)
        {
            Vector2 head = new(x, y), way = Vector2.Normalize(head - foot), across = new(-way.Y, way.X);
            float away = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
            // The hands in the middle stay clear.
            if (MathF.Abs(x - 50) > 20)
            {
                foreach (float ring in new[] { 1.3f, 1.65f }) sleeve.Pencil.Stroke(
                    Shape.Arc(head, size * ring, away - 32, 64), Tint.White.Fade(0.9f), 1.1f);
            }
            sleeve.Line(stem, 1.5f, foot, head);
            // Each stem is an aerial: its rungs grow shorter towards the flower.
            for (int rung = 1; rung < 4; rung++) sleeve.Line(
                stem, 1, head - way * (17 - rung * 4) - across * (6.4f - rung * 1.2f),
                head - way * (17 - rung * 4) + across * (6.4f - rung * 1.2f));
        }
        for (int i = 0; i < 9; i++) sleeve.Fill(
            Motifs.Leaf(new Vector2(6 + i * 11, 100), 13, -150 + i * 15), i % 2 == 0 ? leaf : leaf.Shade);
        for (int i = 0; i < heads.Length; i++) DrawAerialFlower(sleeve, new Vector2(heads[i].X, heads[i].Y), heads[i].Size, colours[i]);
    }

    private static void DrawAerialFlower(Sleeve sleeve, Vector2 at, float size, Tint colour)
    {
        sleeve.Fill(Motifs.Flower(at + new Vector2(-0.5f, 1), size), colour.Shade.Shade);
        sleeve.Fill(Motifs.Flower(at, size), colour);
        for (int i = 0; i < 5; i++) sleeve.Line(colour.Shade, 0.7f, at, at + Motifs.Way(i * 72 - 90) * size * 0.68f);
        sleeve.Disc(at.X, at.Y, size * 0.3f, Tint.Of("#5a2f4a"));
        sleeve.Disc(at.X + size * 0.07f, at.Y - size * 0.08f, size * 0.12f, Tint.Of("#ffe9a8"));
    }

    /// <summary>Two couriers race the evening along thirteen pylons.</summary>
    public static void Pylons(Sleeve sleeve)
    {
        sleeve.Sky("#2a1850", "#7a2078", "#e04a6e", "#ff9a5c", "#ffc46a");
        var sun = new Vector2(66, 62);
        sleeve.Rays(sun.X, sun.Y, 12, Tint.Of("#ffdc8a").Fade(0.13f));
        sleeve.Glow(sun.X, sun.Y, 56, Tint.Of("#ffdc8a"), 0.7f);
        sleeve.Disc(sun.X, sun.Y, 22, Tint.Of("#ffe6a4"));
        sleeve.Scene("dusk", scene =>
        {
            Clouds.DrawOne(scene, new Vector2(620, 190), 330, 0.8f);
            Clouds.DrawOne(scene, new Vector2(-90, 130), 250, 0.6f);
            Sky.DrawHills(scene, 840, 150, 0.1f);
            Houses.DrawRow(scene, 540, 1020, 826, 46, 0.7f);
        });
        sleeve.Fill(Shape.Pieces([new(-4, 81), new(28, 80), new(60, 83), new(104, 78)], [new(104, 104), new(-4, 104)]), Tint.Of("#3a1a54"));
        DrawPylons(sleeve);
        sleeve.Fill(Shape.Pieces([new(-4, 96), new(40, 91), new(104, 95)], [new(104, 104), new(-4, 104)]), Tint.Of("#1f0f38"));
        sleeve.Person(12, "pose run mood fierce at 74 eyes 33 size 0.165", "dusk", sun);
        sleeve.Person(10, "pose leap mood laugh at 36 eyes 45 size 0.155", "dusk", sun);
    }

    /// <summary>Thirteen of them, each nearer and darker than the last, and the wires between them.</summary>
    private static void DrawPylons(Sleeve sleeve)
    {
        (Vector2 Left, Vector2 Right)? last = null;
        for (int i = 0; i < 13; i++)
        {
            float near = MathF.Pow(i / 12f, 2.2f), size = 5 + 86 * near, x = 84 - 80 * near, foot = 82 + 14 * near, top = foot - size;
            float width = size * 0.13f, line = 0.16f + 0.95f * near;
            Tint steel = Tint.Of("#c4506e").Mix(Tint.Of("#2a1444"), 0.35f + 0.65f * MathF.Sqrt(near));
            foreach (int side in new[] { -1, 1 }) sleeve.Line(
                steel, line, new(x + side * width, foot), new(x + side * width * 0.24f, top + size * 0.2f), new(x, top));
            for (int rung = 0; rung < 4; rung++)
            {
                float low = 0.2f * rung, high = low + 0.2f, wide = width * (1 - low * 0.95f), narrow = width * (1 - high * 0.95f);
                sleeve.Line(steel, line * 0.5f, new(x - wide, foot - size * low), new(x + narrow, foot - size * high));
                sleeve.Line(steel, line * 0.5f, new(x + wide, foot - size * low), new(x - narrow, foot - size * high));
            }
            sleeve.Line(steel, line, new(x - width * 1.7f, top + size * 0.17f), new(x + width * 1.7f, top + size * 0.17f));
            (Vector2 Left, Vector2 Right) arms = (new(x - width * 1.7f, top + size * 0.2f), new(x + width * 1.7f, top + size * 0.2f));
            if (last is { } before)
            {
                Hang(before.Left, arms.Left);
                Hang(before.Right, arms.Right);
            }
            last = arms;

            void Hang(Vector2 from, Vector2 to) =>
                sleeve.Line(steel, 0.1f + near * 0.4f, from, (from + to) / 2 + new Vector2(0, 5 * near), to);
        }
    }
}
