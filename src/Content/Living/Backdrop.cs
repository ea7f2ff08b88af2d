using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Living;

/// <summary>A place that people stand before in stories: a row of backdrops.txt, painted for the hours that are asked for.</summary>
internal sealed class Backdrop
{
    public string place = "";

    public string[] hours = [];

    /// <summary>One of the things that <see cref="Foreground"/> draws.</summary>
    public string front = "";

    /// <summary>What throws its shadow on people by day: "leaves", "clouds" or nothing.</summary>
    public string shade = "";

    /// <summary>"lamps" for a place that has its own light when it is dark outside.</summary>
    public string light = "";

    private const int Width = 1920, Height = 1080;

    /// <summary>Pixels: whoever stands there is sharper than what lies behind.</summary>
    private const float Blur = 1.6f;

    /// <summary>What stands in front is out of focus, so a quarter of the pixels is enough. Light needs still fewer.</summary>
    private const int FrontWidth = Width / 2, FrontHeight = Height / 2, LightWidth = Width / 4, LightHeight = Height / 4;

    /// <summary>The hour of a night on which the place's own lamp is out.</summary>
    private const string Unlit = "unlit";

    /// <summary>The light on people, numbered as the game numbers it.</summary>
    public enum Ambient
    {
        Afternoon = 0,
        Evening = 1,
        Night = 2,
    }

    /// <summary>Light covers a window of any shape, and so does what is as high as the picture. All else keeps its shape and stands at its edge.</summary>
    public string FrontTemplate
    {
        get
        {
            string whole = $"class=\"UIBackgroundImageAdjustor\" baseSize=\"{Width} {Height}\"";
            string near = front switch
            {
                "" => "",
                "ropes" or "curtain" => Show("near", "stretch=\"true\""),
                "gears" => Show("near", $"{whole} coversHeight=\"true\" dock=\"bottom right\""),
                "bulbs" => Show("near", $"{whole} dock=\"top\""),
                _ => Show("near", $"{whole} dock=\"bottom\""),
            };
            return $"<Part>{Show("light", "stretch=\"true\"")}{near}</Part>";

            static string Show(string texture, string place) => $"<RawImage texture=\"{texture}\" {place} isHitTarget=\"false\"/>";
        }
    }

    /// <summary>What the game learns of a place besides its picture.</summary>
    public string BuildData(string hour) => Engine.Json.Write(new Built { ModelEffect = ShadeAt(hour), AmbientColor = LightAt(hour), ForegroundPrefab = "front" });

    public SKImage DrawBehind(string hour) => Picture.Draw(Width, Height, canvas => Picture.Soften(canvas, Blur, () =>
    {
        // A place is a little higher than a screen. Its ground is needed more than its sky.
        const float scale = Width / Scenery.Width;
        canvas.Scale(scale);
        canvas.Translate(0, Height / scale - Scenery.Height);
        Place painted = PlaceBook.Of(place);
        painted.Draw(new Scenery(canvas, Hour.Of(SkyOf(hour)), place));
        if (hour == Unlit) PutOut(canvas, painted);
    }));

    /// <summary>How the sky calls that hour.</summary>
    public static string SkyOf(string hour) => hour == Unlit ? "night" : hour;

    /// <summary>Where the lamp shone, the place looks as it would without any light.</summary>
    private void PutOut(SKCanvas canvas, Place painted)
    {
        canvas.SaveLayer();
        painted.Draw(new Scenery(canvas, Hour.Of("night") with { Lit = 0.1f }, place));
        // As high as the lamp with its light on the ground, and no wider than up to the moon.
        using var around = new SKPaint
        {
            BlendMode = SKBlendMode.DstIn,
            Shader = SKShader.CreateRadialGradient(
                default, 1, [SKColors.Black, SKColors.Black, SKColors.Transparent], [0, 0.45f, 1], SKShaderTileMode.Clamp,
                SKMatrix.CreateScaleTranslation(370, 1400, painted.Light.X, painted.Light.Y)),
        };
        canvas.DrawPaint(around);
        canvas.Restore();
    }

    /// <summary>On a clear ground: the place's light on everybody, and darker corners.</summary>
    public SKImage DrawLight(string hour) => Picture.Draw(LightWidth, LightHeight, canvas =>
    {
        canvas.Scale(LightWidth / Scenery.Width, LightHeight / Scenery.Height);
        var scenery = new Scenery(canvas, Hour.Of(SkyOf(hour)), place);
        if (hour != Unlit) scenery.Glow(PlaceBook.Of(place).Light, 720, scenery.Hour.Glow, scenery.Hour.IsDark ? 0.2f : 0.14f);
        DarkenCorners(scenery);
    });

    /// <summary>On a clear ground: what stands right before the viewer.</summary>
    public SKImage DrawFront(string hour) => Picture.Draw(FrontWidth, FrontHeight, canvas => Picture.Soften(
        canvas, MathF.Max(Foreground.BlurOf(front), 3) * FrontWidth / Scenery.Width, () =>
        {
            canvas.Scale(FrontWidth / Scenery.Width, FrontHeight / Scenery.Height);
            if (front.Length > 0) Foreground.Draw(new Scenery(canvas, Hour.Of(SkyOf(hour)), place), front);
        }));

    private static void DarkenCorners(Scenery scene)
    {
        Tint corner = scene.Hour.Near.Shade;
        using var shade = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                new SKPoint(Scenery.Width / 2, Scenery.Height * 0.42f), Scenery.Width * 0.64f,
                [corner.Fade(0), corner.Fade(0), corner.Fade(0.14f), corner.Fade(0.42f)], [0, 0.5f, 0.78f, 1], SKShaderTileMode.Clamp),
        };
        scene.Canvas.DrawPaint(shade);
    }

    public Ambient LightAt(string hour) => hour switch
    {
        "day" => Ambient.Afternoon,
        "dawn" or "golden" or "dusk" => Ambient.Evening,
        _ => light == "lamps" ? Ambient.Evening : Ambient.Night,
    };

    /// <summary>As the game numbers it. Without a high sun, spots on a face look like dirt.</summary>
    private int ShadeAt(string hour) => shade switch
    {
        _ when hour != "day" => 0,
        "" => 0,
        "leaves" => 1,
        "clouds" => 3,
        _ => throw new InvalidDataException($"backdrops.txt: nothing named \"{shade}\" throws its shadow on people."),
    };

    private sealed class Built
    {
        public int ModelEffect;
        public Ambient AmbientColor;
        public string ForegroundPrefab = "";
    }
}
