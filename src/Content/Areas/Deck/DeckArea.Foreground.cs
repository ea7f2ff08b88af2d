/*
 * Paints what hangs and lies nearest to the viewer: sagging lines of flags in PaintBulbs, and life
 * rings joined by rope in PaintRopes. Both run past the two ends of the deck.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Deck;

/// <content>What is right before the viewer: signal flags above, life rings below.</content>
internal static partial class DeckArea
{
    private static readonly string[] Flags = ["#ff7f9f", "#ffd166", "#5fc8c0", "#8f9fee", "#fffaf0"];

    private static void PaintBulbs(Scenery scene, LightBook lights)
    {
        const float Span = 980;
        for (float start = -1000; start < 4700; start += Span)
        {
            scene.Line(Iron, 6, [.. Enumerable.Range(0, 15).Select(i => On(i / 14f))]);
            for (int i = 1; i < 9; i++)
            {
                Vector2 at = On(i / 9f), next = On(i / 9f + 0.062f);
                Tint colour = scene.Any(Flags);
                scene.Fill(Shape.Polygon(at, next, (at + next) / 2 + new Vector2(0, 88)), colour);
                scene.Fill(Shape.Polygon((at + next) / 2, next, (at + next) / 2 + new Vector2(0, 88)), colour.Shade.Fade(0.5f));
            }

            // A parabola that is -40 at both ends, so neighbouring lines meet, and 84 lower in the
            // middle: 4 * 84 * 0.5 * 0.5 = 84.
            Vector2 On(float share) => new(start + share * Span, -40 + 4 * 84 * share * (1 - share));
        }
    }

    /// <summary>Life rings, with a rope from one to the next.</summary>
    private static void PaintRopes(Scenery scene, LightBook lights)
    {
        float[] rings = [-330, 1010, 2520, 3830];
        for (int i = 1; i < rings.Length; i++)
        {
            float from = rings[i - 1], to = rings[i];
            // The ends lie 80 above the ring's centre, inside its hole of radius 95. The rings are
            // painted later and cover the crossing, so the rope seems to pass through them.
            scene.Line(Tint.Of("#e6bd84"), 26, new(from, 1060), new(from + 240, 1130), new((from + to) / 2, 1176), new(to - 240, 1130), new(to, 1060));
        }

        foreach (float x in rings)
        {
            var at = new Vector2(x, 1140);
            scene.Pencil.Stroke(Shape.Oval(at.X, at.Y, 132, 132), Enamel, 74);
            for (int i = 0; i < 4; i++) scene.Pencil.Stroke(Shape.Arc(at, 132, i * 90 + 24, 42), Rose, 74);
            scene.Pencil.Stroke(Shape.Arc(at, 160, 190, 130), Tint.White.Fade(0.5f), 12);
        }
    }
}
