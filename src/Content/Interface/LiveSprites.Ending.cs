/*
 * Builds the pictures for the results of a song out of one drawing with switches for stem, flag
 * and hollow head. Each is drawn twice inside a glow, first as a wider white shape and then in its
 * colour, which leaves a white rim.
 */
using SkiaSharp;

namespace Velmo.Content.Interface;

internal static partial class LiveSprites
{
    /// <summary>What was reached on a song is a note value: hollow, filled, with a stem, with a flag.</summary>
    private static IEnumerable<AtlasPicture> ReachedNotes()
    {
        yield return ReachedNote("failed", Palette.Faint, isHollow: true);
        yield return ReachedNote("clear", Palette.Mint);
        yield return ReachedNote("full_combo", Palette.Rose, hasStem: true);
        yield return ReachedNote("all_perfect", Palette.Sun, hasStem: true, hasFlag: true);
    }

    private static AtlasPicture ReachedNote(string name, SKColor color, bool hasStem = false, bool hasFlag = false, bool isHollow = false) =>
        new($"reached_{name}", 130, 180, brush =>
        {
            using var _ = new Glow(brush.Canvas, Night, 8);
            // All of the white must come before any colour, or the rim of one part would cover its
            // neighbour. The extra 16 show as 8 on each side of a stroke.
            Draw(White, 16);
            Draw(color, 0);
            if (isHollow) brush.Note(50, 144, 34, White, White);

            void Draw(SKColor ink, float rim)
            {
                using var paint = new SKPaint
                {
                    Color = ink, IsAntialias = true, IsStroke = true, StrokeWidth = 10 + rim, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
                };
                // The tilted head's right tip lies near (81, 130), so the stem starts inside it.
                // The flag begins at the stem's upper end and needs the stem to hang on.
                if (hasStem) brush.Canvas.DrawLine(79, 132, 79, 24, paint);
                if (hasFlag)
                {
                    using var line = new SKPathBuilder();
                    line.MoveTo(79, 24);
                    line.CubicTo(84, 56, 118, 58, 106, 98);
                    using SKPath flag = line.Detach();
                    brush.Canvas.DrawPath(flag, paint);
                }

                brush.Note(50, 144, 68 + rim, ink, ink);
            }
        });
}
