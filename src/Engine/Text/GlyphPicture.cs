using SkiaSharp;

namespace Velmo.Engine;

/// <summary>A glyph drawn as distances to its edge.</summary>
/// <param name="Corner">From the glyph's origin on the baseline to the lower left corner, in texels.</param>
/// <param name="Texels">Rows from the bottom up; half of the highest value is the edge.</param>
internal sealed record GlyphPicture(int Width, int Height, Vector2 Corner, ushort[] Texels)
{
    /// <summary>How many texels of distance lie between the lowest and the highest value.</summary>
    public const float Range = 64;

    private static readonly GlyphPicture Empty = new(0, 0, default, []);

    [ThreadStatic] private static DistancePainter? painter;

    /// <summary>Can be called from any thread.</summary>
    public static GlyphPicture Draw(FontFace face, ushort glyph, GlyphDetail detail)
    {
        using SKPath? outline = face.Outline(glyph, detail.Em());
        if (outline is null || outline.IsEmpty) return Empty;

        int margin = detail.Margin();
        SKRectI box = SKRectI.Ceiling(outline.TightBounds, outwards: true);
        int width = box.Width + 2 * margin, height = box.Height + 2 * margin;
        var corner = new Vector2(box.Left - margin, -box.Bottom - margin);

        painter ??= new DistancePainter();
        ReadOnlySpan<float> distances = painter.Draw(outline, -corner, width, height, reach: margin);
        if (painter.HasOverlaps)
        {
            // One glyph in a thousand: merging the strokes of all would take longer than drawing them.
            using var merged = new SKPath();
            if (outline.Simplify(merged)) distances = painter.Draw(merged, -corner, width, height, reach: margin);
        }

        var texels = new ushort[width * height];
        for (int i = 0; i < texels.Length; i++)
            texels[i] = (ushort)(Math.Clamp(distances[i] / Range + 0.5f, 0, 1) * ushort.MaxValue);
        return new GlyphPicture(width, height, corner, texels);
    }
}
