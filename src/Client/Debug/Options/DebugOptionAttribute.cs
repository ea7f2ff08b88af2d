namespace Velmo;

/// <summary>Puts a property or a method of an option container on the panel of developers. Nothing else names it.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Method)]
public sealed class DebugOptionAttribute(string category, string label, int order = 0) : Attribute
{
    public string Category { get; } = category;

    public string Label { get; } = label;

    /// <summary>Within its category.</summary>
    public int Order { get; } = order;

    /// <summary>Bounds and steps of a number.</summary>
    public float Min { get; init; }

    public float Max { get; init; } = 100;

    public float Step { get; init; } = 1;
}
