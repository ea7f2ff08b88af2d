using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <content>Shops: a window full of goods, an awning, a sign.</content>
internal sealed partial class TownHouse
{
    private static readonly string[] Goods = ["#ff7f9a", "#ffd166", "#5fd0c0", "#8fa6ff", "#ffffff", "#ffa36a"];

    private void DrawShop()
    {
        float left = x + 26, wide = width * 0.56f, high = foot - 150;
        Tint wood = accent.Mix(accent.Shade, 0.5f);
        scene.Box(left - 10, high - 10, wide + 20, 128, wood, 6);
        SKPath pane = Shape.Box(left, high, wide, 106, 5);
        scene.Gradient(pane, high, high + 106, Tint.Of("#5d5a8e"), Tint.Of("#b98f8f"));
        scene.Pencil.Within(pane, () =>
        {
            foreach (float shelf in (float[])[52, 102]) scene.Box(left, high + shelf, wide, 5, Tint.Of("#e8c49a"));
            DrawShelf(left, high + 52, wide, isUpper: true);
            DrawShelf(left, high + 102, wide, isUpper: false);
            scene.Fill(Shape.Polygon(new(left + 40, high), new(left + 74, high), new(left + 18, high + 110), new(left - 16, high + 110)), Tint.White.Fade(0.22f));
        });
        scene.Box(left + wide * 0.5f - 3, high, 6, 106, wood);
        lights.Add(pane, Tint.Of("#ffb45e"), 0.1f + scene.Next(0, 0.12f), 34, 0.5f);
        DrawDoor(x + width * 0.82f);
        DrawAwning(x + 10, foot - 206, width * 0.68f);
        DrawSign(new Vector2(x + width - 19, foot - 172));
    }

    private void DrawShelf(float left, float board, float wide, bool isUpper)
    {
        for (float at = left + 16; at < left + wide - 8; at += 27)
        {
            Tint colour = Tint.Of(Goods[(int)scene.Next(0, 5.99f)]);
            switch (plan.GroundFloor)
            {
                case GroundFloor.Records:
                    scene.Box(at - 12, board - 26, 24, 25, colour, 2);
                    scene.Fill(Shape.Oval(at, board - 13, 8, 8), Tint.Of("#3a3560"));
                    scene.Fill(Shape.Oval(at, board - 13, 3, 3), Tint.White);
                    break;
                case GroundFloor.Flowers:
                    scene.Box(at - 7, board - 14, 14, 14, Tint.Of("#d98a6a"), 2);
                    for (int i = 0; i < 5; i++) scene.Fill(Shape.Oval(at + (i - 2) * 5, board - 20 - i % 2 * 7, 6, 6), i % 2 == 0 ? colour : Tint.Of("#6fbf7e"));
                    break;
                case GroundFloor.Nets:
                    scene.Fill(Shape.Oval(at, board - 11, 11, 11), colour);
                    scene.Box(at - 11, board - 14, 22, 5, Tint.White);
                    break;
                case GroundFloor.Lamps:
                    SKPath lamp = Shape.Polygon(new(at - 7, board - 5), new(at - 10, board - 27), new(at + 10, board - 27), new(at + 7, board - 5));
                    scene.Fill(lamp, Tint.Of("#fff0c4"));
                    lights.Add(lamp, LightBook.Warm[(int)scene.Next(0, 3.99f)], 0.1f, 14, 1);
                    scene.Box(at - 9, board - 5, 18, 5, Iron, 2);
                    scene.Fill(Shape.Polygon(new(at - 12, board - 26), new(at, board - 36), new(at + 12, board - 26)), Iron);
                    break;
                default:
                    // Cups below, cakes above.
                    scene.Box(at - 8, board - 14, 16, 14, Tint.White, 4);
                    scene.Pencil.Stroke(Shape.Oval(at + 10, board - 8, 4, 4), Tint.White, 3);
                    if (isUpper) scene.Fill(Shape.Oval(at, board - 19, 9, 6), Tint.Of("#e0a05f"));
                    break;
            }
        }
    }

    private void DrawAwning(float left, float high, float wide)
    {
        const float Spread = 14, Drop = 46;
        Tint shadow = Tint.Of("#4a4478");
        scene.Melt(Shape.Box(left + 8, high + 50, wide - 8, 60), high + 50, high + 106, shadow.Fade(0.5f), shadow.Fade(0));
        int stripes = (int)(wide / 26);
        float step = wide / stripes, lowStep = (wide + 2 * Spread) / stripes;
        for (int i = 0; i < stripes; i++)
        {
            Tint colour = i % 2 == 0 ? accent : Tint.White;
            float from = left + i * step, low = left - Spread + i * lowStep;
            scene.Fill(Shape.Polygon(new(from, high), new(from + step, high), new(low + lowStep, high + Drop), new(low, high + Drop)), colour);
            scene.Fill(Shape.Box(low, high + 40, lowStep, 24, 11), colour.Shade.Mix(colour, 0.45f));
        }

        scene.Box(left - 3, high - 5, wide + 6, 9, accent.Shade, 4);
        SKPath cloth = Shape.Polygon(new(left, high), new(left + wide, high), new(left + wide + Spread, high + Drop), new(left - Spread, high + Drop));
        scene.Melt(cloth, high, high + Drop, Tint.White.Fade(0.3f), Tint.White.Fade(0));
    }

    /// <summary>A disc on an iron arm, with what one gets there.</summary>
    private void DrawSign(Vector2 at)
    {
        scene.Line(Iron, 5, at + new Vector2(-21, -36), at + new Vector2(25, -36));
        scene.Line(Iron, 3, at + new Vector2(-21, -58), at + new Vector2(9, -37));
        scene.Box(at.X - 2, at.Y - 34, 3, 10, Iron);
        scene.Pencil.Part(Shape.Oval(at.X, at.Y, 25, 25), Tint.Of("#fffaf0"), 5);
        switch (plan.GroundFloor)
        {
            case GroundFloor.Records:
                scene.Fill(Motifs.NoteHead(at + new Vector2(-3, 7), 9), accent);
                scene.Box(at.X + 3, at.Y - 14, 3.4f, 20, accent);
                break;
            case GroundFloor.Flowers:
                scene.Fill(Motifs.Flower(at, 14), accent);
                scene.Pencil.Dot(at, 4, Tint.Of("#ffd166"));
                break;
            case GroundFloor.Nets:
                scene.Fill(Shape.Blob(at + new Vector2(-14, 0), at + new Vector2(-2, -8), at + new Vector2(10, 0), at + new Vector2(-2, 8)), accent);
                scene.Fill(Shape.Polygon(at + new Vector2(8, 0), at + new Vector2(17, -8), at + new Vector2(17, 8)), accent);
                break;
            case GroundFloor.Lamps:
                scene.Fill(Shape.Polygon(at + new Vector2(-7, 12), at + new Vector2(-11, -6), at + new Vector2(11, -6), at + new Vector2(7, 12)), accent);
                scene.Fill(Shape.Polygon(at + new Vector2(-14, -6), at + new Vector2(0, -17), at + new Vector2(14, -6)), accent);
                break;
            default:
                scene.Box(at.X - 10, at.Y - 6, 18, 15, accent, 5);
                scene.Pencil.Stroke(Shape.Oval(at.X + 10, at.Y, 5, 5), accent, 3);
                break;
        }
    }
}
