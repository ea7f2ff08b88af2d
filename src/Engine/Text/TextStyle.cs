namespace Velmo.Engine;

/// <summary>All that decides where the letters of a text stand.</summary>
public readonly record struct TextStyle(Font Font, float Size)
{
    public TextAlignment Alignment { get; init; }

    /// <summary>Lines break at the box's width. Off, they end only where the text says so.</summary>
    public bool IsWrapped { get; init; }

    /// <summary>How far lines stand apart, against what the font asks for.</summary>
    public float LineSpacing { get; init; } = 1;

    /// <summary>Reads the tags of <see cref="TextMarkup"/>. Off, they are letters like any others.</summary>
    public bool HasMarkup { get; init; }
}
