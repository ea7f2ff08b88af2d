namespace Velmo.Engine;

/// <summary>A part of the picture on a mesh. Everything that has one item for each vertex may have a single one instead, for all alike.</summary>
public sealed record PuppetLayer(string Name)
{
    /// <summary>Which of the figure's pictures it is painted on.</summary>
    public int Picture { get; init; }

    /// <summary>Higher numbers lie in front. Layers of one number lie as they are listed.</summary>
    public int Order { get; init; }

    public PuppetBlend Blend { get; init; }

    /// <summary>The pull that shows it, from 0 to 1. −1: it always shows.</summary>
    public int Opacity { get; init; } = -1;

    /// <summary>The layers that it is seen on, and nowhere else. None: it is seen everywhere.</summary>
    public int[] Masks { get; init; } = [];

    /// <summary>Where each vertex lies at rest.</summary>
    public required Vector2[] Places { get; init; }

    /// <summary>Where it lies on the picture, from (0, 0) at the upper left to (1, 1).</summary>
    public required Vector2[] Texture { get; init; }

    /// <summary>Three corners each.</summary>
    public required ushort[] Triangles { get; init; }

    /// <summary>What each vertex goes through, one after the other: what lies nearest to it first, such as wrist, elbow, shoulder, hips.</summary>
    public PuppetBend[] Bends { get; init; } = [];
}
