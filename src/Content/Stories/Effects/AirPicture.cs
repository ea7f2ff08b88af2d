using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Stories;

/// <summary>What flies through a story, all its kinds beside each other: sharp above, and below as one sees it right before the eyes.</summary>
/// <param name="Name">Of its picture and of the effect.</param>
/// <param name="Width">Of one kind, in pixels.</param>
/// <param name="Blur">In pixels.</param>
/// <param name="Kinds">Each draws itself around the middle of its place.</param>
internal sealed record AirPicture(string Name, int Width, int Height, float Blur, params Action<Pencil>[] Kinds)
{
    public SKImage Draw() => Picture.Draw(Width * Kinds.Length, Height * 2, canvas =>
    {
        for (int i = 0; i < Kinds.Length; i++)
        {
            using SKImage sharp = Picture.Draw(Width, Height, own =>
            {
                own.Translate(Width / 2f, Height / 2f);
                Kinds[i](new Pencil(own, 1, Width / 110f));
            });
            using SKImageFilter soft = SKImageFilter.CreateBlur(Blur, Blur);
            using var paint = new SKPaint { ImageFilter = soft };
            canvas.DrawImage(sharp, i * Width, 0, default(SKSamplingOptions));
            canvas.Save();
            canvas.ClipRect(SKRect.Create(i * Width, Height, Width, Height));
            canvas.DrawImage(sharp, i * Width, Height, default(SKSamplingOptions), paint);
            canvas.Restore();
        }
    });
}
