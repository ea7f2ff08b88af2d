/*
 * Paints one peak as a gradient triangle with a darker right side, then lays a jagged snow cap
 * over it if the peak is high enough.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>A peak behind the town. High ones wear snow.</summary>
internal static class Mountain
{
    private const float SnowLine = 400;

    public static void Draw(Scenery scene, float x, float top, float wide, float foot)
    {
        Tint rock = Tint.Of("#8fa0d4"), snow = Tint.Of("#f4f4ff");
        float slope = wide / 2 / (foot - top), line = top + (foot - top) * 0.24f;
        Vector2 ridge = new(x + scene.Next(-10, 10), top);
        scene.Gradient(Shape.Polygon(new(x - wide / 2, foot), ridge, new(x + wide / 2, foot)), top, foot, rock, Tint.Of("#c3cfee"));
        scene.Fill(Shape.Polygon(ridge, new(x + wide / 2, foot), new(x + wide * 0.1f, foot), new(x + 18, line + 40)), rock.Shade.Fade(0.45f));
        // Y grows downwards, so a larger top means a lower peak: 450 stays bare, while exactly 400
        // still gets snow.
        if (top > SnowLine) return;
        float half = (line - top) * slope;
        scene.Fill(
            Shape.Polygon(ridge, new(x + half, line), new(x + half * 0.55f, line - 14), new(x + half * 0.2f, line + 20), new(x - half * 0.25f, line - 10), new(x - half * 0.6f, line + 16), new(x - half, line)),
            snow);
        scene.Fill(Shape.Polygon(ridge, new(x + half, line), new(x + half * 0.55f, line - 14), new(x + half * 0.2f, line + 20)), Tint.Of("#cdd2f2").Fade(0.9f));
    }
}
