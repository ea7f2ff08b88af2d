/*
 * Paints the musical things for PropPainter.Draw, which has already moved the canvas origin to the
 * fist and turned it. Negative y therefore lies above the fist, and a painter may scale the canvas
 * freely because Draw restores it afterwards.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

internal sealed partial class PropPainter
{
    private void Microphone(Tint voice)
    {
        pencil.Part(Shape.Tube(new Vector2(0, -8), new Vector2(0, 17), 4.3f, 3.1f), Navy, 2);
        SKPath ball = Shape.Oval(0, -17, 9.6f, 9.8f);
        pencil.Part(ball, Steel.Light, 3);
        pencil.Within(ball, () =>
        {
            // The outermost lines, 12 from the middle, miss the ball's radius of under 10, so five
            // show each way.
            for (int i = -3; i <= 3; i++)
            {
                pencil.Stroke(Shape.Curve([new(i * 4, -30), new(i * 4, -4)]), Steel.Shade, 0.8f);
                pencil.Stroke(Shape.Curve([new(-12, -17 + i * 4), new(12, -17 + i * 4)]), Steel.Shade, 0.8f);
            }
        });
        pencil.Part(Shape.Box(-9.6f, -15.5f, 19.2f, 4, 1.5f), voice, 1);
    }

    private void Trumpet(int side)
    {
        pencil.Canvas.Scale(side, 1);
        // The width stays 2.6 up to t = 0.62, then flares to 2.6 + 13 = 15.6 at the end, matching
        // the height of the bell's oval below.
        SKPath tube = new Ribbon([new(-40, -4), new(6, -4), new(26, -4), new(46, -4)], (t, _) => t < 0.62f ? 2.6f : 2.6f + 13 * MathF.Pow((t - 0.62f) / 0.38f, 2.4f)).Outline();
        // Cutting the inner box out leaves a wall 4 thick on all four sides.
        SKPath loop = Shape.Box(-20, -4, 34, 15, 7).Op(Shape.Box(-16, 0, 26, 7, 3), SKPathOp.Difference);
        SKPath[] valves = [.. Enumerable.Range(0, 3).Select(i => Shape.Box(-10 + i * 7, -12, 5, 22, 2))];
        pencil.Outline(Gold.Line, [tube, loop, .. valves]);
        pencil.Tone(loop, Gold, 2);
        foreach (SKPath valve in valves) pencil.Part(valve, Gold.Light, 1.5f);
        pencil.Tone(tube, Gold, 2);
        pencil.Part(Shape.Oval(-42, -4, 2.6f, 4.6f), Gold, 1);
        pencil.Part(Shape.Oval(46, -4, 4, 15.6f), Gold.Shade, 1.5f);
    }

    private void Stick()
    {
        pencil.Part(Shape.Tube(new Vector2(0, 14), new Vector2(0, -46), 2.2f, 1.6f), Tint.Of("#e8bd84"), 1.2f);
        pencil.Part(Shape.Oval(0, -48, 2.6f, 3.6f), Tint.Of("#e8bd84"), 1);
    }

    private void Baton()
    {
        pencil.Part(Shape.Tube(new Vector2(0, 0), new Vector2(0, -60), 1.5f, 0.8f), Paper, 0.8f);
        pencil.Part(Motifs.Drop(new Vector2(0, 6), 6), Wood, 1.5f);
    }
}
