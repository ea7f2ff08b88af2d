namespace Velmo.Engine;

/// <summary>Something that a constrained object follows.</summary>
public sealed class ConstraintSource
{
    public Transform? Transform { get; set; }

    public float Weight { get; set; } = 1;

    /// <summary>Where the object stands, seen from this source; a <see cref="RotationConstraint"/> has no use for it.</summary>
    public Vector3 TranslationOffset { get; set; }

    /// <summary>In degrees: how the object is turned against this source.</summary>
    public Vector3 RotationOffset { get; set; }
}
