namespace Velmo;

/// <summary>How much work a stage's cameras may make.</summary>
public enum RenderingQuality
{
    /// <summary>Each frame does half of it: even frames draw the stage, odd ones what its screens show and the final picture.</summary>
    Low = 0,
    High = 1,
}
