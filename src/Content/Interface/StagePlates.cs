using SkiaSharp;

namespace Velmo.Content.Interface;

/// <summary>Plates of challenge stages: the higher, the more notes lie on the rim. The last one is for extra stages.</summary>
internal static class StagePlates
{
    private static readonly SKColor[] Colors = [Palette.Mint, Palette.Sky, Palette.Violet, Palette.Rose, Palette.Sun];

    public static IEnumerable<AtlasPicture> All() => Colors.Select((color, place) => new AtlasPicture($"frame_stage_{place + 1}_small", 128, 112, brush =>
    {
        brush.Note(64, 56, 124, SKColors.White, SKColors.White);
        brush.Note(64, 56, 112, Palette.Mix(color, SKColors.White, 0.2f), color);
        brush.Note(64, 56, 88, SKColors.White, Palette.Mix(color, SKColors.White, 0.72f));
        for (int note = 0; note < place; note++)
        {
            (float sin, float cos) = MathF.SinCos((note - (place - 1) / 2f) * 0.5f - 0.3f);
            brush.Note(64 + sin * 54, 58 - cos * 46, 22, SKColors.White, SKColors.White);
            brush.Note(64 + sin * 54, 58 - cos * 46, 15, color, color);
        }
    }));
}
