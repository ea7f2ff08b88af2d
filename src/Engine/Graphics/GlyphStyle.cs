namespace Velmo.Engine;

/// <summary>
/// How to paint a glyph whose texture holds distances to its edge: 0.5 is the edge, more is inside, and the whole range 0 to 1 spans
/// <paramref name="Range"/> texels. Outline and shadow are the same glyph, drawn before it with more <see cref="Grow"/> or
/// <see cref="Blur"/>.
/// </summary>
public readonly record struct GlyphStyle(Texture Page, float Range)
{
    /// <summary>Moves the edge outwards by so many texels.</summary>
    public float Grow { get; init; }

    /// <summary>The width in texels over which the edge fades; 0 is sharp on every screen.</summary>
    public float Blur { get; init; }
}
