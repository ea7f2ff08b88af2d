using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Movies;
using Velmo.Shared;

namespace Velmo.Content.Draws;

/// <summary>The movie of a draw: the pictures of its featured cards, one leading into the next, and the last into the first.</summary>
internal sealed class DrawFilm(IReadOnlyList<Card> cards)
{
    public const int Width = 1280, Height = 720;

    private const int Rate = 30;

    private const double SecondsForACard = 4;

    /// <summary>How much of a card's time it takes to appear.</summary>
    private const float Fade = 0.14f;

    /// <summary>How much larger a picture is than what is seen of it: room for the camera.</summary>
    private const float Room = 1.22f;

    private const int Motes = 36;

    public byte[] Make()
    {
        SKImage[] pictures = DrawCards();
        int frames = (int)(SecondsForACard * cards.Count * Rate);
        byte[] movie = Film.Draw(Width, Height, Rate, frames, (canvas, frame) => Draw(canvas, pictures, (float)frame / frames));
        foreach (SKImage picture in pictures) picture.Dispose();
        return movie;
    }

    /// <summary>Some moments of it below each other.</summary>
    public SKImage DrawStrip()
    {
        SKImage[] pictures = DrawCards();
        int moments = cards.Count * 2;
        return Picture.Draw(Width, Height * moments, canvas =>
        {
            for (int i = 0; i < moments; i++)
            {
                canvas.Save();
                canvas.Translate(0, i * Height);
                canvas.ClipRect(SKRect.Create(Width, Height));
                Draw(canvas, pictures, (i + 0.1f) / moments);
                canvas.Restore();
            }
        });
    }

    private SKImage[] DrawCards() => [.. cards.Select(static card => card.Draw(isTrained: true, (int)(Width * Room), (int)(Height * Room)))];

    private static void Draw(SKCanvas canvas, SKImage[] pictures, float time)
    {
        float place = time * pictures.Length;
        int now = (int)place;
        float share = place - now;
        // The one before is still moving while the next appears on it.
        if (share < Fade) Draw(canvas, pictures[(now + pictures.Length - 1) % pictures.Length], now - 1, share + 1, 1);
        Draw(canvas, pictures[now], now, share, Math.Min(1, share / Fade));
        DrawMotes(canvas, time);
    }

    /// <summary>The camera comes nearer to every other picture, and goes back from the others.</summary>
    private static void Draw(SKCanvas canvas, SKImage picture, int number, float share, float opacity)
    {
        bool comes = number % 2 == 0;
        float way = share / (1 + Fade), nearness = comes ? way : 1 - way;
        float scale = float.Lerp(1 / Room, 1, nearness), width = picture.Width * scale, height = picture.Height * scale;
        float left = (Width - width) * (comes ? 0.5f + (0.3f * way) : 0.5f - (0.3f * way)), top = (Height - height) * 0.4f;
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * opacity)) };
        canvas.DrawImage(picture, SKRect.Create(left, top, width, height), new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    /// <summary>Dust in the light. Each mote rises a whole number of times, so that the end meets the beginning.</summary>
    private static void DrawMotes(SKCanvas canvas, float time)
    {
        var random = new SeededRandom(1);
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Plus };
        for (int i = 0; i < Motes; i++)
        {
            float x = random.NextFloat(), y = random.NextFloat(), size = float.Lerp(2, 7, random.NextFloat()), turn = random.NextFloat();
            int rises = random.Next(1, 4);
            float height = (y + (rises * time)) % 1, glow = MathF.Sin(MathF.PI * height) * (0.6f + (0.4f * MathF.Sin(MathF.Tau * ((rises * 2 * time) + turn))));
            x += 0.03f * MathF.Sin(MathF.Tau * ((rises * time) + turn));
            paint.Color = new SKColor(255, 236, 190, (byte)(150 * glow));
            canvas.DrawCircle(x * Width, (1.05f - (1.1f * height)) * Height, size, paint);
        }
    }
}
