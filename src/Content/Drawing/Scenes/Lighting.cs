using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>
/// Lays a figure into the light of a place: dimmed by the hour, warmed by the lamp, round in its light and shade, with a bright rim.
/// </summary>
internal static class Lighting
{
    /// <summary>
    /// White and cool things take on the colour of the hour, warm ones only grow darker: skin that is multiplied with violet turns grey.
    /// </summary>
    private static readonly SKRuntimeEffect Dusk = SKRuntimeEffect.CreateColorFilter(
        """
        uniform float3 cool;
        uniform float3 warm;
        half4 main(half4 colour) {
            float share = clamp((colour.r - colour.b) / max(colour.a, 0.01) * 4.5, 0, 1);
            return half4(half3(mix(cool, warm, share)) * colour.rgb, colour.a);
        }
        """, out _);

    /// <param name="figure">As large as the canvas.</param>
    /// <param name="unit">Pixels for one unit of the figure.</param>
    public static void Lay(SKCanvas canvas, SKImage figure, Hour hour, Vector2 lamp, Vector2 face, float unit)
    {
        // Layers are as large as the clip, and most of a picture is empty around a figure.
        canvas.Save();
        canvas.ClipRect(BoundsOf(figure));
        using (var dim = new SKPaint { ColorFilter = Dim(hour.Ambient) }) canvas.DrawImage(figure, 0, 0, SKSamplingOptions.Default, dim);

        float reach = Vector2.Distance(lamp, face) + 95 * unit;
        using (var lit = new SKPaint { ColorFilter = Multiply(hour.Lamp) })
        {
            canvas.SaveLayer();
            canvas.DrawImage(figure, 0, 0, SKSamplingOptions.Default, lit);
            Fade(canvas, lamp, reach, 0.9f);
            canvas.Restore();
        }

        Vector2 away = Vector2.Normalize(face - lamp) * unit;
        float contrast = 1 - hour.Ambient.Y;
        Turn(canvas, figure, hour, face, away);
        Edge(canvas, figure, hour.Near.Light.Mix(Tint.Of("#ffe2dc"), 0.55f), SKBlendMode.Multiply, -away * 9, 6 * unit, null);
        // In the dark the sky lights the other side a little, and nobody sinks into the place.
        if (contrast > 0.2f) Edge(canvas, figure, hour.Sky[^1].Mix(hour.Far, 0.3f).Fade(0.25f + contrast), SKBlendMode.Screen, -away * 3.2f, 1.8f * unit, null);
        Edge(canvas, figure, hour.Glow.Fade(0.42f + 0.5f * contrast), SKBlendMode.Screen, away * 8, 5 * unit, (lamp, reach * 1.3f));
        Edge(canvas, figure, hour.Glow.Light, SKBlendMode.SrcOver, away * (1.1f + 1.5f * contrast), 0, (lamp, reach * 1.25f));
        canvas.Restore();
    }

    /// <summary>The part of an image that is not empty.</summary>
    private static SKRect BoundsOf(SKImage figure)
    {
        using SKPixmap pixels = figure.PeekPixels();
        ReadOnlySpan<uint> all = pixels.GetPixelSpan<uint>();
        int top = figure.Height, bottom = 0, left = figure.Width, right = 0;
        for (int y = 0; y < figure.Height; y++)
        {
            ReadOnlySpan<uint> row = all.Slice(y * figure.Width, figure.Width);
            int first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            (top, bottom) = (Math.Min(top, y), y + 1);
            (left, right) = (Math.Min(left, first), Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1));
        }
        return new SKRect(left, top, right, bottom);
    }

    /// <summary>Whoever stands in front keeps the light off those behind.</summary>
    public static void Cast(SKCanvas canvas, SKImage front, SKImage behind, Hour hour, Vector2 move, float unit)
    {
        using SKColorFilter dark = SKColorFilter.CreateBlendMode(hour.Near.Light.Mix(Tint.Of("#d89aa8"), 0.5f), SKBlendMode.SrcIn);
        using SKImageFilter soft = SKImageFilter.CreateBlur(unit * 4, unit * 4);
        using var whole = new SKPaint { BlendMode = SKBlendMode.Multiply };
        using var shadow = new SKPaint { ColorFilter = dark, ImageFilter = soft };
        using var cut = new SKPaint { BlendMode = SKBlendMode.DstIn };
        canvas.Save();
        canvas.ClipRect(BoundsOf(behind));
        canvas.SaveLayer(whole);
        canvas.DrawImage(front, move.X, move.Y, SKSamplingOptions.Default, shadow);
        canvas.DrawImage(behind, 0, 0, SKSamplingOptions.Default, cut);
        canvas.Restore();
        canvas.Restore();
    }

    /// <summary>Whoever lies presses a soft shadow into the ground.</summary>
    public static void Bed(SKCanvas canvas, SKImage figure, Hour hour, float unit)
    {
        using SKColorFilter dark = SKColorFilter.CreateBlendMode(hour.Near.Shade.Fade(0.55f), SKBlendMode.SrcIn);
        using SKImageFilter soft = SKImageFilter.CreateBlur(unit * 5, unit * 5);
        using var shadow = new SKPaint { ColorFilter = dark, ImageFilter = soft, BlendMode = SKBlendMode.Multiply };
        canvas.DrawImage(figure, unit * 2, unit * 7, SKSamplingOptions.Default, shadow);
    }

    /// <summary>The whole body turns out of the light: flat colours alone would lie on the place like paper.</summary>
    /// <param name="away">From the lamp, as long as a unit.</param>
    private static void Turn(SKCanvas canvas, SKImage figure, Hour hour, Vector2 face, Vector2 away)
    {
        Tint dark = hour.Near.Light.Mix(Tint.Of("#ffd0c4"), 0.62f);
        using SKShader across = SKShader.CreateLinearGradient(
            face - away * 12, face + away * 120, [SKColors.White, Tint.White.Mix(dark, 0.62f)], SKShaderTileMode.Clamp);
        using var whole = new SKPaint { BlendMode = SKBlendMode.Multiply };
        using var paint = new SKPaint { Shader = across };
        using var cut = new SKPaint { BlendMode = SKBlendMode.DstIn };
        canvas.SaveLayer(whole);
        canvas.DrawPaint(paint);
        canvas.DrawImage(figure, 0, 0, SKSamplingOptions.Default, cut);
        canvas.Restore();
    }

    /// <summary>Leaves, or the bars of a window, throw their shadow on a figure.</summary>
    public static void Shade(SKCanvas canvas, SKImage figure, Hour hour, string kind, Vector2 lamp, Vector2 face, float unit)
    {
        Tint dark = hour.Near.Light.Mix(Tint.Of("#e0a8b4"), 0.5f);
        using SKImageFilter soft = SKImageFilter.CreateBlur(unit * 1.1f, unit * 1.1f);
        using var whole = new SKPaint { BlendMode = SKBlendMode.Multiply };
        using var blurred = new SKPaint { ImageFilter = soft };
        using var cut = new SKPaint { BlendMode = SKBlendMode.DstIn };
        canvas.SaveLayer(whole);
        canvas.SaveLayer(blurred);
        canvas.Translate(face.X, face.Y);
        canvas.Scale(unit);
        var pencil = new Pencil(canvas, 1);
        Vector2 way = Vector2.Normalize(face - lamp);
        switch (kind)
        {
            case "leaves":
                // Twigs with leaves hang in from the light's side and leave the face free.
                for (int twig = 0; twig < 9; twig++)
                {
                    Vector2 root = new Vector2(-way.Y, way.X) * (twig * 46 - 190) - way * (66 + 22 * MathF.Sin(twig * 2.3f));
                    for (int i = 0; i < 8; i++)
                    {
                        Vector2 at = root + way * i * 13 + new Vector2(9 * MathF.Sin(i * 1.3f + twig), 0);
                        if (at.Length() > 36) pencil.Fill(Motifs.Leaf(at, 11, i % 2 == 0 ? 30 + twig * 20 : 150 + twig * 16), dark);
                    }
                }
                break;
            case "panes":
                canvas.RotateDegrees(way.X > 0 ? -24 : 24);
                foreach (float x in new[] { -128f, -52, 58, 134 }) pencil.Fill(Shape.Box(x - 5, -300, 10, 800), dark);
                foreach (float y in new[] { -92f, 62, 168 }) pencil.Fill(Shape.Box(-300, y - 5, 600, 10), dark);
                break;
            default: throw new InvalidDataException($"Nothing named \"{kind}\" throws a shadow.");
        }
        canvas.Restore();
        canvas.DrawImage(figure, 0, 0, SKSamplingOptions.Default, cut);
        canvas.Restore();
    }

    /// <summary>Colours the side of a figure that a moved copy of it leaves free.</summary>
    /// <param name="blur">In pixels: how softly the colour ends inside.</param>
    private static void Edge(
        SKCanvas canvas, SKImage figure, SKColor colour, SKBlendMode mode, Vector2 move, float blur, (Vector2 At, float Reach)? lamp)
    {
        using SKColorFilter opaque = SKColorFilter.CreateBlendMode(colour.WithAlpha(255), SKBlendMode.SrcIn);
        using SKImageFilter? soft = blur > 0 ? SKImageFilter.CreateBlur(blur, blur) : null;
        using var whole = new SKPaint { BlendMode = mode, Color = SKColors.White.WithAlpha(colour.Alpha) };
        using var edge = new SKPaint { ColorFilter = opaque };
        // Where the picture cuts a figure off, the copy goes on, or that border would shine.
        using SKShader moved = figure.ToShader(
            SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), SKMatrix.CreateTranslation(move.X, move.Y));
        using var cut = new SKPaint { BlendMode = SKBlendMode.DstOut, ImageFilter = soft };
        using var copy = new SKPaint { Shader = moved };
        canvas.SaveLayer(whole);
        canvas.DrawImage(figure, 0, 0, SKSamplingOptions.Default, edge);
        canvas.SaveLayer(cut);
        canvas.DrawPaint(copy);
        canvas.Restore();
        if (lamp is { } light) Fade(canvas, light.At, light.Reach, 0.95f);
        canvas.Restore();
    }

    private static void Fade(SKCanvas canvas, Vector2 lamp, float reach, float strength)
    {
        using var mask = new SKPaint
        {
            BlendMode = SKBlendMode.DstIn,
            Shader = SKShader.CreateRadialGradient(
                lamp, reach,
                [SKColors.Black.WithAlpha((byte)(255 * strength)), SKColors.Black.WithAlpha((byte)(190 * strength)), SKColors.Transparent],
                [0, 0.55f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(mask);
    }

    /// <summary>The colours that an hour leaves, without any lamp.</summary>
    public static SKColorFilter Dim(Vector3 ambient)
    {
        float level = 0.3f * ambient.X + 0.55f * ambient.Y + 0.15f * ambient.Z + 0.06f;
        Vector3 warm = level * new Vector3(1.08f, 0.955f, 0.885f);
        using var uniforms = new SKRuntimeEffectUniforms(Dusk)
        {
            ["cool"] = new[] { ambient.X, ambient.Y, ambient.Z },
            ["warm"] = new[] { warm.X, warm.Y, warm.Z },
        };
        return Dusk.ToColorFilter(uniforms);
    }

    private static SKColorFilter Multiply(Vector3 by) => SKColorFilter.CreateColorMatrix(
    [
        by.X, 0, 0, 0, 0,
        0, by.Y, 0, 0, 0,
        0, 0, by.Z, 0, 0,
        0, 0, 0, 1, 0,
    ]);
}
