namespace Velmo;

/// <summary>Everybody may jump for a while.</summary>
public sealed class JumpEvent : PerformanceEvent, IPersistentEvent
{
    public float maxHeight;
    public float powerMin;
    public float powerMax;
    public float gravity;

    /// <summary>Whoever lands jumps again.</summary>
    public bool isInfinite;

    /// <summary>Bars.</summary>
    public float duration;

    /// <summary>Seconds that the crowd waits between two jumps.</summary>
    public float cpuRandomTimeMin;

    public float cpuRandomTimeMax;
    public float autoJumpRandomness;

    public float MaxHeight => maxHeight;

    public float PowerMin => powerMin;

    public float PowerMax => powerMax;

    public float Gravity => gravity;

    public bool IsInfinite => isInfinite;

    public float Duration => duration;

    public float CpuRandomTimeMin => cpuRandomTimeMin;

    public float CpuRandomTimeMax => cpuRandomTimeMax;

    public float AutoJumpRandomness => autoJumpRandomness;
}
