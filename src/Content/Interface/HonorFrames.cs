using SkiaSharp;

namespace Velmo.Content.Interface;

/// <summary>What lies around the picture of a title: the rarer it is, the more of it. "m" is for the wide place on a profile, "s" for the two narrow ones.</summary>
internal static class HonorFrames
{
    /// <summary>Light and dark of each rarity, from low to highest.</summary>
    public static readonly (SKColor Light, SKColor Full)[] Colors =
    [
        (new(0xC9, 0xD2, 0xE4), new(0x94, 0xA2, 0xBE)), (new(0x8F, 0xD3, 0xF7), new(0x3E, 0x93, 0xDD)),
        (new(0xFF, 0xD0, 0x52), new(0xF5, 0x9A, 0x00)), (new(0xFF, 0x9C, 0xC4), Palette.Violet),
    ];

    public const float Width = 380, NarrowWidth = 180, Height = 80;

    public static IEnumerable<AtlasPicture> All() =>
        from place in new[] { (Name: "m", Width), (Name: "s", Width: NarrowWidth) }
        from rarity in Enumerable.Range(1, Colors.Length)
        select new AtlasPicture($"frame_degree_{place.Name}_{rarity}", place.Width, Height, brush => Draw(brush, place.Width, rarity));

    private static void Draw(Brush brush, float width, int rarity)
    {
        (SKColor light, SKColor full) = Colors[rarity - 1];
        Rim(brush, width, 2, 4, Palette.Mix(full, Palette.Ink, 0.16f));
        Rim(brush, width, 8, rarity > 1 ? 3.5f : 2.5f, SKColors.White);
        if (rarity < 3) return;
        foreach (float x in new[] { 13, width - 13 })
        {
            brush.Note(x, Height / 2, 24, SKColors.White, SKColors.White);
            brush.Note(x, Height / 2, 15, light, full);
        }
    }

    private static void Rim(Brush brush, float width, float inset, float thickness, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true, IsStroke = true, StrokeWidth = thickness };
        float corner = (Height / 2) - inset;
        brush.Canvas.DrawRoundRect(SKRect.Create(inset, inset, width - (2 * inset), Height - (2 * inset)), corner, corner, paint);
    }
}
