using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <content>Ground floors: doors, lanterns, and the way up into the old town.</content>
internal sealed partial class TownHouse
{
    private void DrawGroundFloor()
    {
        float high = foot - GroundHeight;
        scene.Box(x - 4, high - 4, width + 8, 13, wall.Light.Mix(Tint.White, 0.3f), 4);
        scene.Box(x, high + 9, width, 7, wall.Shade.Fade(0.6f));
        scene.Box(x, foot - 34, width, 34, wall.Shade.Mix(Tint.Of("#8f8fb4"), 0.45f));
        scene.Box(x, foot - 37, width, 5, wall.Light.Fade(0.8f));
        switch (plan.GroundFloor)
        {
            case GroundFloor.Arch: DrawArch(); break;
            case GroundFloor.Home: DrawHome(); break;
            case GroundFloor.Door:
                DrawDoor(middle);
                DrawLantern(middle, foot - 186, 0.2f);
                break;
            default: DrawShop(); break;
        }
    }

    /// <summary>Steps lead up into the old town.</summary>
    private void DrawArch()
    {
        const int Steps = 9;
        SKPath arch = Shape.Pieces(
            [new(x + 26, foot), new(x + 26, foot - 120), new(x + width * 0.28f, foot - 186), new(middle, foot - 206),
                new(x + width * 0.72f, foot - 186), new(x + width - 26, foot - 120), new(x + width - 26, foot)],
            [new(x + width - 26, foot), new(x + 26, foot)]);
        scene.Pencil.Stroke(arch, wall.Light.Mix(Tint.White, 0.4f), 18);
        scene.Gradient(arch, foot - 206, foot, Tint.Of("#fbe6c8"), Tint.Of("#c9a9c4"));
        scene.Pencil.Within(arch, () =>
        {
            scene.Box(x + width * 0.28f, foot - 210, width * 0.16f, 130, Tint.Of("#f7b9a0"));
            scene.Box(x + width * 0.6f, foot - 210, width * 0.2f, 130, Tint.Of("#a9cfe0"));
            for (int i = 0; i < Steps; i++)
            {
                float wide = width * (0.3f + i * 0.045f);
                scene.Box(middle - wide / 2, foot - 92 + i * 11, wide, 11, Tint.Of(i % 2 == 0 ? "#e8d3c8" : "#cdb2b8"));
            }
        });
        DrawLantern(middle, foot - 172, 0.12f);
    }

    private void DrawHome()
    {
        float door = x + width * 0.3f;
        DrawDoor(door);
        DrawWindow(x + width * 0.72f, foot - 76, 52, 92, isArched: false, hasShutters: false);
        DrawLantern(door + 56, foot - 150, 0.2f);
        DrawPot(door - 58);
    }

    private void DrawDoor(float at)
    {
        scene.Box(at - 39, foot - 172, 78, 172, Tint.White.Mix(wall, 0.2f), 30);
        scene.Gradient(Shape.Box(at - 30, foot - 162, 60, 162, 24), foot - 160, foot, accent, accent.Shade);
        DrawGlass(Shape.Box(at - 19, foot - 146, 38, 54, 16), at, foot - 146, foot - 92, 0.25f, 12);
        scene.Box(at - 19, foot - 78, 38, 58, accent.Light.Fade(0.28f), 5);
        scene.Fill(Shape.Oval(at + 21, foot - 80, 4.5f, 4.5f), Tint.Of("#ffd97a"));
        scene.Box(at - 45, foot - 9, 90, 11, Tint.Of("#f0e2dc"), 3);
    }

    private void DrawLantern(float at, float high, float turn)
    {
        scene.Line(Iron, 4, new(at, high - 26), new(at, high - 12));
        SKPath pane = Shape.Polygon(new(at - 8, high + 12), new(at - 11, high - 12), new(at + 11, high - 12), new(at + 8, high + 12));
        scene.Fill(pane, Tint.Of("#fff1c8"));
        scene.Fill(Shape.Polygon(new(at - 15, high - 11), new(at, high - 24), new(at + 15, high - 11)), Iron);
        scene.Box(at - 10, high + 11, 20, 5, Iron, 2);
        lights.Add(pane, Tint.Of("#ffcf7a"), turn, 30, 1);
    }

    private void DrawPot(float at)
    {
        Plants.DrawBush(scene, new Vector2(at, foot - 34), 74, Tint.Of("#5fae86"));
        scene.Pencil.Tone(Shape.Polygon(new(at - 21, foot - 38), new(at + 21, foot - 38), new(at + 15, foot), new(at - 15, foot)), Tint.Of("#e08a64"), 6);
        scene.Box(at - 24, foot - 44, 48, 10, Tint.Of("#f0a988"), 4);
    }
}
