namespace Velmo.Engine;

/// <summary>What the shader has to do for a vertex beyond texture times colour.</summary>
[Flags]
internal enum Looks : byte
{
    Picture = 0,
    Shape = 1,
    Ellipse = 2,

    /// <summary>A picture fills the shape.</summary>
    Filled = 4,
    Hollow = 8,
    Glyph = 16,
    Blurred = 32,
    Clipped = 64,

    /// <summary>Anything; the shader tells them apart for each pixel.</summary>
    Any = 128,
}
