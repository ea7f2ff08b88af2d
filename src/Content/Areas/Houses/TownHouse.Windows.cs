using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <content>Windows with all that belongs to them.</content>
internal sealed partial class TownHouse
{
    private static readonly Tint Sky = Tint.Of("#a9cdf0"), Deep = Tint.Of("#6d8cc0");

    private static readonly string[] Flowers = ["#ff6f91", "#ffd166", "#ffffff", "#ff9b6a", "#c58af0"];

    private void DrawWindow(float at, float sill, float wide, float high, bool isArched, bool hasShutters)
    {
        float left = at - wide / 2, lintel = sill - high;
        scene.Fill(Shape.Box(left - 7, lintel - 7, wide + 14, high + 11, isArched ? 26 : 5), Tint.White.Mix(wall, 0.18f));
        SKPath pane = Shape.Box(left, lintel, wide, high, isArched ? 21 : 3);
        DrawGlass(pane, at, lintel, sill);
        if (scene.Chance(0.3f)) CoverWithSomebody(at + scene.Next(-6, 6), sill);
        if (scene.Chance(0.45f)) scene.Pencil.Within(pane, () => DrawCurtains(at, lintel, wide, high));
        DrawBefore(Shape.Box(at - 2.5f, lintel, 5, high), Tint.White);
        DrawBefore(Shape.Box(left, lintel + high * 0.4f, wide, 5), Tint.White);
        if (hasShutters)
        {
            DrawShutter(left - 33, lintel, high);
            DrawShutter(left + wide + 9, lintel, high);
        }

        scene.Box(left - 13, sill, wide + 26, 8, Tint.White.Mix(wall, 0.1f), 3);
        scene.Box(left - 11, sill + 8, wide + 22, 6, wall.Shade.Fade(0.7f), 3);
        if (scene.Chance(0.6f)) DrawFlowerBox(at, sill + 2, wide + 18);
    }

    private void DrawRoundWindow(float high, float radius)
    {
        scene.Fill(Shape.Oval(middle, high, radius + 7, radius + 7), Tint.White.Mix(wall, 0.15f));
        DrawGlass(Shape.Oval(middle, high, radius, radius), middle, high - radius, high + radius);
        DrawBefore(Shape.Box(middle - 2.5f, high - radius, 5, radius * 2), accent.Light);
        DrawBefore(Shape.Box(middle - radius, high - 2.5f, radius * 2, 5), accent.Light);
    }

    /// <param name="turn">When its light comes on; none: whenever somebody comes home.</param>
    private void DrawGlass(SKPath pane, float at, float lintel, float sill, float? turn = null, float halo = 16)
    {
        scene.Gradient(pane, lintel, sill, Deep, Sky);
        scene.Pencil.Within(pane, () => scene.Fill(
            Shape.Polygon(new(at + 4, lintel - 4), new(at + 20, lintel - 4), new(at - 16, sill + 4), new(at - 32, sill + 4)), Tint.White.Fade(0.36f)));
        lights.Add(pane, null, turn, halo);
    }

    /// <summary>Whoever is at home stands dark before the light. By day one sees nobody.</summary>
    private void CoverWithSomebody(float at, float sill)
    {
        switch ((int)scene.Next(0, 3.99f))
        {
            case 0:
                // The cat.
                lights.Cover(
                    Shape.Oval(at, sill - 10, 10, 13), Shape.Oval(at - 2, sill - 27, 8.5f, 7.5f),
                    Shape.Polygon(new(at - 10, sill - 29), new(at - 8, sill - 40), new(at - 2, sill - 32)), Shape.Polygon(new(at - 1, sill - 32), new(at + 5, sill - 40), new(at + 6, sill - 29)));
                break;
            case 1:
                lights.Cover(Shape.Box(at - 8, sill - 12, 16, 12, 2), Shape.Oval(at - 6, sill - 22, 8, 11), Shape.Oval(at + 6, sill - 26, 7, 13));
                break;
            default:
                lights.Cover(Shape.Oval(at, sill - 42, 9.5f, 10.5f), Shape.Pieces([new(at - 18, sill), new(at - 15, sill - 24), new(at, sill - 32), new(at + 15, sill - 24), new(at + 18, sill)], [new(at + 18, sill), new(at - 18, sill)]));
                break;
        }
    }

    private void DrawCurtains(float at, float lintel, float wide, float high)
    {
        foreach (int side in (int[])[-1, 1])
        {
            float sill = lintel + high, edge = at + side * wide / 2, tied = at + side * wide * 0.42f;
            SKPath curtain = Shape.Pieces(
                [new(edge, lintel), new(at + side * 4, lintel)],
                [new(at + side * 4, lintel), new(at + side * 13, lintel + high * 0.45f), new(tied, sill - 14)],
                [new(tied, sill - 14), new(edge, sill), new(edge, lintel)]);
            scene.Fill(curtain, Tint.White.Fade(0.72f));
        }
    }

    private void DrawShutter(float left, float lintel, float high)
    {
        scene.Box(left + 2, lintel, 24, high + 3, accent.Shade, 3);
        scene.Box(left, lintel - 2, 24, high + 3, accent, 3);
        for (float slat = 7; slat < high - 8; slat += 9) scene.Box(left + 4, lintel + slat, 16, 3.4f, accent.Shade.Fade(0.75f), 1);
        scene.Box(left, lintel - 2, 24, 3, accent.Light);
    }

    private void DrawFlowerBox(float at, float high, float wide)
    {
        const int Leaves = 9, Blossoms = 7;
        float left = at - wide / 2;
        for (int i = 0; i < Leaves; i++)
            scene.Fill(Shape.Oval(left + (i + 0.5f) * wide / Leaves, high - 7 - i % 2 * 5, 9, 9), Tint.Of(i % 2 == 0 ? "#5fae76" : "#7cc488"));
        Tint flower = Tint.Of(Flowers[(int)scene.Next(0, 4.99f)]);
        for (int i = 0; i < Blossoms; i++)
            scene.Fill(Shape.Oval(left + (i + 0.5f) * wide / Blossoms, high - 10 - i * 7 % 3 * 4, 5.4f, 5.4f), flower);
        scene.Box(left, high - 2, wide, 15, Tint.Of("#c9805f"), 4);
        scene.Box(left, high - 2, wide, 4, Tint.Of("#eba98a"), 2);
    }
}
