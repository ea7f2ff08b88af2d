/*
 * Draws the looping movie that teaches one kind of note. Each picture depends on its time alone:
 * Draw paints the field, then ribbon, notes and bursts, and the hand on top. The lane function
 * places both notes and hand, which keeps them together. ViewAt turns the time left until a hit
 * into a depth, and At turns lane and depth into pixels.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.Movies;

/// <summary>A few seconds of the field, again and again, and a hand that catches one kind of note.</summary>
internal sealed class LessonFilm(LessonKind kind)
{
    public const int Width = 960, Height = 540;

    /// <summary>
    /// 108 pictures at 30 a second last 3.6 seconds. The last burst ends at 2.7 and the hand is
    /// back at 3.4, so the loop closes without a jump of the hand.
    /// </summary>
    private const int Rate = 30, Frames = 108;

    /// <summary>Seconds of flight, and from one end of a hold to the other.</summary>
    private const float Flight = 1.3f, Held = 1.1f;

    /// <summary>
    /// Seconds at which the two notes of a tap or flick reach the line. First + Held is 2.3 as
    /// well, so a hold ends when a second tap would come.
    /// </summary>
    private const float First = 1.2f, Second = 2.3f;

    private static readonly SKColor Night = new(30, 22, 74), Dusk = new(92, 66, 150), Shade = new(24, 16, 60);

    private static readonly SKColor Pink = new(255, 69, 143), Mint = new(0, 186, 171), Blue = new(79, 97, 255);

    /// <summary>
    /// Lane at a given time. Follow slides from 4 to 8 during the hold. Tap and Flick stay on 4
    /// until 1.5 seconds and are on 8 by 2.0, in time for the second note at 2.3.
    /// </summary>
    private readonly Func<float, float> lane = kind switch
    {
        LessonKind.Follow => static time => 4 + (4 * Ease((time - First) / Held)),
        LessonKind.Hold => static _ => 6,
        _ => static time => 4 + (4 * Ease((time - First - 0.3f) / 0.5f)),
    };

    public byte[] Make() => Film.Draw(Width, Height, Rate, Frames, (canvas, frame) => Draw(canvas, (float)frame / Rate));

    /// <summary>Its moments below each other.</summary>
    public SKImage DrawStrip() => Picture.Draw(Width, Height * 4, canvas =>
    {
        // Four times, to match the four heights of the strip.
        foreach (float time in (float[])[0.8f, First + 0.05f, First + 0.5f, Second + 0.05f])
        {
            canvas.Save();
            // The sky fills whatever the clip leaves open, so without this each moment would paint
            // over those above it.
            canvas.ClipRect(SKRect.Create(Width, Height));
            Draw(canvas, time);
            canvas.Restore();
            // Comes after Restore, so that the shift stays and adds up.
            canvas.Translate(0, Height);
        }
    });

    private void Draw(SKCanvas canvas, float time)
    {
        DrawField(canvas);
        bool isHold = kind is LessonKind.Hold or LessonKind.Follow;
        // For a hold these are its two ends, otherwise two separate notes.
        float[] hits = isHold ? [First, First + Held] : [First, Second];
        if (isHold) DrawRibbon(canvas, time);
        foreach (float hit in hits)
        {
            // A note flies in the lane it will have when hit, not in the lane of the moment. Its
            // burst then lasts 0.4 seconds.
            if (time < hit) DrawNote(canvas, lane(hit), ViewAt(hit, time));
            else DrawBurst(canvas, lane(hit), (time - hit) / 0.4f);
        }

        // While held, a note stays on the line and follows the lane. Its ring starts anew every
        // 0.3 seconds, at three quarters of its life.
        if (isHold && time > First && time < First + Held)
        {
            DrawNote(canvas, lane(time), 1);
            DrawBurst(canvas, lane(time), (time - First) % 0.3f / 0.4f);
        }

        DrawHand(canvas, time, hits);
    }

    private static void DrawField(SKCanvas canvas)
    {
        using var sky = new SKPaint { Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, Height), [Dusk, Night], SKShaderTileMode.Clamp) };
        // Covers the whole picture before, as nothing else clears the canvas between frames.
        canvas.DrawPaint(sky);
        using SKPath floor = Shape.Polygon(At(0, 0.02f), At(12, 0.02f), At(12, 1.4f), At(0, 1.4f));
        using var dark = new SKPaint { Color = Shade.WithAlpha(150), IsAntialias = true };
        canvas.DrawPath(floor, dark);
        using var line = new SKPaint { Color = SKColors.White.WithAlpha(60), IsStroke = true, StrokeWidth = 2, IsAntialias = true };
        // A line at every second lane border, from 0 to 12. The same paint, made stronger, then
        // draws the line where notes are hit, at view 1.
        for (int i = 0; i <= 12; i += 2) canvas.DrawLine(At(i, 0.02f), At(i, 1.4f), line);
        (line.Color, line.StrokeWidth) = (SKColors.White.WithAlpha(220), 5);
        canvas.DrawLine(At(0, 1), At(12, 1), line);
    }

    /// <summary>What is still to be held.</summary>
    private void DrawRibbon(SKCanvas canvas, float time)
    {
        const int pieces = 24;
        // Once the hold has begun, the near end is the present moment, whose view is 1: the ribbon
        // stays at the line and gets shorter from there.
        float from = Math.Max(time, First), to = First + Held;
        if (from >= to) return;
        var left = new List<Vector2>();
        var right = new List<Vector2>();
        for (int i = 0; i <= pieces; i++)
        {
            float at = float.Lerp(from, to, (float)i / pieces), view = ViewAt(at, time);
            left.Add(At(lane(at) - 1.2f, view));
            // Inserted at the front, so that the outline goes up the left side and comes back down
            // the right one without crossing itself.
            right.Insert(0, At(lane(at) + 1.2f, view));
        }

        using SKPath ribbon = Shape.Polygon([.. left, .. right]);
        using var paint = new SKPaint { Color = Mint.WithAlpha(150), IsAntialias = true };
        canvas.DrawPath(ribbon, paint);
    }

    private void DrawNote(SKCanvas canvas, float middle, float view)
    {
        // Too far away to see. This hides a note until about 1.5 seconds before its hit.
        if (view < 0.05f) return;
        Vector2 left = At(middle - 1.4f, view), right = At(middle + 1.4f, view);
        float tall = 34 * view;
        SKRect body = SKRect.Create(left.X, left.Y - (tall / 2), right.X - left.X, tall);
        SKColor color = kind switch { LessonKind.Tap => Pink, LessonKind.Flick => Blue, _ => Mint };
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawRoundRect(body, tall * 0.45f, tall * 0.45f, paint);
        paint.Color = color;
        body.Inflate(-4 * view, -4 * view);
        canvas.DrawRoundRect(body, tall * 0.36f, tall * 0.36f, paint);
        if (kind != LessonKind.Flick) return;
        var brush = new Brush(canvas);
        // Three arrows above the note, each higher and fainter: alpha 255, 185, 115.
        for (int i = 0; i < 3; i++) brush.Icon("chevron-up", body.MidX, body.MidY - (tall * (1.1f + (0.55f * i))), 62 * view, new SKColor(200, 208, 255, (byte)(255 - (70 * i))));
    }

    private static void DrawBurst(SKCanvas canvas, float middle, float age)
    {
        // Age is a share of the burst's life. Outside 0 to 1 there is no ring, which also keeps
        // its alpha and width from going below zero.
        if (age is < 0 or >= 1) return;
        Vector2 at = At(middle, 1);
        using var ring = new SKPaint { Color = SKColors.White.WithAlpha((byte)(230 * (1 - age))), IsStroke = true, StrokeWidth = 9 * (1 - age), IsAntialias = true };
        canvas.DrawOval(at.X, at.Y, 40 + (90 * age), 16 + (36 * age), ring);
    }

    /// <summary>It waits below the line, touches it when a note is there, and flicks upwards where a note wants that.</summary>
    private void DrawHand(SKCanvas canvas, float time, float[] hits)
    {
        const float reach = 0.16f;
        // From 0 for waiting to 1 for touching. A hold presses during the 0.16 seconds before
        // First and lets go during those after its end. A tap peaks at the hit and is 0 again 0.16
        // seconds to either side.
        float down = kind is LessonKind.Hold or LessonKind.Follow
            ? Math.Min(Ease((time - First + reach) / reach), 1 - Ease((time - First - Held) / reach))
            : hits.Max(hit => 1 - Ease(MathF.Abs(time - hit) / reach));
        // Rises 90 pixels and comes back within 0.3 seconds after a hit, highest at 0.15.
        float flick = kind == LessonKind.Flick ? 90 * hits.Max(hit => time < hit ? 0 : MathF.Sin(MathF.PI * Math.Clamp((time - hit) / 0.3f, 0, 1))) : 0;
        // At the end it goes back to where it began.
        float middle = float.Lerp(lane(Math.Min(time, First + Held)), lane(0), Ease((time - 2.8f) / 0.6f));
        Vector2 tip = At(middle, 1);
        // Pressing makes the hand smaller, from 150 to 136 pixels, and lifts it by the 46 it waits
        // below.
        float size = 150 - (14 * down), y = tip.Y + (size * 0.46f) + (46 * (1 - down)) - flick;
        var brush = new Brush(canvas);
        brush.Icon("pointer", tip.X + (size * 0.06f), y, size, SKColors.White, isSolid: true);
        brush.Icon("pointer", tip.X + (size * 0.06f), y, size, Shade);
    }

    /// <summary>How far down the field something stands: notes seem to speed up as they come near.</summary>
    private static float ViewAt(float hit, float time) => MathF.Pow(1.06f, -(hit - time) / Flight * 45);

    /// <summary>
    /// Lane 6 is the middle. At the line, view 1, a lane is 68 pixels wide and y is 380, so lane 0
    /// lies at x 72. Towards view 0 all lanes meet at y 24.
    /// </summary>
    private static Vector2 At(float lane, float view) => new((Width / 2f) + ((lane - 6) * 68 * view), float.Lerp(24, 380, view));

    /// <summary>
    /// Starts and ends gently, and stays at 0 or 1 outside the range, so callers may pass any time:
    /// 0.25 gives about 0.16, 0.5 gives 0.5.
    /// </summary>
    private static float Ease(float share) => Math.Clamp(share, 0, 1) is var it ? it * it * (3 - (2 * it)) : 0;
}
