using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <content>Ground floors: shops with their goods, doors, awnings and signs.</content>
internal sealed partial class TownHouse
{
    private void DrawGroundFloor(float x, float foot, float width, Tint wall, Tint accent, string kind)
    {
        float top = foot - Ground;
        scene.Box(x - 4, top - 4, width + 8, 13, wall.Light.Mix(Tint.White, 0.3f), 4);
        scene.Box(x, top + 9, width, 7, wall.Shade.Fade(0.6f));
        scene.Box(x, foot - 34, width, 34, wall.Shade.Mix(Tint.Of("#8f8fb4"), 0.45f));
        scene.Box(x, foot - 37, width, 5, wall.Light.Fade(0.8f));
        if (kind == "arch")
        {
            // Steps lead up into the old town.
            SKPath arch = Shape.Pieces([new(x + 26, foot), new(x + 26, foot - 120), new(x + width * 0.28f, foot - 186), new(x + width / 2, foot - 206), new(x + width * 0.72f, foot - 186), new(x + width - 26, foot - 120), new(x + width - 26, foot)], [new(x + width - 26, foot), new(x + 26, foot)]);
            scene.Pencil.Stroke(arch, wall.Light.Mix(Tint.White, 0.4f), 18);
            scene.Gradient(arch, foot - 206, foot, Tint.Of("#fbe6c8"), Tint.Of("#c9a9c4"));
            scene.Pencil.Within(arch, () =>
            {
                scene.Box(x + width * 0.28f, foot - 210, width * 0.16f, 130, Tint.Of("#f7b9a0"));
                scene.Box(x + width * 0.6f, foot - 210, width * 0.2f, 130, Tint.Of("#a9cfe0"));
                for (int i = 0; i < 9; i++)
                {
                    float y = foot - 92 + i * 11, wide = width * (0.3f + i * 0.045f);
                    scene.Box(x + width / 2 - wide / 2, y, wide, 11, Tint.Of(i % 2 == 0 ? "#e8d3c8" : "#cdb2b8"));
                }
            });
            DrawLantern(x + width / 2, foot - 172, 0.12f);
            return;
        }
        if (kind == "home")
        {
            DrawDoor(x + width * 0.3f, foot, accent, wall);
            DrawWindow(x + width * 0.72f, foot - 76, 52, 92, wall, accent, 0, false);
            DrawLantern(x + width * 0.3f + 56, foot - 150, 0.2f);
            DrawPot(x + width * 0.3f - 58, foot, 1);
            return;
        }

        if (kind == "door")
        {
            DrawDoor(x + width * 0.5f, foot, accent, wall);
            DrawLantern(x + width * 0.5f, foot - 186, 0.2f);
            return;
        }

        float from = x + 26, wideWindow = width * 0.56f, windowTop = foot - 150;
        Tint wood = accent.Mix(accent.Shade, 0.5f);
        scene.Box(from - 10, windowTop - 10, wideWindow + 20, 128, wood, 6);
        SKPath pane = Shape.Box(from, windowTop, wideWindow, 106, 5);
        scene.Gradient(pane, windowTop, windowTop + 106, Tint.Of("#5d5a8e"), Tint.Of("#b98f8f"));
        scene.Pencil.Within(pane, () => DrawGoods(from, windowTop, wideWindow, kind));
        scene.Pencil.Within(pane, () => scene.Fill(Shape.Polygon(new(from + 40, windowTop), new(from + 74, windowTop), new(from + 18, windowTop + 110), new(from - 16, windowTop + 110)), Tint.White.Fade(0.22f)));
        scene.Box(from + wideWindow * 0.5f - 3, windowTop, 6, 106, wood);
        lights.Add(pane, Tint.Of("#ffb45e"), 0.1f + scene.Next(0, 0.12f), 34, 0.5f);
        DrawDoor(x + width * 0.82f, foot, accent, wall);
        DrawAwning(x + 10, foot - 206, width * 0.68f, accent);
        DrawSign(x + width - 6, foot - 214, kind, accent);
    }

    private void DrawGoods(float x, float y, float width, string kind)
    {
        foreach (float shelf in (float[])[52f, 102]) scene.Box(x, y + shelf, width, 5, Tint.Of("#e8c49a"));
        for (int row = 0; row < 2; row++)
        {
            float foot = y + 52 + row * 50;
            for (float at = x + 16; at < x + width - 8; at += 27)
            {
                string[] colours = ["#ff7f9a", "#ffd166", "#5fd0c0", "#8fa6ff", "#ffffff", "#ffa36a"];
                Tint colour = Tint.Of(colours[(int)scene.Next(0, 5.99f)]);
                switch (kind)
                {
                    case "records":
                        scene.Box(at - 12, foot - 26, 24, 25, colour, 2);
                        scene.Fill(Shape.Oval(at, foot - 13, 8, 8), Tint.Of("#3a3560"));
                        scene.Fill(Shape.Oval(at, foot - 13, 3, 3), Tint.White);
                        break;
                    case "flowers":
                        scene.Box(at - 7, foot - 14, 14, 14, Tint.Of("#d98a6a"), 2);
                        for (int i = 0; i < 5; i++) scene.Fill(Shape.Oval(at + (i - 2) * 5, foot - 20 - i % 2 * 7, 6, 6), i % 2 == 0 ? colour : Tint.Of("#6fbf7e"));
                        break;
                    case "nets":
                        scene.Fill(Shape.Oval(at, foot - 11, 11, 11), colour);
                        scene.Box(at - 11, foot - 14, 22, 5, Tint.White);
                        break;
                    default:
                        scene.Box(at - 8, foot - 14, 16, 14, Tint.White, 4);
                        scene.Pencil.Stroke(Shape.Oval(at + 10, foot - 8, 4, 4), Tint.White, 3);
                        if (row == 0) scene.Fill(Shape.Oval(at, foot - 19, 9, 6), Tint.Of("#e0a05f"));
                        break;
                }
            }
        }
    }

    private void DrawDoor(float x, float foot, Tint accent, Tint wall)
    {
        scene.Box(x - 39, foot - 172, 78, 172, Tint.White.Mix(wall, 0.2f), 30);
        scene.Gradient(Shape.Box(x - 30, foot - 162, 60, 162, 24), foot - 160, foot, accent, accent.Shade);
        SKPath pane = Shape.Box(x - 19, foot - 146, 38, 54, 16);
        Glass(pane, x, foot - 146, foot - 92, 0.25f, 12);
        scene.Box(x - 19, foot - 78, 38, 58, accent.Light.Fade(0.28f), 5);
        scene.Fill(Shape.Oval(x + 21, foot - 80, 4.5f, 4.5f), Tint.Of("#ffd97a"));
        scene.Box(x - 45, foot - 9, 90, 11, Tint.Of("#f0e2dc"), 3);
    }

    private void DrawAwning(float x, float y, float width, Tint accent)
    {
        int stripes = (int)(width / 26);
        float step = width / stripes;
        scene.Melt(Shape.Box(x + 8, y + 50, width - 8, 60), y + 50, y + 106, Tint.Of("#4a4478").Fade(0.5f), Tint.Of("#4a4478").Fade(0));
        for (int i = 0; i < stripes; i++)
        {
            Tint colour = i % 2 == 0 ? accent : Tint.White;
            float a = x + i * step, b = a + step, spread = 14f;
            float la = x - spread + i * (width + 2 * spread) / stripes, lb = la + (width + 2 * spread) / stripes;
            scene.Fill(Shape.Polygon(new(a, y), new(b, y), new(lb, y + 46), new(la, y + 46)), colour);
            scene.Fill(Shape.Box(la, y + 40, lb - la, 24, 11), colour.Shade.Mix(colour, 0.45f));
        }
        scene.Box(x - 3, y - 5, width + 6, 9, accent.Shade, 4);
        scene.Melt(Shape.Polygon(new(x, y), new(x + width, y), new(x + width + 14, y + 46), new(x - 14, y + 46)), y, y + 46, Tint.White.Fade(0.3f), Tint.White.Fade(0));
    }

    private void DrawSign(float x, float y, string kind, Tint accent)
    {
        Tint iron = Tint.Of("#4c4a7a");
        scene.Line(iron, 5, new(x - 34, y + 6), new(x + 12, y + 6));
        scene.Line(iron, 3, new(x - 34, y - 16), new(x - 4, y + 5));
        scene.Box(x - 15, y + 8, 3, 10, iron);
        scene.Pencil.Part(Shape.Oval(x - 13, y + 42, 25, 25), Tint.Of("#fffaf0"), 5);
        var at = new Vector2(x - 13, y + 42);
        switch (kind)
        {
            case "records": scene.Fill(Motifs.NoteHead(at + new Vector2(-3, 7), 9), accent); scene.Box(at.X + 3, at.Y - 14, 3.4f, 20, accent); break;
            case "flowers": scene.Fill(Motifs.Flower(at, 14), accent); scene.Pencil.Dot(at, 4, Tint.Of("#ffd166")); break;
            case "nets": scene.Fill(Shape.Blob(at + new Vector2(-14, 0), at + new Vector2(-2, -8), at + new Vector2(10, 0), at + new Vector2(-2, 8)), accent); scene.Fill(Shape.Polygon(at + new Vector2(8, 0), at + new Vector2(17, -8), at + new Vector2(17, 8)), accent); break;
            default: scene.Box(at.X - 10, at.Y - 6, 18, 15, accent, 5); scene.Pencil.Stroke(Shape.Oval(at.X + 10, at.Y, 5, 5), accent, 3); break;
        }
    }

    public void DrawLantern(float x, float y, float turn)
    {
        Tint iron = Tint.Of("#4c4a7a");
        scene.Line(iron, 4, new(x, y - 26), new(x, y - 12));
        SKPath pane = Shape.Polygon(new(x - 8, y + 12), new(x - 11, y - 12), new(x + 11, y - 12), new(x + 8, y + 12));
        scene.Fill(pane, Tint.Of("#fff1c8"));
        scene.Fill(Shape.Polygon(new(x - 15, y - 11), new(x, y - 24), new(x + 15, y - 11)), iron);
        scene.Box(x - 10, y + 11, 20, 5, iron, 2);
        lights.Add(pane, Tint.Of("#ffcf7a"), turn, 30, 1);
    }

    private void DrawPot(float x, float foot, float size)
    {
        Plants.DrawBush(scene, new Vector2(x, foot - 34 * size), 74 * size, Tint.Of("#5fae86"));
        scene.Pencil.Tone(Shape.Polygon(new(x - 21 * size, foot - 38 * size), new(x + 21 * size, foot - 38 * size), new(x + 15 * size, foot), new(x - 15 * size, foot)), Tint.Of("#e08a64"), 6);
        scene.Box(x - 24 * size, foot - 44 * size, 48 * size, 10 * size, Tint.Of("#f0a988"), 4);
    }
}
