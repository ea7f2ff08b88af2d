namespace Velmo.Engine;

/// <summary>A glyph within a shaped word. Lengths are shares of the font size; the index counts UTF-16 units from the word's start.</summary>
internal readonly record struct ShapedGlyph(FontFace Face, ushort Id, int Index, float Advance, Vector2 Offset);
