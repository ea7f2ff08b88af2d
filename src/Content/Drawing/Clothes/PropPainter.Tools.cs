/*
 * Paints tools, vessels and other held things around the fist, which Draw has made the canvas
 * origin. Things that hang, such as the lantern and the can, extend into positive y, and upright
 * ones into negative y. Painters that take a side either mirror the canvas by it or shift the
 * thing so that the fist meets its edge; Draw undoes both. Within a painter the order of calls is
 * the stacking order, later parts covering the ends of earlier ones.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

internal sealed partial class PropPainter
{
    /// <summary>A jam jar with signals in it, and a label that says how they taste.</summary>
    private void Jar(Tint voice)
    {
        // Each run starts where the one before ended, and the last returns to the first point, so
        // the glass closes.
        SKPath glass = Shape.Pieces(
            [new(-15, -33), new(15, -33)], [new(15, -33), new(20, -26), new(20, 10), new(16, 16)], [new(16, 16), new(-16, 16)], [new(-16, 16), new(-20, 10), new(-20, -26), new(-15, -33)]);
        pencil.Outline(Navy.Line, glass);
        using (SKShader light = SKShader.CreateRadialGradient(
            new SKPoint(0, -8), 34, [Tint.Of("#fffbe0"), Tint.Of("#ffe48a"), Tint.Of("#8fd8e8")], [0, 0.45f, 1], SKShaderTileMode.Clamp)) pencil.Fill(glass, light);
        pencil.Within(glass, () =>
        {
            foreach ((float x, float y, float size, string colour) in new[] { (-7f, -18f, 4.4f, "#ff5f9a"), (8, -12, 3.6f, "#12a8b8"), (1, -26, 3, "#ff8a2a") })
            {
                var at = new Vector2(x, y);
                pencil.Dot(at, size * 0.5f, Tint.Of(colour));
                // The arcs sweep 70 degrees from -35 and from 145, so they centre on 0 and 180 and
                // open to both sides of the dot like waves.
                foreach (float way in new[] { -35f, 145 }) pencil.Stroke(Shape.Arc(at, size * 1.25f, way, 70), Tint.Of(colour), 1.3f);
            }
            pencil.Fill(Shape.Polygon(new(-15, -34), new(-10, -34), new(-13, 16), new(-18, 16)), Tint.White.Fade(0.45f));
        });
        pencil.Part(Shape.Box(-9, -3, 18, 12, 2), Paper, 1.5f);
        pencil.Fill(Motifs.Heart(new Vector2(0, 3), 3.4f), Tint.Of("#e8554a"));
        // The lid reaches down to -32 and so covers the top edge of the glass at -33.
        pencil.Part(Shape.Box(-17.5f, -41, 35, 9, 3), voice, 2.5f);
    }

    /// <summary>Brown paper and string, and an address that does not help.</summary>
    private void Parcel()
    {
        Tint paper = Tint.Of("#d6a469"), cord = Tint.Of("#fff1d8");
        // Top and side are the front's edges moved by (6, -9). The strings below bend by the same
        // step where they leave the front, so a change of depth must reach them too.
        pencil.Part(Shape.Polygon([new(-27, -20), new(-21, -29), new(33, -29), new(27, -20)]), paper.Light, 3);
        pencil.Part(Shape.Polygon([new(27, -20), new(33, -29), new(33, 9), new(27, 18)]), paper.Shade, 3);
        pencil.Part(Shape.Box(-27, -20, 54, 38, 2), paper, 4);
        pencil.Stroke(Shape.Curve([new(-6, 18), new(-6, -20), new(0, -29)]), cord, 2.4f);
        pencil.Stroke(Shape.Curve([new(-27, 4), new(27, 4), new(33, -5)]), cord, 2.4f);
        foreach (int side in new[] { -1, 1 }) pencil.Stroke(Shape.Curve([new(-5, -24), new(-5 + side * 9, -33), new(-5 + side * 13, -27), new(-5, -24)]), cord, 2.2f);
        pencil.Part(Shape.Box(1, -15, 21, 13, 1.5f), Paper, 1.2f);
        pencil.Stroke(Shape.Curve([new(4, -11), new(15, -11)]), Navy, 1.1f);
        pencil.Stroke(Shape.Curve([new(4, -7), new(11, -7)]), Navy, 1.1f);
        pencil.Fill(Motifs.Heart(new Vector2(18, -6), 2.4f), Tint.Of("#e8554a"));
    }

    private void Lantern()
    {
        // The handle passes through the fist at its top and the lantern hangs below. The same
        // curve is stroked twice, 3 wide and then 1.6, which leaves a dark rim of 0.7 on either
        // side.
        pencil.Stroke(Shape.Curve([new(-9, 17), new(-7, 3), new(0, -1), new(7, 3), new(9, 17)]), Navy.Line, 3);
        pencil.Stroke(Shape.Curve([new(-9, 17), new(-7, 3), new(0, -1), new(7, 3), new(9, 17)]), Steel, 1.6f);
        SKPath glass = Shape.Polygon([new(-12, 24), new(12, 24), new(15, 55), new(-15, 55)]);
        SKPath roof = Shape.Pieces([new(-15, 25), new(-10, 16), new(0, 12), new(10, 16), new(15, 25)]);
        SKPath foot = Shape.Box(-17, 54, 34, 6.5f, 2);
        pencil.Outline(Navy.Line, glass, roof, foot);
        pencil.Fill(
            glass,
            SKShader.CreateRadialGradient(
                new SKPoint(0, 43), 20, [Tint.Of("#fffbe0"), Tint.Of("#ffe08a"), Tint.Of("#ffb94a")], SKShaderTileMode.Clamp));
        // FlameOf reports (0, 42) for the lantern, so move both together.
        pencil.Fill(Motifs.Drop(new Vector2(0, 43), 6), Tint.Of("#ff8a2a"));
        pencil.Fill(Motifs.Drop(new Vector2(0, 45), 3.4f), Tint.Of("#fff2a8"));
        // The factor 1.25 follows the glass, which widens from 12 to 15. Roof and foot are toned
        // afterwards and hide the ends of the bars.
        foreach (float x in new[] { -4.6f, 4.6f }) pencil.Stroke(Shape.Curve([new(x, 24), new(x * 1.25f, 55)]), Navy, 1.5f);
        pencil.Tone(roof, Navy, 3);
        pencil.Tone(foot, Navy, 2);
    }

    /// <summary>Of a swing or a ship: it comes from far above.</summary>
    private void Rope(float end)
    {
        SKPath rope = Shape.Tube(new Vector2(0, end), new Vector2(0, -620), 3.4f, 3.4f);
        pencil.Part(rope, Tint.Of("#d9b98a"), 2);
        // A mark runs from y + 4 up to y, so stopping before end - 4 keeps the last one on the
        // rope.
        for (float y = -616; y < end - 4; y += 8) pencil.Stroke(Shape.Curve([new(-2.8f, y + 4), new(2.8f, y)]), Tint.Of("#8a6a4a"), 1.1f);
    }

    private void Spyglass(int side)
    {
        pencil.Canvas.Scale(side, 1);
        (float From, float To, float Half, Tint Colour)[] tubes = [(-33, -6, 4.4f, Navy), (-8, 24, 6, Gold), (20, 62, 8, Navy), (56, 66, 9.4f, Gold)];
        // Neighbouring tubes overlap, for example from 20 to 24, and the later one is painted over
        // the earlier, so no gap shows at a joint.
        foreach ((float from, float to, float half, Tint colour) in tubes) pencil.Part(Shape.Box(from, -half, to - from, 2 * half, 2), colour, half * 0.5f);
        foreach (float x in new[] { 22f, -6 }) pencil.Part(Shape.Box(x, -8, 4, 16, 1.5f), Gold.Light, 1.5f);
    }

    /// <summary>Held by its edge, so that nobody touches the groove.</summary>
    private void Record(Tint voice)
    {
        // With a radius of 40 the lower rim lies at y = 6, so the fist grips the outer 6 units.
        var middle = new Vector2(0, -34);
        pencil.Part(Shape.Oval(middle.X, middle.Y, 40, 40), Tint.Of("#2a2740"), 4);
        for (int i = 0; i < 4; i++) pencil.Stroke(Shape.Oval(middle.X, middle.Y, 19 + i * 5.2f, 19 + i * 5.2f), Tint.Of("#4a4668"), 0.8f);
        // The two gleams lie 180 degrees apart, are 18 degrees wide and end at 38, just short of
        // the rim.
        foreach (int turn in new[] { -60, 120 }) pencil.Fill(
            Shape.Polygon(middle, middle + Motifs.Way(turn) * 38, middle + Motifs.Way(turn + 18) * 38), Tint.White.Fade(0.16f));
        pencil.Part(Shape.Oval(middle.X, middle.Y, 14, 14), voice, 2);
        pencil.Dot(middle, 2, Paper);
    }

    private void Pole()
    {
        // The rod reaches 132 below the grip because a pair holds it at the higher hand, and the
        // lower one must still find wood.
        SKPath rod = Shape.Tube(new Vector2(0, 132), new Vector2(0, -150), 3.3f, 3.3f);
        pencil.Part(rod, Wood, 2);
        foreach (float y in new[] { -40f, -118, 20 }) pencil.Part(Shape.Box(-4, y, 8, 5, 1), Gold, 1);
        pencil.Part(Shape.Pieces([new(-3, -148), new(-6, -160), new(0, -172), new(6, -160), new(3, -148)]), Tint.Of("#ffb03a"), 1.5f);
        // FlameOf gives this same point for the pole; keep the two equal.
        pencil.Fill(Motifs.Drop(new Vector2(0, -158), 6.5f), Tint.Of("#fff0a0"));
    }

    private void WateringCan(int side, Tint voice)
    {
        pencil.Canvas.Scale(side, 1);
        pencil.Stroke(Shape.Curve([new(-14, 20), new(-12, 3), new(0, -1), new(12, 3), new(14, 20)]), voice.Line, 5.4f);
        pencil.Stroke(Shape.Curve([new(-14, 20), new(-12, 3), new(0, -1), new(12, 3), new(14, 20)]), voice, 3.6f);
        // The spout starts inside the can's outline. The can is toned after it and hides the root.
        SKPath spout = Shape.Tube(new Vector2(14, 42), new Vector2(42, 15), 5.4f, 3);
        SKPath rose = Shape.Oval(44, 13, 8, 4.6f).Turned(SKMatrix.CreateRotationDegrees(48, 44, 13));
        SKPath can = Shape.Pieces(
            [new(-19, 17), new(19, 17)], [new(19, 17), new(21, 50)], [new(21, 50), new(0, 54), new(-21, 50)],
            [new(-21, 50), new(-19, 17)]);
        pencil.Outline(voice.Line, spout, rose, can);
        pencil.Tone(spout, voice, 2);
        pencil.Tone(rose, voice.Light, 1.5f);
        pencil.Tone(can, voice, 5);
        pencil.Stroke(Shape.Curve([new(-19, 26), new(0, 29), new(19, 26)]), voice.Light, 2.4f);
    }

    private void Wrench()
    {
        // The slot starts above the circle and ends at its centre, -38, which opens the jaw
        // upwards.
        SKPath head = Shape.Oval(0, -38, 10, 10).Op(Shape.Box(-3.6f, -52, 7.2f, 14, 1), SKPathOp.Difference);
        // Handle, head and end overlap, and their union is one path, so no line crosses the steel
        // where they meet.
        SKPath wrench = Shape.Union(Shape.Box(-3.6f, -32, 7.2f, 54, 3), head, Shape.Oval(0, 24, 6.5f, 6.5f));
        pencil.Part(wrench, Steel, 2.4f);
        pencil.Part(Shape.Oval(0, 24, 2.6f, 2.6f), Navy, 1);
    }

    private void Ladle()
    {
        pencil.Part(Shape.Tube(new Vector2(0, 18), new Vector2(0, -44), 2.4f, 2.4f), Wood, 1.4f);
        // The bowl reaches down to -40 and covers the shaft's end at -44.
        pencil.Part(Shape.Oval(0, -54, 12, 14), Wood, 4);
        pencil.Fill(Shape.Oval(1, -54, 7.6f, 9.6f), Wood.Shade);
    }

    private void Needle(Tint voice)
    {
        // The thread goes first so that the needle lies over its upper end.
        pencil.Stroke(Shape.Curve([new(0, -4), new(7, 14), new(-4, 30), new(3, 46)]), voice, 1.7f);
        pencil.Stroke(Shape.Curve([new(0, 4), new(0, -24)]), Steel.Line, 2.6f);
        pencil.Stroke(Shape.Curve([new(0, 4), new(0, -24)]), Steel.Light, 1.4f);
    }

    /// <summary>A clock of felt, whose hands are being sewn on.</summary>
    private void FeltClock(Tint voice)
    {
        var middle = new Vector2(0, -21);
        pencil.Part(Shape.Oval(middle.X, middle.Y, 25, 25), voice, 4);
        pencil.Stroke(Shape.Oval(middle.X, middle.Y, 22, 22), voice.Light, 1.1f, 3, 2.4f);
        pencil.Part(Shape.Oval(middle.X, middle.Y, 18.5f, 18.5f), Paper, 2.5f);
        // Four hearts at quarter turns stand for the numerals, 13 from the middle on a face of
        // 18.5.
        for (int i = 0; i < 4; i++) pencil.Part(Motifs.Heart(middle + Motifs.Way(i * 90) * 13, 2.6f), voice.Shade, 0.6f);
        pencil.Stroke(Shape.Curve([middle, middle + new Vector2(-6, 5)]), Navy, 3);
        pencil.Stroke(Shape.Curve([middle, middle + new Vector2(3, -14)]), Navy, 2.4f);
        pencil.Part(Shape.Oval(middle.X, middle.Y, 2.6f, 2.6f), Gold, 1);
    }

    private void Camera(int side, Tint voice)
    {
        // Held at its end, so that the lens stays free.
        pencil.Canvas.Translate(-21 * side, 10);
        // The shift puts the fist on the body's edge at mid-height: for side 1 the body spans -42
        // to 0 across and -14 to 14 down. It is moved and not mirrored, so lens and button keep
        // their places on it.
        pencil.Part(Shape.Box(-11, -30, 14, 8, 2), Navy, 1.5f);
        pencil.Part(Shape.Box(-21, -24, 42, 28, 5), voice, 4);
        pencil.Part(Shape.Oval(2, -10, 10.5f, 10.5f), Navy, 2.5f);
        pencil.Part(Shape.Oval(2, -10, 6.6f, 6.6f), Tint.Of("#7ec8ee"), 2);
        pencil.Dot(new Vector2(5, -13), 1.8f, Tint.White);
        pencil.Dot(new Vector2(-15, -18), 2, Gold);
    }

    private void Compass(int side)
    {
        // The disc's centre lands 15 beside the fist; with a radius of 16 the hand holds the rim.
        pencil.Canvas.Translate(-15 * side, 12);
        pencil.Part(Shape.Oval(0, -12, 16, 16), Gold, 3);
        pencil.Part(Shape.Oval(0, -12, 12.2f, 12.2f), Paper, 2);
        pencil.Fill(Shape.Polygon([new(-3, -12), new(5, -21), new(3, -12)]), Tint.Of("#ee5566"));
        // The tips (5, -21) and (-5, -3) mirror each other through the centre (0, -12), so the two
        // halves form one straight needle.
        pencil.Fill(Shape.Polygon([new(-3, -12), new(-5, -3), new(3, -12)]), Navy);
    }
}
