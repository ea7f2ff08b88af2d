namespace Velmo;

/// <summary>One of the lamps in a row. The row moves them all; what this one says comes on top.</summary>
public sealed class StageLamp : Component
{
    public float Strength { get; set; } = 1;

    /// <summary>Degrees to the right, as the crowd sees it.</summary>
    public float Lean { get; set; }

    /// <summary>Degrees towards the crowd.</summary>
    public float Tilt { get; set; }
}
