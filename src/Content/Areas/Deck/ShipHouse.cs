/*
 * Draws one house of the ship into a shared Scenery and LightBook, at places given in the area's
 * own coordinates. Draw comes first, because it paints the whole wall; portholes, windows and
 * doors then go on top. These three get their panes from DrawGlass, which paints the glass and
 * also registers it as a light. Windows and doors are measured up from foot, while portholes and
 * rails take their height from the caller.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Deck;

/// <summary>A house on a ship: white walls with round corners, one stripe, and a deck on top.</summary>
internal sealed class ShipHouse(Scenery scene, LightBook lights, float left, float width, float top, float foot, Tint stripe)
{
    private static readonly Tint White = Tint.Of("#fffaf4"), Wood = Tint.Of("#d9a070"), Frame = Tint.Of("#44519c");

    public void Draw()
    {
        // The wall goes 20 below foot, so most of the rounding of its lower corners falls under
        // that line.
        SKPath wall = Shape.Box(left, top, width, foot - top + 20, 22);
        scene.Gradient(wall, top, foot, White, Tint.Of("#f4ecf2"), Tint.Of("#e2d8ea"));
        lights.Hide(wall);
        scene.Pencil.Within(wall, () =>
        {
            scene.Box(left, top + 22, width, 9, stripe);
            scene.Box(left, foot - 52, width, 14, stripe);
            scene.Box(left, foot - 34, width, 5, stripe.Light);
            for (float x = left + 150; x < left + width; x += 150) scene.Box(x, top, 2.4f, foot - top, Tint.Of("#c9c0dc").Fade(0.55f));
            scene.GradientAcross(Shape.Box(left + width - 80, top, 80, foot - top + 20), left + width - 80, left + width, Tint.Of("#9a8fc4").Fade(0), Tint.Of("#9a8fc4").Fade(0.5f));
            scene.Box(left, top, 6, foot - top, Tint.White);
        });
        // The deck above stands out a little.
        scene.Box(left - 16, top - 8, width + 32, 17, Wood, 6);
        scene.Melt(Shape.Box(left, top + 9, width, 30), top + 9, top + 39, Tint.Of("#5a4f8a").Fade(0.34f), Tint.Of("#5a4f8a").Fade(0));
    }

    public void DrawPortholes(float high, int count, float radius, float? from = null)
    {
        // Shares the width from start to the right wall evenly and puts each porthole in the
        // middle of its share: six on a width of 600 stand 100 apart, the first 50 in. If from is
        // given, the last place stays empty for something else.
        float start = from ?? left, step = (left + width - start) / count;
        for (int i = 0; i < count; i++)
        {
            var at = new Vector2(start + step * (i + 0.5f), high + radius);
            if (from is not null && i == count - 1) break;
            scene.Fill(Shape.Oval(at.X, at.Y, radius + 9, radius + 9), Frame);
            SKPath pane = Shape.Oval(at.X, at.Y, radius, radius);
            DrawGlass(pane, at.X, at.Y - radius, at.Y + radius);
            for (int bolt = 0; bolt < 8; bolt++) scene.Pencil.Dot(at + Motifs.Way(bolt * 45 + 22) * (radius + 4.5f), 2, Tint.Of("#b9c0ea"));
        }
    }

    public void DrawWindows(float from, int count, float wide)
    {
        for (int i = 0; i < count; i++)
        {
            // Frames stick out 8 on each side, so a gap of 22 between panes leaves 6 between
            // frames.
            float x = from + i * (wide + 22), high = foot - 250;
            scene.Box(x - 8, high - 8, wide + 16, 146, Frame, 24);
            DrawGlass(Shape.Box(x, high, wide, 130, 18), x + wide / 2, high, high + 130);
            // About seven in ten windows get a head and shoulders. They go to the lights only,
            // after the pane's own light, and are not painted in the scene.
            if (scene.Chance(0.7f)) lights.Cover(Shape.Oval(x + wide * 0.4f, high + 84, 13, 14), Shape.Box(x + wide * 0.4f - 21, high + 98, 42, 32, 13));
            SKPath bar = Shape.Box(x, high + 40, wide, 5);
            scene.Fill(bar, Frame);
            lights.Cover(bar);
        }
    }

    public void DrawDoor(float middle)
    {
        scene.Box(middle - 42, foot - 208, 84, 208, Frame, 20);
        scene.Gradient(Shape.Box(middle - 34, foot - 200, 68, 200, 16), foot - 200, foot, stripe.Light.Mix(stripe, 0.5f), stripe.Shade);
        DrawGlass(Shape.Oval(middle, foot - 146, 21, 21), middle, foot - 168, foot - 124);
        scene.Pencil.Stroke(Shape.Oval(middle, foot - 146, 23, 23), Tint.Of("#ffe0a0"), 5);
        scene.Fill(Shape.Oval(middle + 22, foot - 92, 5, 5), Tint.Of("#ffd97a"));
        scene.Box(middle - 50, foot - 10, 100, 13, Wood, 3);
    }

    public void DrawRail(float from, float wide, float floor)
    {
        // Rounding the number of gaps makes the posts fit the length: 780 / 74 gives 11 gaps of
        // about 70.9. At a width of 37 or less it rounds to 0, the step is no longer finite, and
        // only the first post is drawn.
        for (float x = from; x <= from + wide; x += wide / MathF.Round(wide / 74)) scene.Box(x - 3, floor - 66, 6, 60, White, 2);
        foreach ((float y, float thick) in ((float, float)[])[(70, 9), (46, 4), (26, 4)]) scene.Box(from - 6, floor - y, wide + 12, thick, thick > 5 ? Wood : White, thick / 2);
    }

    private void DrawGlass(SKPath pane, float middle, float high, float low)
    {
        scene.Gradient(pane, high, low, Tint.Of("#5f7fbe"), Tint.Of("#b4dcf4"));
        // The gloss slants 40 to the left on its way down and overshoots the pane by 4 at both
        // ends, so the clip gives it clean edges.
        scene.Pencil.Within(pane, () => scene.Fill(
            Shape.Polygon(new(middle + 6, high - 4), new(middle + 26, high - 4), new(middle - 14, low + 4), new(middle - 34, low + 4)), Tint.White.Fade(0.36f)));
        // A draw for each pane, from 0.1 to 0.34, keeps the windows from glowing alike.
        lights.Add(pane, Tint.Of("#ffca86"), 0.1f + scene.Next(0, 0.24f), 24, 0.85f);
    }
}
