namespace Velmo.Engine;

/// <summary>What happens at the ends of a scroll area's content.</summary>
public enum ScrollMovement
{
    /// <summary>It can be drawn over its end, against a growing force, and swings back.</summary>
    Elastic,

    /// <summary>It stops.</summary>
    Clamped,

    /// <summary>It has no end.</summary>
    Free,
}
