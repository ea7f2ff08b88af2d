namespace Velmo.Engine;

public enum TextureFormat
{
    /// <summary>Red, green, blue and opacity, a byte each; the colours are multiplied by the opacity already.</summary>
    Rgba8,

    /// <summary>One byte: glyphs and masks.</summary>
    R8,

    /// <summary>Two bytes: distances.</summary>
    R16,

    /// <summary>Four half floats.</summary>
    RgbaHalf,
}
