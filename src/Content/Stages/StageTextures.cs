using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Stages;

/// <summary>The pictures of a stage at an hour. Songs that play at another hour bring them along, and the game puts them in place by their names.</summary>
internal static class StageTextures
{
    private const int LightsShrink = 2;

    /// <summary>Skips the floor's fine lines where they would flicker from far away.</summary>
    private const int FloorWidth = 1600, FloorHeight = 480;

    public static IEnumerable<(string File, byte[] Data)> Of(StagePlan plan, Hour hour)
    {
        using SKImage lit = DrawPlace(plan, hour), dark = DrawPlace(plan, hour with { Glow = hour.Near });
        using SKImage lights = Beyond(lit, dark);
        using SKImage floor = Picture.Draw(FloorWidth, FloorHeight, canvas =>
        {
            canvas.Scale(FloorWidth / 1800f, FloorHeight / 540f);
            plan.Floor(new Pencil(canvas, 1), hour);
        });
        return [("place.webp", Picture.Webp(dark)), ("lights.webp", Picture.Webp(lights)), ("floor.webp", Picture.Webp(floor)), ("tones.png", Tones(hour))];
    }

    /// <summary>The lens of a stage blurs what is far, but not in a cheap picture.</summary>
    public static SKImage DrawPlace(StagePlan plan, Hour hour) => Picture.Draw((int)Scenery.Width, (int)Scenery.Height, canvas =>
        Picture.Soften(canvas, 1.4f, () =>
        {
            using SKColorFilter strong = SKColorFilter.CreateColorMatrix(Saturation(hour.IsDark ? 1.15f : 1.35f, hour.IsDark ? 1 : 0.86f));
            using var paint = new SKPaint { ColorFilter = strong };
            canvas.SaveLayer(paint);
            plan.Place(new Scenery(canvas, hour, plan.Word));
            canvas.Restore();
            Deepen(canvas);
        }));

    /// <summary>Makes colours stronger and all of them darker.</summary>
    private static float[] Saturation(float strength, float light)
    {
        (float r, float g, float b) = (0.299f * (1 - strength) * light, 0.587f * (1 - strength) * light, 0.114f * (1 - strength) * light);
        strength *= light;
        return [r + strength, g, b, 0, 0, r, g + strength, b, 0, 0, r, g, b + strength, 0, 0, 0, 0, 0, 1, 0];
    }

    /// <summary>Lamps and people need something to shine before: a place is brightest at its horizon, and deep in colour above and below.</summary>
    private static void Deepen(SKCanvas canvas)
    {
        using SKShader tones = SKShader.CreateLinearGradient(
            default, new SKPoint(0, Scenery.Height), [new SKColor(124, 120, 180), new SKColor(198, 190, 222), new SKColor(246, 236, 242), new SKColor(112, 104, 160)], [0.1f, 0.42f, 0.62f, 0.9f], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = tones, BlendMode = SKBlendMode.Multiply };
        canvas.DrawRect(0, 0, Scenery.Width, Scenery.Height, paint);
    }

    /// <summary>What is brighter in one picture than in the other.</summary>
    private static SKImage Beyond(SKImage lit, SKImage dark)
    {
        using var full = SKBitmap.FromImage(lit);
        using var less = SKBitmap.FromImage(dark);
        full.Pixels = [.. full.Pixels.Zip(less.Pixels, static (a, b) => new SKColor(Over(a.Red, b.Red), Over(a.Green, b.Green), Over(a.Blue, b.Blue)))];
        using var beyond = SKImage.FromBitmap(full);
        return Picture.Draw(lit.Width / LightsShrink, lit.Height / LightsShrink, canvas =>
            canvas.DrawImage(beyond, new SKRect(0, 0, lit.Width / LightsShrink, lit.Height / LightsShrink), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)));

        static byte Over(byte a, byte b) => (byte)Math.Max(a - b, 0);
    }

    /// <summary>How bright a thing is, from its shade on the left to its light: in three steps, as everything here is drawn.</summary>
    public static byte[] Tones(Hour hour)
    {
        Vector3 air = hour.Ambient, lamp = hour.Ambient * hour.Lamp;
        using SKImage tones = Picture.Draw(64, 4, canvas =>
        {
            for (int x = 0; x < 64; x++)
            {
                float light = x / 63f, step = 0.5f * Step(0.36f, light) + 0.5f * Step(0.6f, light);
                Vector3 tone = Vector3.Lerp(air * new Vector3(0.46f, 0.42f, 0.6f), lamp, step);
                using var paint = new SKPaint { Color = new SKColor(Byte(tone.X), Byte(tone.Y), Byte(tone.Z)) };
                canvas.DrawRect(x, 0, 1, 4, paint);
            }
        });
        return Picture.Png(tones);

        static float Step(float at, float light) => Math.Clamp((light - at) / 0.05f + 0.5f, 0, 1);

        static byte Byte(float it) => (byte)Math.Clamp(it * 255, 0, 255);
    }
}
