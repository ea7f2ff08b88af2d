namespace Velmo.Engine;

/// <summary>A glyph in its line: <see cref="X"/> from the line's start, the other lengths as drawn.</summary>
internal struct TextGlyph
{
    public FontFace Face;
    public ushort Id;

    /// <summary>Where its characters begin in the text, in UTF-16 units.</summary>
    public int Index;

    public float Size;
    public float X;
    public float Advance;
    public Vector2 Offset;

    /// <summary>The colour of the markup around it; none when it takes the text's own.</summary>
    public Color? Color;

    public TextGlyphKind Kind;
    public bool MayStartLine;
}

internal enum TextGlyphKind : byte
{
    Visible, Space, LineFeed,
}
