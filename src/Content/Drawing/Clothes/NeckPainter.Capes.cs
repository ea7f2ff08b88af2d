/*
 * Paints capes, the key on the back and scarves for the painter's public passes. A long cape takes
 * two of them: DrawLongCape lays the lined cloth from DrawBehind, and DrawCape adds the shoulder
 * piece from Draw. A flying scarf is split likewise between DrawFlyingEnds and DrawScarf, and
 * DrawStripedEnd finishes hanging and flying ends alike. Fills go down before the folds and trim
 * that lie on them, so the order of the pencil calls matters.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

internal sealed partial class NeckPainter
{
    private void DrawCape(PageLine cape)
    {
        float neck = build.Neck + 3, wide = build.Shoulders + 9, length = cape.Number("to", 50);
        // The pieces run from the left of the neck round the hem to the right, each starting where
        // the last one ended, so shared points must change together. Without "behind" the hem is
        // open in front: at length 50 the notch rises to 22.5.
        SKPath shape = Shape.Pieces(
            [body.At(-neck, 5), body.At(-wide * 0.62f, 9), body.At(-wide, 23), body.At(-wide - 3, length - 4)],
            [body.At(-wide - 3, length - 4), body.At(-wide * 0.6f, length + 5), body.At(-11, length - 3)],
            cape.Has("behind")
                ? [body.At(-11, length - 3), body.At(0, length - 6), body.At(11, length - 3)]
                : [body.At(-11, length - 3), body.At(-5, length * 0.7f), body.At(0, length * 0.45f), body.At(5, length * 0.7f), body.At(11, length - 3)],
            [body.At(11, length - 3), body.At(wide * 0.6f, length + 5), body.At(wide + 3, length - 4)],
            [body.At(wide + 3, length - 4), body.At(wide, 23), body.At(wide * 0.62f, 9), body.At(neck, 5)]);
        pencil.Drop(shape, 5);
        pencil.Part(shape, cape.Main, 7);
        pencil.Within(shape, () =>
        {
            foreach (int side in new[] { -1, 1 })
            {
                if (cape.Colour("trim") is { } trim)
                    pencil.Stroke(
                        Shape.Curve(
                            body.At(side * 14, length - 8), body.At(side * wide * 0.6f, length - 0.5f),
                            body.At(side * (wide + 4), length - 10)),
                        trim, 1.7f, 5, 3.5f);
                pencil.Brush(
                    cape.Main.Shade.Mix(cape.Main.Line, 0.3f).Fade(0.8f), 2.2f, Taper.Start, body.At(side * wide * 0.6f, 20),
                    body.At(side * wide * 0.72f, 36), body.At(side * wide * 0.74f, length));
            }
        });
        Vector2 clasp = body.At(0, 15);
        if (cape.Colour("clasp") is { } metal) pencil.Part(Shape.Oval(clasp.X, clasp.Y, 4.2f, 4.2f), metal, 1.4f);
    }

    private void DrawLongCape(PageLine cape)
    {
        // Wind pushes the hem by the full flight, the middle by half of it and the cloth down to
        // 70 not at all. A Wind of 0.5 gives 30 at the hem and 15 at 130.
        float wide = build.Shoulders + 6, flight = body.Pose.Wind * 60;
        SKPath shape = Shape.Pieces(
            [body.At(-wide + 12, 26), body.At(-wide - 9, 70), body.At(-wide - 16 + flight * 0.5f, 130), body.At(-wide - 20 + flight, 196)],
            [
                body.At(-wide - 20 + flight, 196), body.At(-30 + flight, 206), body.At(0 + flight, 198), body.At(34 + flight, 207),
                body.At(wide + 20 + flight, 194)],
            [body.At(wide + 20 + flight, 194), body.At(wide + 16 + flight * 0.5f, 130), body.At(wide + 9, 70), body.At(wide - 12, 26)]);
        Tint inside = cape.Colour("lining") ?? cape.Main.Shade;
        pencil.Part(shape, inside, 8);
        pencil.Within(shape, () =>
        {
            // Five folds fan out from 18 apart at the top to 30 apart at the hem, leaning with the
            // wind as the outline does.
            for (int i = -2; i <= 2; i++) pencil.Brush(
                inside.Line.Fade(0.5f), 2.5f, Taper.Start, body.At(i * 18, 60), body.At(i * 25 + flight * 0.4f, 130),
                body.At(i * 30 + flight, 205));
        });
    }

    /// <summary>The great key of the town clock is carried on the back.</summary>
    private void DrawKeyOnBack(PageLine key)
    {
        Tint metal = key.Main;
        int side = key.Has("left") ? -1 : 1;
        // The parts of the key are measured along way and across, so it keeps its form when ring
        // or foot is moved.
        Vector2 ring = body.At(side * 62, -18), foot = body.At(-side * 66, 116), way = Vector2.Normalize(foot - ring), across = new(-way.Y, way.X);
        SKPath shaft = Shape.Tube(ring, foot, 6, 6);
        SKPath loops = Shape.Union(
            Shape.Oval(ring.X + across.X * 19, ring.Y + across.Y * 19, 19, 19), Shape.Oval(
                ring.X - across.X * 19, ring.Y - across.Y * 19, 19, 19), Shape.Oval(ring.X - way.X * 21, ring.Y - way.Y * 21, 19, 19));
        // The closest loop centres lie about 28.3 apart, just over 19 + 9, so each hole cuts its
        // own loop and leaves the rims beside it whole.
        foreach (Vector2 hole in new[] { ring + across * 19, ring - across * 19, ring - way * 21 }) loops = loops.Op(Shape.Oval(hole.X, hole.Y, 9, 9), SKPathOp.Difference);
        Vector2 bit = foot - way * 12;
        SKPath teeth = Shape.Polygon(
            bit - way * 24, bit - way * 24 + across * 24, bit - way * 13 + across * 24, bit - way * 13 + across * 14,
            bit - way * 5 + across * 14, bit - way * 5 + across * 24, bit + way * 5 + across * 24, bit + way * 5);
        // The outline of the three parts comes before their tones, so the tones lie on top where
        // the parts meet.
        pencil.Outline(metal.Line, shaft, loops, teeth);
        foreach (SKPath part in new[] { shaft, loops, teeth }) pencil.Tone(part, metal, 3);
    }

    private void DrawScarf(PageLine scarf)
    {
        Tint colour = scarf.Main;
        float width = build.Neck + 8;
        // Flying ends have already been painted by DrawBehind, so only a hanging scarf gets a tail
        // here. It comes first because the wrap and the knot must cover its upper end.
        if (!scarf.Has("flying"))
        {
            var tail = new Ribbon([body.At(10, 10), body.At(15, 36), body.At(14, scarf.Number("to", 74))], 8, 10);
            DrawStripedEnd(scarf, tail);
        }
        // The three middle points of the upper edge are plain coordinates that do not go through
        // body.At, unlike the rest of the wrap.
        SKPath wrap = Shape.Blob(
            body.At(-width, 2), new Vector2(-width + 3, 51), new Vector2(0, 57), new Vector2(width - 3, 51), body.At(width, 2),
            body.At(width - 4, 14), body.At(0, 23), body.At(-width + 4, 14));
        pencil.Drop(wrap, 5);
        pencil.Part(wrap, colour, 4.5f);
        pencil.Within(wrap, () =>
        {
            SKColor fold = colour.Shade.Mix(colour.Line, 0.4f);
            pencil.Brush(fold, 2.2f, Taper.Both, body.At(-width, 3), body.At(-4, 13), body.At(width, -2));
            pencil.Brush(fold, 1.8f, Taper.Both, body.At(-width, 9), body.At(0, 19), body.At(width, 6));
        });
        SKPath knot = Shape.Blob(body.At(1, 6), body.At(12, 5), body.At(19, 11), body.At(17, 23), body.At(6, 25), body.At(2, 16));
        pencil.Part(knot, colour, 3);
        pencil.Within(knot, () =>
        {
            pencil.Crease(colour, 4, Taper.Both, body.At(3, 20), body.At(9, 15), body.At(18, 9));
            pencil.Crease(colour, 3, Taper.Both, body.At(8, 25), body.At(13, 19), body.At(19, 16));
        });
    }

    private void DrawFlyingEnds(PageLine scarf)
    {
        // Only the sign of Wind counts here, and zero flies to the positive side.
        int side = body.Pose.Wind >= 0 ? 1 : -1;
        float far = scarf.Number("to", 74) * 1.5f;
        for (int i = 0; i < 2; i++)
        {
            Vector2 at = body.At(0, 6);
            var end = new Ribbon(
                [
                    at, at + new Vector2(side * far * 0.3f, -6 + i * 9), at + new Vector2(side * far * 0.62f, 6 + i * 15),
                    at + new Vector2(side * far, -9 + i * 22)],
                7, 11.5f);
            DrawStripedEnd(scarf, end);
        }
    }

    private void DrawStripedEnd(PageLine scarf, Ribbon end)
    {
        Tint colour = scarf.Main;
        // The fringe at the end of the cloth.
        for (int i = 0; i < 5; i++)
        {
            // s runs across the cloth from -0.85 to 0.83. The fringe is painted before the cloth,
            // which then hides the 2 units by which each thread starts inside it.
            float s = -0.85f + i * 0.42f;
            Vector2 from = end.At(1, s), way = Vector2.Normalize(end.At(1, s) - end.At(0.94f, s));
            pencil.Stroke(Shape.Curve(from - way * 2, from + way * 6), colour.Line, 3.4f);
            // The same thread again but narrower, which leaves 0.75 of the line colour showing on
            // either side.
            pencil.Stroke(Shape.Curve(from - way * 2, from + way * 6), colour, 1.9f);
        }
        SKPath cloth = end.Outline();
        pencil.Drop(cloth, 4);
        pencil.Part(cloth, colour, 4);
        if (scarf.Colour("with") is { } second)
        {
            // The stripes cover 0.74 to 0.795 and 0.86 to 0.915 of the length, clear of the fold
            // line, which ends at 0.7.
            foreach (float t in new[] { 0.74f, 0.86f }) pencil.Tone(end.Part(t, t + 0.055f, -1, 1), second, 2);
        }
        pencil.Brush(colour.Line.Fade(0.5f), 1.4f, Taper.End, end.Strand(0.1f, 0.7f, 0.3f));
    }
}
