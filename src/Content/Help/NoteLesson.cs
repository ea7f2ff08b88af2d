/*
 * Paints one moment of play on a canvas that belongs to the caller. Draw picks the scene by its
 * word and works from back to front: floor, distant notes, keys, glow, the note being played, then
 * the hand. The glow, the hand and the word "Miss" get their places from the same FieldPicture
 * that draws the notes, so they move along if Middle or Unit changes.
 */
using SkiaSharp;
using Velmo.Content.Interface;

namespace Velmo.Content.Help;

/// <summary>What notes ask for: a moment on the field, with the keys and the hand that play it.</summary>
internal sealed class NoteLesson(SKCanvas canvas)
{
    private static readonly SKPoint Middle = new(486, 412);
    private const float Unit = 58;
    private const int Tap = 0, Hold = 1, Flick = 3;

    private readonly FieldPicture field = new(canvas, Middle, Unit);

    /// <summary>
    /// The word must match exactly. An unknown one throws, after the floor has been drawn.
    /// </summary>
    public void Draw(string lesson)
    {
        field.DrawFloor();
        switch (lesson)
        {
            case "tap":
                field.DrawNote(6, 8, 0.34f, Tap);
                field.DrawNote(2, 4, 0.58f, Tap);
                field.DrawKeys(6, 6);
                // The glow spans the lanes of the note played and comes before it, or it would
                // wash the note out.
                Burst(4, 7, Palette.Rose);
                field.DrawNote(4, 7, 1, Tap);
                Point(4.7f, 0);
                break;
            case "hold":
                // The ribbon runs from 0.36 to 1, and the notes at both depths are drawn later to
                // cover its ends.
                field.DrawRibbon(4, 7, 0.36f, 1);
                field.DrawNote(4, 7, 0.36f, Hold);
                field.DrawKeys(6, 6);
                Burst(4, 7, Palette.Mint);
                field.DrawNote(4, 7, 1, Hold);
                Point(4.7f, 0);
                break;
            case "flick":
                field.DrawNote(1, 3, 0.42f, Flick);
                field.DrawKeys(6, 6);
                Burst(4, 7, Palette.Blue);
                field.DrawNote(4, 7, 1, Flick);
                Point(4.9f, 84);
                break;
            case "life":
                field.DrawNote(6, 9, 0.5f, Tap);
                field.DrawKeys(-1, -1);
                // Only the alpha of this paint counts: the missed note fades as a whole, to 110 of
                // 255, without its parts showing through each other.
                canvas.SaveLayer(new SKPaint { Color = SKColors.White.WithAlpha(110) });
                field.DrawNote(2, 5, 1.12f, Tap);
                canvas.Restore();
                // Lanes 2 to 5 reach from edge 2 to edge 6, so edge 4 is the middle of the missed
                // note.
                DrawWord("Miss", field.At(4, 1).X, Middle.Y - 62);
                DrawLife(0.62f);
                break;
            default: throw new InvalidDataException($"There is no lesson \"{lesson}\"");
        }
    }

    private void Burst(int firstLane, int lastLane, SKColor color)
    {
        // A lane's number stands for its left edge, hence the one added: lanes 4 to 7 end at edge
        // 8.
        SKPoint left = field.At(firstLane, 1), right = field.At(lastLane + 1, 1);
        using SKMaskFilter blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 18);
        using var paint = new SKPaint { Color = color.WithAlpha(190), MaskFilter = blur, BlendMode = SKBlendMode.Plus };
        canvas.DrawRoundRect(SKRect.Create(left.X - 16, left.Y - 34, right.X - left.X + 32, 68), 34, 34, paint);
    }

    /// <summary>A hand on the line.</summary>
    /// <param name="swipe">Pixels by which it has flown up.</param>
    private void Point(float lane, float swipe)
    {
        SKPoint at = field.At(lane, 1);
        var brush = new Brush(canvas);
        const float size = 92;
        // Fainter hands trail below the real one. A swipe of 84 puts them 13, 37 and 60 pixels up,
        // with alpha 30, 50 and 70; a swipe of 0 leaves none.
        for (int i = 3; i > 0 && swipe > 0; i--) Hand(at.Y + 40 - (swipe * (1 - (i * 0.28f))), (byte)(90 - (20 * i)));
        Hand(at.Y + 40 - swipe, 255);

        void Hand(float y, byte alpha)
        {
            brush.Icon("pointer", at.X, y, size, SKColors.White.WithAlpha(alpha), isSolid: true);
            // Only the real hand gets dark lines; the trail stays plain white.
            if (alpha == 255) brush.Icon("pointer", at.X, y, size, Palette.Ink);
        }
    }

    private void DrawWord(string word, float x, float y)
    {
        var brush = new Brush(canvas);
        brush.Text(word, x, y, 54, SKColors.White, outline: 12);
        brush.Text(word, x, y, 54, SKColor.Parse("#8A8AA8"));
    }

    /// <summary>As it stands at the upper right of a live, larger.</summary>
    private void DrawLife(float rest)
    {
        var brush = new Brush(canvas);
        SKRect track = SKRect.Create(872, 66, 350, 40);
        SKColor life = SKColor.Parse("#11DD88");
        brush.Box(track, 20, SKColors.White, SKColors.White);
        // Shrinks the track in place, from 350 by 40 to 338 by 28, so the white box stays visible
        // as a border and the bars below use the smaller measures.
        track.Inflate(-6, -6);
        brush.Box(track, 14, SKColor.Parse("#181640"), SKColor.Parse("#181640"));
        // What was just lost sticks out behind the green bar by a tenth of the track. A rest above
        // 0.9 would push it past the end.
        brush.Box(SKRect.Create(track.Left, track.Top, track.Width * (rest + 0.1f), track.Height), 14, Palette.Rose, Palette.Rose);
        brush.Box(SKRect.Create(track.Left, track.Top, track.Width * rest, track.Height), 14, SKColor.Parse("#5CF0B4"), life);
        brush.Icon("heart-pulse", 898, 36, 44, SKColors.White);
        brush.Icon("heart-pulse", 898, 36, 40, life);
        // The white outline goes first and the coloured figures over it; 0.62 reads as "620".
        foreach ((float outline, SKColor color) in ((float, SKColor)[])[(10, SKColors.White), (0, life)]) brush.Text($"{rest * 1000:0}", 968, 36, 42, color, outline);
    }
}
