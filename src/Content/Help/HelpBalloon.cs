/*
 * Draws the balloons for new players as pictures of fixed size. The rows of All hold the content,
 * and Draw lays one out from where its Tip touches the picture: at X 0, at Y 0 or at Y equal to
 * Height. DrawTip comes first, so that the body covers the base of the triangle, and sign and
 * words follow.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.Help;

/// <summary>What is said to new players right beside a button: a sign, a few words, and a tip that points at it.</summary>
/// <param name="Tip">Where the tip ends, from the left and from the top.</param>
internal sealed record HelpBalloon(int Number, string Sign, string Words, int Width, int Height, SKPoint Tip)
{
    private const float Letters = 40, TipRoom = 36, TipWidth = 56;

    public static readonly HelpBalloon[] All =
    [
        new(1, "music", "Your first song is waiting!", 640, 196, new SKPoint(527, 196)),
        new(2, "flag", "Missions: collect whatever glows.", 780, 160, new SKPoint(0, 80)),
        new(3, "book-open", "Read how it all began.", 580, 196, new SKPoint(290, 196)),
        new(4, "zap", "A boost makes this song worth more.", 860, 196, new SKPoint(782, 0)),
    ];

    public SKImage Draw() => Picture.Draw(Width, Height, canvas =>
    {
        var brush = new Brush(canvas);
        // The side of the tip gets 36 pixels of room. Number 1, with its tip at the bottom, has a
        // body from 4,4 to 636,160; number 2, with its tip at the left, starts at x 36.
        SKRect body = new(Tip.X == 0 ? TipRoom : 4, Tip.Y == 0 ? TipRoom : 4, Width - 4, Height - (Tip.Y == Height ? TipRoom : 12));
        DrawTip(canvas, body);
        brush.Box(body, body.Height / 2, SKColors.White, SKColors.White);
        float sign = body.Height * 0.7f, left = body.Left + 24;
        brush.Note(left + (sign / 2), body.MidY, sign, new SKColor(0xFF, 0x7C, 0xB0), Palette.Rose);
        brush.Icon(Sign, left + (sign / 2), body.MidY, sign * 0.46f, SKColors.White);
        // Letters only ever shrink, in proportion to the room that the sign leaves; short words
        // stay at 40.
        float room = body.Right - left - sign - 56, size = Math.Min(Letters, Letters * room / Brush.WidthOf(Words, Letters));
        brush.Text(Words, left + sign + 20 + (room / 2), body.MidY, size, Palette.Ink);
    });

    private void DrawTip(SKCanvas canvas, SKRect body)
    {
        // The foot lies 12 pixels inside the body, so no gap shows where they meet.
        SKPoint across = Tip.X == 0 ? new SKPoint(0, TipWidth / 2) : new SKPoint(TipWidth / 2, 0), foot = Tip.X == 0
            ? new SKPoint(body.Left + 12, body.MidY)
            : new SKPoint(Tip.X, Tip.Y == 0 ? body.Top + 12 : body.Bottom - 12);
        using var shape = new SKPathBuilder();
        shape.MoveTo(foot - across);
        shape.LineTo(Tip);
        shape.LineTo(foot + across);
        using SKPath path = shape.Detach();
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawPath(path, paint);
    }
}
