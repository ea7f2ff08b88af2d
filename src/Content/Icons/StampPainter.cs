/*
 * Paints a stamp on a square of 160. A positive characterId1 hands the work to PersonStamp, which
 * takes its colour from the person; otherwise the words, halved into lines, stand on a sign in the
 * act's own colour. Both ways share the rim and the signs.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.Icons;

/// <summary>A stamp: a person who says a word, or the word alone.</summary>
internal static class StampPainter
{
    private const float Side = 160, LargestLetters = 40;

    public static AtlasPicture Paint(MasterStamp stamp, StampAct act) => new(stamp.assetbundleName!, Side, Side, brush =>
    {
        if (stamp.characterId1 > 0) PersonStamp.Draw(brush.Canvas, stamp.characterId1, act, stamp.name!, Side);
        else DrawWords(brush, act, WordLines.Halve(stamp.name!));
    });

    /// <summary>Words alone fill their shape.</summary>
    private static void DrawWords(Brush brush, StampAct act, string[] lines)
    {
        Tint colour = Tint.Of(act.colour);
        PersonStamp.WithRim(brush.Canvas, () =>
        {
            brush.Canvas.Translate(Side / 2, Side / 2);
            // Brings the sign's 100 units to about 151 pixels, which leaves some 4.5 on each side
            // for the rim.
            brush.Canvas.Scale(Side / 106);
            StampSigns.DrawBehind(new Pencil(brush.Canvas, -1), act.sign, colour);
        });
        brush.Canvas.RotateDegrees(-6, Side / 2, Side / 2);
        // The widest line sets one size for all lines, at most 40.
        float size = Math.Min(LargestLetters, LargestLetters * (Side - 26) / lines.Max(line => Brush.WidthOf(line, LargestLetters)));
        // All outlines come before all letters, or the second line's outline would cover the first
        // line.
        foreach (bool isOutline in new[] { true, false })
        {
            for (int i = 0; i < lines.Length; i++) brush.Text(
                lines[i], Side / 2, (Side / 2) + ((i - ((lines.Length - 1) / 2f)) * size * 1.08f), size, isOutline ? SKColors.White : colour.Mix(Tint.Of("#2b1f55"), 0.66f), isOutline ? size * 0.42f : 0);
        }
    }
}
