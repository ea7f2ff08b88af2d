namespace Velmo.Engine;

/// <summary>How finely a glyph is drawn for later use at any size.</summary>
internal enum GlyphDetail : byte
{
    /// <summary>For texts to read.</summary>
    Small,

    /// <summary>For titles, where every corner of a dense character shows.</summary>
    Large,

    /// <summary>For outlines and shadows: coarse, with much room around.</summary>
    Wide,
}

internal static class GlyphDetails
{
    private const float LargestSmallSize = 48;

    public static GlyphDetail For(float size) => size <= LargestSmallSize ? GlyphDetail.Small : GlyphDetail.Large;

    /// <summary>The font size, in texels.</summary>
    public static int Em(this GlyphDetail detail) => detail switch { GlyphDetail.Small => 48, GlyphDetail.Large => 96, _ => 40 };

    /// <summary>The room around the glyph, in texels.</summary>
    public static int Margin(this GlyphDetail detail) => detail == GlyphDetail.Wide ? 32 : 4;
}
