/*
 * Draws a small distant house in one call: walls, a shaded strip on the right, one of three roofs
 * picked at random, and a grid of windows. It uses the scene and lights held by the TownHouse, and
 * sizes nearly everything from the given width, so that houses of any size keep their proportions.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <content>Houses of which one sees little more than walls, roof and windows.</content>
internal sealed partial class TownHouse
{
    /// <summary>A house of the old town on the hill, or of the shore beyond the bay.</summary>
    public void DrawFar(float x, float foot, float width, float tall, string wallCode, string roofCode)
    {
        Tint wall = Tint.Of(wallCode), roof = Tint.Of(roofCode);
        // The roof adds a third to a half of the width above top, so the house is taller than tall
        // alone.
        float top = foot - tall, high = width * scene.Next(0.32f, 0.5f), middle = x + width / 2;
        scene.Gradient(Shape.Box(x, top, width, tall + 6), top, foot, wall.Light.Mix(wall, 0.6f), wall.Mix(wall.Shade, 0.25f));
        scene.Box(x + width * 0.8f, top, width * 0.2f, tall + 6, wall.Shade.Fade(0.5f));
        // Hides lights behind the house. This comes before its own windows are added below, and
        // one plain gable outline serves all three roofs.
        lights.Hide(Shape.Polygon(new(x, foot + 6), new(x, top), new(middle, top - high), new(x + width, top), new(x + width, foot + 6)));
        // The cast drops the fraction, so 0 to 2.99 gives 0, 1 or 2, and the last falls to
        // default.
        switch ((int)scene.Next(0, 2.99f))
        {
            case 0:
                scene.Fill(Shape.Polygon(new(x, top + 1), new(middle, top - high), new(x + width, top + 1)), wall);
                scene.Line(roof, width * 0.1f, new(x - width * 0.05f, top + width * 0.05f), new(middle, top - high));
                scene.Line(roof.Shade, width * 0.1f, new(middle, top - high), new(x + width * 1.05f, top + width * 0.05f));
                break;
            case 1:
                scene.Box(x + width * 0.66f, top - high * 1.1f, width * 0.14f, high, Tint.Of("#e8c0ac"));
                scene.Gradient(Shape.Polygon(new(x - width * 0.07f, top + 2), new(x + width * 0.16f, top - high), new(x + width * 0.84f, top - high), new(x + width * 1.07f, top + 2)), top - high, top, roof.Light.Mix(roof, 0.6f), roof);
                break;
            default:
                scene.Gradient(Shape.Polygon(new(x - width * 0.07f, top + 2), new(middle, top - high * 1.1f), new(x + width * 1.07f, top + 2)), top - high, top, roof.Light.Mix(roof, 0.6f), roof);
                scene.Fill(Shape.Polygon(new(middle, top - high * 1.1f), new(x + width * 1.07f, top + 2), new(x + width * 0.7f, top + 2)), roof.Shade.Fade(0.6f));
                break;
        }
        int columns = width > 86 ? 3 : 2;
        // With a width of 120 there are 3 columns, step is 40 and size 14.4. The cap of 17 takes
        // effect once step exceeds about 47.
        float step = width / columns, size = MathF.Min(17, step * 0.36f);
        // Stops early enough that a pane, 1.45 sizes tall, ends at least a quarter of its size
        // above the foot.
        for (float y = top + step * 0.4f; y < foot - size * 1.7f; y += step * 0.95f) for (int i = 0; i < columns; i++)
        {
            // Leaves out about one window in eight, so the grid looks less regular.
            if (!scene.Chance(0.88f)) continue;
            SKPath pane = Shape.Box(x + step * (i + 0.5f) - size / 2, y, size, size * 1.45f, size * 0.16f);
            scene.Fill(pane, Deep.Mix(wall, 0.25f));
            lights.Add(pane, null, null, size * 0.7f);
        }
    }
}
