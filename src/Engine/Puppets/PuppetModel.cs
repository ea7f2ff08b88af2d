namespace Velmo.Engine;

/// <summary>
/// A flat figure, painted once in layers that bend as its parameters say. Lengths are those of the painter, with y pointing down;
/// <see cref="Origin"/> and <see cref="UnitSize"/> place it in the world.
/// </summary>
public sealed class PuppetModel : EngineObject
{
    /// <summary>Where on the painting the object stands that shows it.</summary>
    public Vector2 Origin { get; init; }

    /// <summary>How large a unit of the painting is in the world.</summary>
    public float UnitSize { get; init; } = 1;

    /// <summary>All that can be asked of the figure.</summary>
    public required IReadOnlyList<PuppetParameter> Parameters { get; init; }

    /// <summary>What the layers follow.</summary>
    public required IReadOnlyList<PuppetPull> Pulls { get; init; }

    /// <summary>From back to front.</summary>
    public required IReadOnlyList<PuppetLayer> Layers { get; init; }
}
