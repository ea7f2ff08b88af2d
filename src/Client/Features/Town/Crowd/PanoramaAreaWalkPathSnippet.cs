namespace Velmo;

/// <summary>A point of a way, and how people go on from there.</summary>
public sealed class PanoramaAreaWalkPathSnippet : Component
{
    /// <summary>Seconds to the next point.</summary>
    public float Duration { get; set; } = 7;

    /// <summary>How they look meanwhile; none is the way that they go.</summary>
    public CharacterDirection DirectionVertical { get; set; }

    /// <inheritdoc cref="DirectionVertical"/>
    public CharacterDirection DirectionHorizontal { get; set; }

    /// <summary>What they do instead of walking.</summary>
    public string OverwriteAnimation { get; set; } = "";
}
