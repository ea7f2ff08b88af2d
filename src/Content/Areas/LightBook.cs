using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Shared;

namespace Velmo.Content.Areas;

/// <summary>
/// Remembers every light of a layer while it is painted. In the end all of them are one picture twice as high as the layer: above it the light
/// on black, below it in grey the turn in which each comes on. The game lights them one after another by one number.
/// </summary>
internal sealed class LightBook(string seed)
{
    public static readonly Tint[] Warm = [Tint.Of("#ffc266"), Tint.Of("#ffd48a"), Tint.Of("#ffae62"), Tint.Of("#ffe0a0")];

    /// <summary>Black rows of pixels around the turns: else they would shine along the edges of the light.</summary>
    private const int Seam = 2;

    private const byte Bar = 190, Wall = 255;

    private readonly List<Light> lights = [];
    private SeededRandom random = new(Seeds.Of(seed));
    private SKMatrix place = SKMatrix.Identity;

    public bool IsEmpty => lights.Count == 0;

    /// <summary>Paints something at another place and in another size, and its lights with it.</summary>
    public void Within(SKCanvas canvas, Vector2 at, float size, Action draw)
    {
        SKMatrix before = place, inside = SKMatrix.CreateScaleTranslation(size, size, at.X, at.Y);
        place = before.PreConcat(inside);
        canvas.Save();
        canvas.Concat(inside);
        draw();
        canvas.Restore();
        place = before;
    }

    /// <param name="turn">0.1 lights first, 0.95 last; none: whenever somebody comes home.</param>
    public void Add(SKPath shape, Tint? colour = null, float? turn = null, float halo = 26, float strength = 0.9f)
    {
        float when = turn ?? 0.14f + 0.8f * random.NextFloat();
        // Some windows stay dark all night.
        if (turn is null && random.NextFloat() < 0.2f) return;
        Keep(new Light(shape, colour ?? Warm[(int)(random.NextFloat() * Warm.Length)], strength, when, halo));
    }

    /// <summary>Bars and frames stand dark before the light.</summary>
    public void Cover(params ReadOnlySpan<SKPath> bars)
    {
        foreach (SKPath bar in bars) Keep(new Light(bar, default, 0, 0, 0, Bar));
    }

    /// <summary>Whatever is painted over a window hides its light too.</summary>
    public void Hide(SKPath shape) => Keep(new Light(shape, default, 0, 0, 0, Wall));

    /// <summary>Paints two halves: above the light, below the turns.</summary>
    public static SKImage PaintHalves(SKRect bounds, float scale, Action<SKCanvas, bool> paint)
    {
        int width = (int)(bounds.Width * scale), height = (int)(bounds.Height * scale);
        return Picture.Draw(width, 2 * height, canvas =>
        {
            canvas.Clear(SKColors.Black);
            foreach (bool isLight in (bool[])[true, false])
            {
                canvas.Save();
                canvas.Translate(0, isLight ? 0 : height);
                canvas.ClipRect(new SKRect(0, isLight ? 0 : Seam, width, isLight ? height : height - Seam));
                canvas.Scale(scale);
                canvas.Translate(-bounds.Left, -bounds.Top);
                paint(canvas, isLight);
                canvas.Restore();
            }
        });
    }

    public SKImage Paint(SKRect bounds, float scale) => PaintHalves(bounds, scale, (canvas, isLight) =>
    {
        if (isLight) PaintLights(canvas);
        else PaintTurns(canvas);
    });

    /// <summary>The light alone, for a thing whose lamps come on together.</summary>
    public SKImage PaintLight(SKRect bounds, float scale) => Picture.Draw((int)(bounds.Width * scale), (int)(bounds.Height * scale), canvas =>
    {
        canvas.Clear(SKColors.Black);
        canvas.Scale(scale);
        canvas.Translate(-bounds.Left, -bounds.Top);
        PaintLights(canvas);
    });

    private void Keep(Light light) => lights.Add(place.IsIdentity ? light : light with { Shape = light.Shape.Turned(place) });

    private void PaintLights(SKCanvas canvas)
    {
        foreach (Light light in lights)
        {
            if (light.Shade > 0)
            {
                using var bar = new SKPaint { Color = SKColors.Black.WithAlpha(light.Shade), IsAntialias = true };
                canvas.DrawPath(light.Shape, bar);
                continue;
            }

            if (light.Halo > 0)
            {
                using SKMaskFilter soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, light.Halo);
                using var glow = new SKPaint { Color = light.Colour.Fade(light.Strength / 2), MaskFilter = soft, BlendMode = SKBlendMode.Plus };
                canvas.DrawPath(light.Shape, glow);
            }

            // Lamps hang high in a room: the light is pale above and warm below.
            SKRect room = light.Shape.Bounds;
            Tint high = light.Colour.Light.Mix(light.Colour, 0.55f), low = light.Colour with { A = light.Colour.A + 0.035f, L = light.Colour.L * 0.93f };
            using SKShader shader = SKShader.CreateLinearGradient(
                new SKPoint(0, room.Top), new SKPoint(0, room.Bottom), [high.Fade(light.Strength), low.Fade(light.Strength)], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader, IsAntialias = true };
            canvas.DrawPath(light.Shape, paint);
        }
    }

    /// <summary>Larger ones first: a small lamp before a window comes on when it should.</summary>
    private void PaintTurns(SKCanvas canvas)
    {
        foreach (Light light in lights.Where(static light => light.Shade == 0).OrderByDescending(static light => light.Halo))
        {
            byte grey = (byte)(light.Turn * 255);
            using var paint = new SKPaint { Color = new SKColor(grey, grey, grey) };
            SKRect room = light.Shape.Bounds;
            room.Inflate(light.Halo * 2.2f, light.Halo * 2.2f);
            canvas.DrawRect(room, paint);
        }
    }

    /// <param name="Shade">Above 0: no light, but what stands so dark before those that came earlier.</param>
    private sealed record Light(SKPath Shape, Tint Colour, float Strength, float Turn, float Halo, byte Shade = 0);
}
