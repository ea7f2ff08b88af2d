/*
 * Draws a small distant house from a few measures: walls with a shaded right side, one of three
 * roofs, and a grid of windows that also go into the light book. Draw works out the eaves and roof
 * height and passes them on. Callers paint from back to front, as each house hides what lies
 * behind it.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>Houses of which one sees little more than walls, roof and windows: the old town on its hill, the shore beyond the bay.</summary>
internal static class FarHouse
{
    private static readonly Tint Glass = Tint.Of("#6d8cc0");

    public static void Draw(Scenery scene, LightBook lights, float x, float foot, float width, float tall, Tint wall, Tint roof)
    {
        float top = foot - tall, high = width * scene.Next(0.32f, 0.5f);
        scene.Gradient(Shape.Box(x, top, width, tall + 6), top, foot, wall.Light.Mix(wall, 0.6f), wall.Mix(wall.Shade, 0.25f));
        scene.Box(x + width * 0.8f, top, width * 0.2f, tall + 6, wall.Shade.Fade(0.5f));
        // The outline is entered after the lights of houses painted earlier and before DrawWindows
        // adds this one's own panes. Keep it between the two.
        lights.Hide(Shape.Polygon(new(x, foot + 6), new(x, top), new(x + width / 2, top - high), new(x + width, top), new(x + width, foot + 6)));
        DrawRoof(scene, x, top, width, high, wall, roof);
        DrawWindows(scene, lights, x, top, foot, width, wall);
    }

    private static void DrawRoof(Scenery scene, float x, float top, float width, float high, Tint wall, Tint roof)
    {
        float middle = x + width / 2, left = x - width * 0.07f, right = x + width * 1.07f;
        // The cast gives 0, 1 or 2; the limit of 2.99 keeps 3 out.
        switch ((int)scene.Next(0, 2.99f))
        {
            case 0:
                scene.Fill(Shape.Polygon(new(x, top + 1), new(middle, top - high), new(x + width, top + 1)), wall);
                scene.Line(roof, width * 0.1f, new(x - width * 0.05f, top + width * 0.05f), new(middle, top - high));
                scene.Line(roof.Shade, width * 0.1f, new(middle, top - high), new(x + width * 1.05f, top + width * 0.05f));
                break;
            case 1:
                // The chimney comes before the roof, which covers its lower part; only a tenth of
                // high shows above the ridge.
                scene.Box(x + width * 0.66f, top - high * 1.1f, width * 0.14f, high, Tint.Of("#e8c0ac"));
                SKPath hip = Shape.Polygon(new(left, top + 2), new(x + width * 0.16f, top - high), new(x + width * 0.84f, top - high), new(right, top + 2));
                scene.Gradient(hip, top - high, top, roof.Light.Mix(roof, 0.6f), roof);
                break;
            default:
                var ridge = new Vector2(middle, top - high * 1.1f);
                scene.Gradient(Shape.Polygon(new(left, top + 2), ridge, new(right, top + 2)), top - high, top, roof.Light.Mix(roof, 0.6f), roof);
                scene.Fill(Shape.Polygon(ridge, new(right, top + 2), new(x + width * 0.7f, top + 2)), roof.Shade.Fade(0.6f));
                break;
        }
    }

    private static void DrawWindows(Scenery scene, LightBook lights, float x, float top, float foot, float width, Tint wall)
    {
        int columns = width > 86 ? 3 : 2;
        // A width of 100 gives three columns, a step of 33.3 and panes 12 wide. The limit of 17 is
        // reached only from a width of about 142.
        float step = width / columns, size = MathF.Min(17, step * 0.36f);
        // Width must be above zero, or y would never advance. Panes are 1.45 sizes tall, so
        // stopping 1.7 above the foot leaves a strip of wall.
        for (float y = top + step * 0.4f; y < foot - size * 1.7f; y += step * 0.95f)
        {
            for (int i = 0; i < columns; i++)
            {
                if (!scene.Chance(0.88f)) continue;
                SKPath pane = Shape.Box(x + step * (i + 0.5f) - size / 2, y, size, size * 1.45f, size * 0.16f);
                scene.Fill(pane, Glass.Mix(wall, 0.25f));
                lights.Add(pane, halo: size * 0.7f);
            }
        }
    }
}
