using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>
/// Draws hands that hold something. They are built between two ends: the wrist that the arm gives, and the thing, across which the fingers lie.
/// In this frame the thing stands upright at 0 and the wrist is on the left.
/// </summary>
internal sealed class GripPainter(Pencil pencil, Tint skin)
{
    private const float Size = 1.06f;

    private static readonly float[] Rows = [-7.5f, -2.6f, 2.2f, 6.6f];
    private static readonly float[] Thick = [2.65f, 2.7f, 2.6f, 2.25f];

    /// <param name="grip">The middle of what is held.</param>
    /// <param name="degrees">The turn of the thing, clockwise.</param>
    public static SKMatrix Frame(Vector2 grip, float degrees, Hold hold, Vector2 wrist)
    {
        SKMatrix upright = SKMatrix.CreateTranslation(grip.X, grip.Y).PreConcat(SKMatrix.CreateRotationDegrees(degrees + hold.Turn));
        Vector2 from = upright.Invert().MapPoint(wrist);
        // A forearm that runs along the thing holds it aslant: no wrist bends further.
        float bend = MathF.Atan2(from.Y, MathF.Abs(from.X)) * 180 / MathF.PI, aslant = Math.Clamp(MathF.Abs(bend) - 35, 0, 38) * MathF.Sign(bend);
        return upright.PreConcat(SKMatrix.CreateScale(from.X > 0 ? -Size : Size, Size)).PreConcat(SKMatrix.CreateRotationDegrees(-aslant));
    }

    /// <summary>What lies behind the thing.</summary>
    public void DrawThumb(SKMatrix frame, Hold hold)
    {
        if (hold.Grip != Grip.Rod) return;
        float edge = hold.Radius;
        SKPath thumb = Shape.Union(
            Shape.Tube(new(-6, -5), new(-1, -9.6f), 3.2f, 2.8f), Shape.Tube(new(-1, -9.6f), new(edge + 4.2f, -11.2f), 2.8f, 2.1f)).Turned(frame);
        pencil.Part(thumb, skin, 1.4f);
    }

    /// <summary>The back of the hand and the fingers.</summary>
    public void Draw(SKMatrix frame, Hold hold, Vector2 wrist, bool isBare)
    {
        Vector2 end = frame.Invert().MapPoint(wrist);
        pencil.Canvas.SaveLayer();
        SKPath back = Back(end, hold);
        SKPath[] fingers = [.. Enumerable.Range(0, 4).Select(i => Finger(hold, i))];
        SKPath[] placed = [.. fingers.Prepend(back).Select(part => part.Turned(frame))];
        pencil.Outline(skin.Line, placed);
        SKPath whole = Shape.Union(placed);
        pencil.Tone(whole, skin, 2.4f);
        // Each finger is round: its lower side is shaded, and blood shows in its end.
        for (int i = 0; i < 4; i++)
        {
            SKPath finger = placed[i + 1];
            pencil.Within(finger, () =>
            {
                SKPoint tip = frame.MapPoint(new SKPoint(finger.IsEmpty ? 0 : End(hold, i), Rows[i]));
                pencil.Haze(tip, 5, 5, skin.Mix(Tint.Of("#ff4a62"), 0.34f).Fade(0.6f));
            });
            if (i == 3) continue;
            float from = Start(hold) + 1, to = End(hold, i) + Thick[i] * 0.4f, y = (Rows[i] + Thick[i] + Rows[i + 1] - Thick[i + 1]) / 2;
            Line(skin.Line.Fade(0.9f), 1.05f, Taper.Start, new(from, y + 0.4f), new((from + to) / 2, y + Sag(hold, (from + to) / 2)), new(to, y + Sag(hold, to)));
        }
        // Knuckles catch the light.
        for (int i = 0; i < 3; i++) Line(
            skin.Light.Fade(0.55f), 1.1f, Taper.Both, new(Start(hold) - 0.6f, Rows[i] - 1.6f), new(Start(hold) - 1.3f, Rows[i] + 0.2f), new(Start(hold) - 0.7f, Rows[i] + 1.8f));
        if (hold.Grip != Grip.Rod)
        {
            for (int i = 0; i < 4; i++)
            {
                float x = End(hold, i) + Thick[i] * 0.15f;
                pencil.Fill(Shape.Oval(x, Rows[i] + Sag(hold, x) - 0.2f, 1.7f, 1.25f).Turned(frame), skin.Light.Mix(Tint.Of("#ffb0b4"), 0.3f).Fade(0.8f));
            }
        }
        if (isBare) Melt(wrist, frame.MapPoint(new SKPoint(0, 0)) - (SKPoint)wrist);
        pencil.Canvas.Restore();

        void Line(SKColor colour, float width, Taper taper, params Vector2[] points) =>
            pencil.Brush(colour, width, taper, [.. points.Select(point => (Vector2)frame.MapPoint(point))]);
    }

    /// <summary>The fingers alone, once more over a handle that hangs before the cuff.</summary>
    public void DrawFingers(SKMatrix frame, Hold hold, Vector2 wrist) => pencil.Within(
        Shape.Box(Start(hold) - 1, -14, 40, 28).Turned(frame), () => Draw(frame, hold, wrist, isBare: false));

    /// <summary>From the wrist to the knuckles, which stand in a row beside the thing.</summary>
    private static SKPath Back(Vector2 wrist, Hold hold)
    {
        float x = Start(hold);
        Vector2 way = Vector2.Normalize(new Vector2(x - 4, 0) - wrist), up = new(way.Y, -way.X), before = wrist - way * 3;
        return Shape.Blob(
            before + up * 4.7f, wrist + up * 4.6f, Vector2.Lerp(wrist + up * 5, new(x - 1, -10.2f), 0.55f) + up * 0.8f, new(x - 1, -10.2f), new(x + 3, -9.6f), new(x + 3, 8.2f),
            new(x - 1, 9), Vector2.Lerp(wrist - up * 5, new(x - 1, 9), 0.5f) - up * 0.9f, wrist - up * 4.6f, before - up * 4.7f);
    }

    private static SKPath Finger(Hold hold, int i)
    {
        float from = Start(hold), to = End(hold, i), middle = (from + to) / 2;
        return hold.Grip == Grip.Rod
            ? Shape.Tube(new(from, Rows[i]), new(to, Rows[i] + 0.6f), Thick[i], Thick[i] * 1.04f)
            : Shape.Union(
                Shape.Tube(new(from, Rows[i]), new(middle, Rows[i] + Sag(hold, middle)), Thick[i], Thick[i]),
                Shape.Tube(new(middle, Rows[i] + Sag(hold, middle)), new(to, Rows[i] + Sag(hold, to)), Thick[i], Thick[i] * 0.78f));
    }

    /// <summary>Where the knuckles stand.</summary>
    private static float Start(Hold hold) => hold.Grip switch { Grip.Cup => -hold.Radius - 0.5f, Grip.Edge => -5.5f, _ => -hold.Radius - 2.6f };

    /// <summary>Where the fingers end or bend behind the thing.</summary>
    private static float End(Hold hold, int i) => hold.Grip switch
    {
        Grip.Cup => -hold.Radius + 14.5f - 1.4f * MathF.Abs(i - 1.2f),
        Grip.Edge => 9 - 1.5f * MathF.Abs(i - 1.2f),
        _ => hold.Radius + 1.4f - 0.5f * MathF.Abs(i - 1.2f),
    };

    /// <summary>Around something round the fingers run in bows.</summary>
    private static float Sag(Hold hold, float x) => hold.Grip == Grip.Cup ? 2.4f * Math.Clamp((x + hold.Radius) / 14, 0, 1) : 0;

    /// <summary>A hand grows out of a bare arm without a line between them.</summary>
    private void Melt(Vector2 wrist, Vector2 way)
    {
        way = Vector2.Normalize(way);
        Vector2 side = new Vector2(-way.Y, way.X) * 20;
        using SKShader fade = SKShader.CreateLinearGradient(wrist - way * 3.2f, wrist + way * 0.5f, [SKColors.Black, SKColors.Transparent], SKShaderTileMode.Clamp);
        using var clear = new SKPaint { BlendMode = SKBlendMode.DstOut, Shader = fade };
        pencil.Canvas.DrawPath(Shape.Polygon(wrist - way * 20 - side, wrist - way * 20 + side, wrist + way + side, wrist + way - side), clear);
    }
}
