namespace Velmo.Engine;

/// <summary>
/// How a <see cref="Vertex"/> is painted beyond texture times colour: as a <see cref="Shape"/> or a <see cref="GlyphStyle"/> of its
/// draw list. The default is a plain picture.
/// </summary>
public readonly struct Style
{
    /// <summary>The lower 20 bits choose the style; the draw list adds the texture's slot (4 bits) and the clip area (8 bits).</summary>
    internal const int Bits = 20;

    internal readonly uint Value;

    internal Style(uint value) => Value = value;
}
