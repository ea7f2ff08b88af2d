/*
 * Paints a tin bird from shapes in units of its own, in which its feet lie at a height of 92. Draw
 * places, leans and scales the canvas and then calls the parts from back to front: legs, key,
 * tail, body, head, wing. The pose comes wholly from the arguments, so the caller makes the
 * movement by changing them from frame to frame. Head and wing turn the canvas for themselves and
 * restore it.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Movies;

/// <summary>One of the tin birds that fly as far as their spring takes them, and then come home. It looks to the right.</summary>
internal static class WindUpBird
{
    private static readonly Tint Tin = Tint.Of("#2fc3b4"), Belly = Tint.Of("#fff0d0"), Gold = Tint.Of("#ffc23a"), Beak = Tint.Of("#ff8b4a"), Ink = Tint.Of("#3a2a58");

    /// <param name="at">Where its feet are.</param>
    /// <param name="size">Half of its length.</param>
    /// <param name="lean">Degrees by which all of it turns.</param>
    /// <param name="wing">0 lies on the body, 1 is lifted.</param>
    /// <param name="head">Degrees.</param>
    /// <param name="key">Degrees that the key in its back has turned.</param>
    public static void Draw(Pencil pen, Vector2 at, float size, float lean, float wing, float head, float key, bool isFlying)
    {
        SKCanvas canvas = pen.Canvas;
        canvas.Save();
        canvas.Translate(at.X, at.Y);
        canvas.RotateDegrees(lean);
        canvas.Scale(size / 100);
        // Comes after turning and scaling, so that the feet stay on the given point and the lean
        // turns around them. At size 80 the 92 units become 73.6.
        canvas.Translate(0, -92);
        DrawLegs(pen, isFlying);
        DrawKey(pen, key);
        pen.Part(Shape.Blob(new(-66, -6), new(-128, -34), new(-138, -14), new(-116, 4), new(-128, 18), new(-70, 26)), Tin.Shade, 6);
        SKPath body = Shape.Blob(new(-84, -6), new(-40, -52), new(20, -62), new(66, -34), new(70, 16), new(30, 52), new(-30, 48), new(-70, 26));
        pen.Part(body, Tin, 12);
        // The belly reaches to 96 on the right and 86 below, beyond the body, which has to cut it
        // off.
        pen.Within(body, () =>
        {
            pen.Fill(Shape.Oval(34, 46, 62, 40), Belly);
            pen.Stroke(Shape.Curve(new(-80, 14), new(-10, 26), new(80, -2)), Tin.Line.Fade(0.5f), 3);
        });
        for (int i = 0; i < 4; i++) pen.Dot(new Vector2(-58 + i * 26, 8 + i * 3.4f), 3.4f, Gold.Light);
        DrawHead(pen, head);
        DrawWing(pen, wing);
        canvas.Restore();
    }

    private static void DrawLegs(Pencil pen, bool isFlying)
    {
        foreach (float x in (float[])[-6, 18])
        {
            // The standing leg goes back from the toe to the ankle, so that a closed outline runs
            // along the leg again and not straight from toe to hip.
            if (isFlying) pen.Stroke(Shape.Curve(new(x, 44), new(x - 26, 62), new(x - 52, 60)), Gold.Shade, 7);
            else pen.Stroke(Shape.Polygon(new(x, 44), new(x, 90), new(x + 18, 92), new(x, 90)), Gold.Shade, 7);
        }

        // Where it was to be, and by when.
        Vector2 label = isFlying ? new(-84, 84) : new(-34, 84);
        // The string sags by 6 units at its middle: for a sitting bird that is (-20, 79). Its end
        // lies inside the label, which is drawn afterwards and covers it.
        pen.Stroke(Shape.Curve(new(-6, 62), (new Vector2(-6, 62) + label) / 2 + new Vector2(0, 6), label), Ink.Fade(0.7f), 2.4f);
        pen.Part(Shape.Box(label.X - 30, label.Y - 4, 36, 24, 4), Tint.Of("#fffaf0"), 3);
        pen.Stroke(Shape.Curve(new(label.X - 23, label.Y + 8), new(label.X - 12, label.Y + 9), new(label.X - 2, label.Y + 8)), Ink.Fade(0.6f), 2.6f);
    }

    /// <summary>Turning, it is seen from its narrow side now and then.</summary>
    private static void DrawKey(Pencil pen, float key)
    {
        // The width follows the cosine: 1 at 0 and 180 degrees, 0.25 at 90, so the key never
        // shrinks to nothing.
        float open = 0.25f + 0.75f * MathF.Abs(MathF.Cos(float.DegreesToRadians(key)));
        pen.Stroke(Shape.Polygon(new(-36, -40), new(-48, -76)), Gold.Shade, 9);
        foreach (int side in (int[])[-1, 1])
        {
            Vector2 ring = new(-50 + side * 19 * open, -90 + side * 5 * open);
            // The darker stroke of 13 leaves a rim of 2.5 on each side of the 8 above it.
            pen.Stroke(Shape.Oval(ring.X, ring.Y, 17 * open, 15), Gold.Line, 13);
            pen.Stroke(Shape.Oval(ring.X, ring.Y, 17 * open, 15), Gold, 8);
        }
    }

    private static void DrawHead(Pencil pen, float turn)
    {
        pen.Canvas.Save();
        // Turns around the neck, in the units of the body. The beak comes before the head, which
        // hides its root.
        pen.Canvas.RotateDegrees(turn, 44, -30);
        pen.Part(Shape.Pieces([new(104, -62), new(146, -48), new(104, -36)], [new(104, -36), new(98, -50), new(104, -62)]), Beak, 4);
        pen.Part(Shape.Oval(70, -56, 43, 40), Tin, 9);
        pen.Brush(Gold, 11, Taper.End, new(62, -92), new(48, -114), new(26, -118));
        pen.Dot(new Vector2(82, -60), 15, Tint.White);
        pen.Dot(new Vector2(86, -59), 9, Ink);
        pen.Dot(new Vector2(89, -63), 3.4f, Tint.White);
        pen.Dot(new Vector2(62, -38), 8, Tint.Of("#ff8fb0").Fade(0.7f));
        pen.Canvas.Restore();
    }

    private static void DrawWing(Pencil pen, float lift)
    {
        pen.Canvas.Save();
        // The wing lies to the left of its hinge at (20, -16), so a positive turn lifts it: 0.12
        // gives 11.4 degrees and 1 gives 95.
        pen.Canvas.RotateDegrees(95 * lift, 20, -16);
        pen.Part(Shape.Blob(new(26, -22), new(8, 14), new(-36, 28), new(-84, 20), new(-62, 2), new(-74, -10), new(-30, -26)), Gold, 7);
        pen.Brush(Gold.Line.Fade(0.5f), 4, Taper.Both, new(-58, 8), new(-24, 6), new(6, -6));
        pen.Canvas.Restore();
    }
}
