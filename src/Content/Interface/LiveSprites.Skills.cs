/*
 * Makes the pictures of the skill notice: a plate and a word for three kinds, five level texts and
 * a frame for each rarity colour. SkillNotice yields them in turn and LiveSprites.All spreads it
 * into its list, with the drawing left to callbacks. SkillText gives its texts one width and
 * starts them 2 units from the left.
 */
using SkiaSharp;

namespace Velmo.Content.Interface;

internal static partial class LiveSprites
{
    /// <summary>Parts of the notice that shows when a skill fires.</summary>
    private static IEnumerable<AtlasPicture> SkillNotice()
    {
        (string Name, string Word, SKColor Color)[] kinds =
            [("life", "Life up", SKColor.Parse("#11BB77")), ("score", "Score up", SKColor.Parse("#E59A00")), ("judge", "Easy timing", Palette.Sky)];
        foreach ((string name, string word, SKColor color) in kinds)
        {
            yield return new AtlasPicture($"skill_plate_{name}", 452, 138, brush =>
            {
                using var _ = new Glow(brush.Canvas, Palette.Ink, 6);
                // The radii are half the heights, 126 / 2 = 63 and 114 / 2 = 57, so the ends are
                // round and the rim stays 6 wide.
                brush.Box(SKRect.Create(6, 6, 440, 126), 63, color, color);
                brush.Box(SKRect.Create(12, 12, 428, 114), 57, White, White);
            });
            yield return SkillText($"skill_word_{name}", word, 42, Palette.Ink);
        }

        for (int level = 1; level <= 5; level++)
            yield return SkillText($"skill_level_{level}", $"Level {level}", 28, Palette.Soft);

        SKColor[] rarities = [SKColor.Parse("#A9B5CC"), SKColor.Parse("#4BA8E8"), SKColor.Parse("#FFAE1A"), Palette.Violet, Palette.Rose];
        for (int rarity = 1; rarity <= rarities.Length; rarity++)
        {
            SKColor color = rarities[rarity - 1];
            yield return new AtlasPicture($"skill_frame_{rarity}", 104, 104, brush =>
            {
                using var around = new SKPaint { Color = White, IsAntialias = true };
                using var area = new SKRoundRect(SKRect.Create(6, 6, 92, 92), 22, 22);
                // The white of the plate, over the corners of the picture.
                brush.Canvas.Save();
                // Difference keeps what lies outside the rounded square, so the rectangle paints
                // just its corners. The restore must come before the stroke, or this clip would
                // cut off the stroke's inner half.
                brush.Canvas.ClipRoundRect(area, SKClipOperation.Difference, antialias: true);
                brush.Canvas.DrawRect(8, 8, 88, 88, around);
                brush.Canvas.Restore();
                // Centred on the edge at 6, the line reaches from 2.5 to 9.5 and so stays inside
                // the picture.
                using var paint = new SKPaint { Color = color, IsAntialias = true, IsStroke = true, StrokeWidth = 7 };
                brush.Canvas.DrawRoundRect(area, paint);
            });
        }
    }

    /// <summary>All as wide as the longest, so that they begin at the same place.</summary>
    private static AtlasPicture SkillText(string name, string text, float size, SKColor color) =>
        new(name, 270, size + 10, brush => brush.Text(text, Brush.WidthOf(text, size) / 2 + 2, size / 2 + 5, size, color));
}
