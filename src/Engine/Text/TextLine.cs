namespace Velmo.Engine;

/// <summary>A line of a laid out text. Its place counts from the lower left corner of the box, Y up.</summary>
internal struct TextLine
{
    /// <summary>Its glyphs: from the first up to, but without, the end.</summary>
    public int First, End;

    public float X, Baseline, Width;

    /// <summary>Its largest font size.</summary>
    public float Size;
}
