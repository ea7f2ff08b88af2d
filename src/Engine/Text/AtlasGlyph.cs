namespace Velmo.Engine;

/// <summary>A glyph's picture on a page of the atlas. A blank one has no page.</summary>
/// <param name="Corner">From the glyph's origin to the picture's lower left corner, in texels.</param>
internal readonly record struct AtlasGlyph(Texture? Page, PixelArea Area, Vector2 Corner);
