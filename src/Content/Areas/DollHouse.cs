using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>A room whose roof and front walls have been lifted off: a floor, the two far walls, and a white edge where they were cut.</summary>
internal sealed class DollHouse(Scenery scene, Iso iso, float x0, float y0, float x1, float y1, Tint wall, Tint floor)
{
    /// <summary>Of the walls.</summary>
    public const float Tall = 176;

    private const float Step = 6, Thick = 0.1f;

    private static readonly Tint Cut = Tint.Of("#fffaf4");

    public bool HasTiles { get; init; }

    /// <param name="back">Paints on the wall along x as if from the front: x in hundredths of a cell from its left end, y down from the floor.</param>
    /// <param name="left">The same for the wall along y. There x begins at the far end.</param>
    public void Draw(Action back, Action left)
    {
        scene.Fill(iso.Floor(x0 + Thick, y1, x1 + 0.3f, y1 + 0.22f), Tint.Of("#5a4f8a").Fade(0.22f));
        scene.Gradient(iso.Floor(x0, y0, x1, y1, Step), iso.At(x0, y0).Y, iso.At(x1, y1).Y, floor.Shade.Mix(floor, 0.5f), floor.Light.Mix(floor, 0.6f));
        if (HasTiles) DrawTiles();
        else DrawBoards();
        scene.Fill(iso.WallX(y1, x0, x1, -2, Step), Tint.Of("#fff0e0"));
        scene.Fill(iso.WallY(x1, y0, y1, -2, Step), Tint.Of("#d9c0c8"));
        // The wall on the left lies in the shade, the one at the back in the light.
        scene.Gradient(iso.WallY(x0, y0, y1, Step, Tall), iso.At(x0, y0, Tall).Y, iso.At(x0, y1).Y, wall.Shade.Mix(wall, 0.3f), wall.Shade.Mix(wall, 0.6f));
        scene.Gradient(iso.WallX(y0, x0, x1, Step, Tall), iso.At(x0, y0, Tall).Y, iso.At(x1, y0).Y, wall.Light.Mix(wall, 0.5f), wall);
        iso.OnWallX(y0, x0, () =>
        {
            DrawPanels((x1 - x0) * 100, 0.75f);
            back();
        });
        iso.OnWallY(x0, y0, () =>
        {
            DrawPanels((y1 - y0) * 100, 0.45f);
            left();
        });
        scene.Fill(iso.WallX(y0, x0, x1, Step, Step + 7), Tint.Of("#5a4f8a").Fade(0.18f));
        scene.Fill(
            Shape.Polygon(
                iso.At(x0 - Thick, y0 - Thick, Tall), iso.At(x1, y0 - Thick, Tall), iso.At(x1, y0, Tall), iso.At(x0, y0, Tall), iso.At(x0, y1, Tall), iso.At(x0 - Thick, y1, Tall)), Cut);
        scene.Fill(iso.WallX(y1, x0 - Thick, x0, 0, Tall), Tint.Of("#f3dcd2"));
        scene.Fill(iso.WallY(x1, y0 - Thick, y0, 0, Tall), Tint.Of("#d9c0c8"));
    }

    /// <summary>On a wall, as seen from the front.</summary>
    public static void DrawWindow(Scenery scene, float x, float wide, float high, float corner)
    {
        Tint frame = Tint.Of("#fff6ea");
        scene.Fill(Shape.Box(x - 8, -72 - high, wide + 16, high + 16, corner + 6), frame);
        scene.Gradient(Shape.Box(x, -64 - high, wide, high, corner), -64 - high, -64, Tint.Of("#8fb4e0"), Tint.Of("#d9effa"));
        scene.Box(x + wide / 2 - 3, -64 - high, 6, high, frame);
        scene.Box(x, -64 - high * 0.55f, wide, 6, frame);
    }

    public static void DrawShelf(Scenery scene, float x, float high, float wide) => scene.Box(x, -high, wide, 7, Tint.Of("#c98f6a"), 2);

    private void DrawPanels(float wide, float strength)
    {
        for (float x = 12; x < wide - 8; x += 26) scene.Box(x, -Tall, 9, Tall - Step, Tint.White.Fade(0.3f * strength));
        scene.Box(0, -44, wide, 38, Tint.White.Fade(strength));
        scene.Box(0, -47, wide, 5, floor);
    }

    private void DrawBoards()
    {
        for (float y = y0 + 0.2f; y < y1; y += 0.2f) scene.Pencil.Stroke(Shape.Polygon(iso.At(x0, y, Step), iso.At(x1, y, Step)), floor.Line.Fade(0.24f), 2);
    }

    private void DrawTiles()
    {
        const float Size = 0.4f;
        for (int i = 0; i * Size < x1 - x0; i++)
        {
            for (int k = i % 2; k * Size < y1 - y0; k += 2)
                scene.Fill(iso.Floor(x0 + i * Size, y0 + k * Size, MathF.Min(x1, x0 + (i + 1) * Size), MathF.Min(y1, y0 + (k + 1) * Size), Step), Tint.White.Fade(0.5f));
        }
    }
}
