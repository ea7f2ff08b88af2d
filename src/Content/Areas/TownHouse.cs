using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>Paints the houses that one walks past: pastel fronts with shutters, flowers, awnings and lights behind the panes.</summary>
internal sealed partial class TownHouse(Scenery scene, LightBook lights)
{
    public const float Ground = 226, Storey = 158;

    private static readonly Tint Sky = Tint.Of("#a9cdf0"), Deep = Tint.Of("#6d8cc0");

    /// <param name="kind">Of the ground floor: cafe, records, flowers, nets, home, arch.</param>
    /// <param name="gable">0 bell, 1 hip with dormers, 2 steps, 3 terrace, 4 plain gable.</param>
    public void Draw(float x, float foot, float width, int storeys, string wallCode, string roofCode, string accentCode, int gable, string kind)
    {
        Tint wall = Tint.Of(wallCode), roof = Tint.Of(roofCode), accent = Tint.Of(accentCode);
        float top = foot - Ground - storeys * Storey - 22;
        DrawRoof(x, top, width, wall, roof, accent, gable);
        scene.Gradient(Shape.Box(x, top, width, foot - top), top, foot, wall.Light.Mix(wall, 0.55f), wall, wall.Mix(wall.Shade, 0.35f));
        DrawPlaster(x, top, width, foot, wall);
        // The sun stands on the left: that edge shines, the other one is turned away.
        scene.GradientAcross(Shape.Box(x + width * 0.86f, top, width * 0.14f, foot - top), x + width * 0.86f, x + width, wall.Shade.Fade(0), wall.Shade.Fade(0.75f));
        scene.Box(x, top, 5, foot - top, wall.Light.Fade(0.9f));
        scene.Box(x - 7, top - 6, width + 14, 15, wall.Light.Mix(wall, 0.35f), 4);
        scene.Gradient(Shape.Box(x, top + 9, width, 34), top + 9, top + 43, wall.Shade.Mix(wall, 0.1f), wall);

        int columns = width > 250 ? 3 : 2;
        for (int storey = 0; storey < storeys; storey++)
        {
            float sill = foot - Ground - storey * Storey - 38, step = width / columns;
            bool hasBalcony = storey == 0 && scene.Chance(0.4f) && columns == 3;
            for (int i = 0; i < columns; i++)
            {
                bool isDoor = hasBalcony && i == 1;
                DrawWindow(x + step * (i + 0.5f), sill + (isDoor ? 16 : 0), 48, isDoor ? 108 : 88, wall, accent, storey, !isDoor);
            }
            if (hasBalcony) DrawBalcony(x + width / 2, sill + 16, accent);
        }
        DrawGroundFloor(x, foot, width, wall, accent, kind);
    }

    private void DrawPlaster(float x, float top, float width, float foot, Tint wall)
    {
        for (int i = 0; i < 7; i++)
        {
            float bx = x + scene.Next(10, width - 70), by = scene.Next(top + 40, foot - 260);
            for (int row = 0; row < 3; row++) for (int k = 0; k < 3 - row % 2; k++)
                if (scene.Chance(0.75f)) scene.Box(bx + k * 22 + row % 2 * 11, by + row * 11, 19, 8, wall.Shade.Fade(0.3f), 2);
        }
    }

    private void DrawRound(float x, float y, float radius, Tint wall, Tint accent)
    {
        scene.Fill(Shape.Oval(x, y, radius + 7, radius + 7), Tint.White.Mix(wall, 0.15f));
        Glass(Shape.Oval(x, y, radius, radius), x, y - radius, y + radius, null);
        scene.Box(x - 2.5f, y - radius, 5, radius * 2, accent.Light);
        scene.Box(x - radius, y - 2.5f, radius * 2, 5, accent.Light);
        lights.Cover(Shape.Box(x - 2.5f, y - radius, 5, radius * 2), Shape.Box(x - radius, y - 2.5f, radius * 2, 5));
    }

    private void Glass(SKPath pane, float x, float top, float foot, float? turn, float halo = 16)
    {
        scene.Gradient(pane, top, foot, Deep, Sky);
        scene.Pencil.Within(pane, () => scene.Fill(
            Shape.Polygon(new(x + 4, top - 4), new(x + 20, top - 4), new(x - 16, foot + 4), new(x - 32, foot + 4)), Tint.White.Fade(0.36f)));
        lights.Add(pane, null, turn, halo);
    }

    private void DrawWindow(float x, float sill, float width, float height, Tint wall, Tint accent, int storey, bool hasShutters)
    {
        float left = x - width / 2, top = sill - height;
        bool isArched = storey % 2 == 1;
        scene.Fill(Shape.Box(left - 7, top - 7, width + 14, height + 11, isArched ? 26 : 5), Tint.White.Mix(wall, 0.18f));
        SKPath pane = Shape.Box(left, top, width, height, isArched ? 21 : 3);
        Glass(pane, x, top, sill, null);
        if (scene.Chance(0.45f)) scene.Pencil.Within(pane, () =>
        {
            // Curtains.
            foreach (int side in (int[])[-1, 1]) scene.Fill(
                Shape.Pieces([new(x + side * width / 2, top), new(x + side * 4, top)], [new(x + side * 4, top), new(x + side * 13, top + height * 0.45f), new(x + side * width * 0.42f, sill - 14)], [new(x + side * width * 0.42f, sill - 14), new(x + side * width / 2, sill), new(x + side * width / 2, top)]),
                Tint.White.Fade(0.72f));
        });
        scene.Box(x - 2.5f, top, 5, height, Tint.White);
        scene.Box(left, top + height * 0.4f, width, 5, Tint.White);
        lights.Cover(Shape.Box(x - 2.5f, top, 5, height), Shape.Box(left, top + height * 0.4f, width, 5));
        if (hasShutters) foreach (int side in (int[])[-1, 1])
        {
            float sx = side < 0 ? left - 33 : left + width + 9;
            scene.Box(sx + 2, top, 24, height + 3, accent.Shade, 3);
            scene.Box(sx, top - 2, 24, height + 3, accent, 3);
            for (float y = top + 7; y < sill - 8; y += 9) scene.Box(sx + 4, y, 16, 3.4f, accent.Shade.Fade(0.75f), 1);
            scene.Box(sx, top - 2, 24, 3, accent.Light);
        }
        scene.Box(left - 13, sill, width + 26, 8, Tint.White.Mix(wall, 0.1f), 3);
        scene.Box(left - 11, sill + 8, width + 22, 6, wall.Shade.Fade(0.7f), 3);
        if (scene.Chance(0.6f)) DrawBox(x, sill + 2, width + 18, accent);
    }

    private void DrawBox(float x, float y, float width, Tint accent)
    {
        for (int i = 0; i < 9; i++) scene.Fill(Shape.Oval(x - width / 2 + (i + 0.5f) * width / 9, y - 7 - i % 2 * 5, 9, 9), Tint.Of(i % 2 == 0 ? "#5fae76" : "#7cc488"));
        string[] colours = ["#ff6f91", "#ffd166", "#ffffff", "#ff9b6a", "#c58af0"];
        string flower = colours[(int)scene.Next(0, 4.99f)];
        for (int i = 0; i < 7; i++) scene.Fill(Shape.Oval(x - width / 2 + (i + 0.5f) * width / 7, y - 10 - (i * 7 % 3) * 4, 5.4f, 5.4f), Tint.Of(flower));
        scene.Box(x - width / 2, y - 2, width, 15, Tint.Of("#c9805f"), 4);
        scene.Box(x - width / 2, y - 2, width, 4, Tint.Of("#eba98a"), 2);
    }

    private void DrawBalcony(float x, float foot, Tint accent)
    {
        Tint iron = Tint.Of("#4c4a7a");
        scene.Box(x - 74, foot, 148, 11, Tint.Of("#f2e6de"), 3);
        scene.Box(x - 70, foot + 11, 140, 8, iron.Fade(0.22f), 3);
        for (int i = 0; i < 13; i++) scene.Box(x - 68 + i * 11, foot - 46, 3.4f, 46, iron);
        scene.Box(x - 72, foot - 50, 144, 6, iron, 3);
        for (int i = 0; i < 13; i++) lights.Cover(Shape.Box(x - 68 + i * 11, foot - 46, 3.4f, 46));
        lights.Cover(Shape.Box(x - 72, foot - 50, 144, 6, 3));
        for (int i = 0; i < 5; i++) scene.Pencil.Stroke(Shape.Oval(x - 48 + i * 24, foot - 24, 8, 8), accent, 3.4f);
    }
}
