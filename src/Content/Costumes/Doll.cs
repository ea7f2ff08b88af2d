using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Costumes;

/// <summary>Draws clothes by themselves: on a tailor's doll, or lying there.</summary>
internal static class Doll
{
    /// <summary>Of a picture on which everything finds room, in the figure's own units.</summary>
    private const int Room = 360;

    private static readonly Tint Linen = Tint.Of("#f1e6e0"), Wood = Tint.Of("#c98a5c");

    /// <summary>From the knob of the doll to the thighs, where it fades.</summary>
    public static void DrawBody(SKCanvas canvas, Build build, Outfit outfit, float size)
    {
        const float top = 30, tall = 172, neck = 43;
        canvas.SaveLayer();
        canvas.Save();
        canvas.Scale(size / tall);
        canvas.Translate(tall / 2, -top);
        var pencil = new Pencil(canvas, 1);
        pencil.Within(Shape.Box(-tall / 2, neck, tall, tall), () => Mannequin.DrawClothes(pencil, build, outfit));
        pencil.Part(Shape.Box(-4.5f, neck - 10, 9, 8, 3), Wood, 2);
        pencil.Part(Shape.Oval(0, neck, 15, 4.5f), Wood, 2);
        canvas.Restore();
        using SKShader fade = SKShader.CreateLinearGradient(
            new SKPoint(0, size * 0.84f), new SKPoint(0, size * 0.98f), [SKColors.White, SKColors.Transparent], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade, BlendMode = SKBlendMode.DstIn };
        canvas.DrawPaint(paint);
        canvas.Restore();
    }

    /// <summary>What is worn on a head, as large as fits; with somebody's hair when there is nothing else.</summary>
    public static void DrawHead(SKCanvas canvas, Traits person, Outfit outfit, float size)
    {
        using var measure = new SKBitmap(Room, Room, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var first = new SKCanvas(measure);
        first.Translate(Room / 2f, Room / 2f);
        Draw(first);
        SKRect bounds = BoundsOf(measure);
        // A pin stays smaller than a hat.
        float scale = MathF.Min(size * 0.9f / MathF.Max(bounds.Width, bounds.Height), size / 70);
        canvas.Translate(size / 2, size / 2);
        canvas.Scale(scale);
        canvas.Translate(-bounds.MidX, -bounds.MidY);
        Draw(canvas);

        void Draw(SKCanvas canvas)
        {
            var head = new Head(14, 3);
            var pencil = new Pencil(canvas, 1);
            var face = new FacePainter(pencil, head, person.Face with { Skin = Linen, HasFreckles = false, HasMole = false, HasPlaster = false }, Mood.Of("calm"), default);
            if (Solid.Headwear.IsWorn(outfit))
            {
                var hat = new HatPainter(pencil, head, outfit, face);
                hat.DrawBehind();
                hat.Draw();
                hat.DrawGlasses();
                return;
            }

            var hair = new HairPainter(pencil, head, person.Hair);
            hair.DrawBehind();
            face.DrawSkin();
            pencil.Cast(hair.FrontShape(), face.Contour(), Linen, 1.5f, 4.5f);
            hair.DrawFront(isCovered: false);
        }
    }

    /// <summary>Of all that is painted, from the picture's middle.</summary>
    private static SKRect BoundsOf(SKBitmap picture)
    {
        ReadOnlySpan<byte> pixels = picture.GetPixelSpan();
        (int left, int top, int right, int bottom) = (Room, Room, 0, 0);
        for (int i = 0; i < Room * Room; i++)
        {
            if (pixels[4 * i + 3] < 40) continue;
            (int y, int x) = Math.DivRem(i, Room);
            (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + 1), Math.Max(bottom, y + 1));
        }

        return new SKRect(left - Room / 2f, top - Room / 2f, right - Room / 2f, bottom - Room / 2f);
    }
}
