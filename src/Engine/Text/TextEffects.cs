namespace Velmo.Engine;

/// <summary>What lies under the letters of a text.</summary>
public readonly record struct TextEffects
{
    public TextEffects()
    {
    }

    /// <summary>How far the outline reaches beyond the letters; 0 is none.</summary>
    public float OutlineWidth { get; init; }

    public Color OutlineColor { get; init; } = Color.White;

    /// <summary>Lies behind letters and outline; a clear one is none.</summary>
    public Shadow Shadow { get; init; }
}
