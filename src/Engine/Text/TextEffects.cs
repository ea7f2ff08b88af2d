namespace Velmo.Engine;

/// <summary>What lies under the letters of a text. Lengths are those of the text's own space.</summary>
public readonly record struct TextEffects
{
    /// <summary>How far the outline reaches beyond the letters; 0 is none.</summary>
    public float OutlineWidth { get; init; }

    public Color OutlineColor { get; init; }

    /// <summary>Clear is no shadow.</summary>
    public Color ShadowColor { get; init; }

    public Vector2 ShadowOffset { get; init; }

    /// <summary>Over how much width the shadow's edge fades.</summary>
    public float ShadowBlur { get; init; }
}
