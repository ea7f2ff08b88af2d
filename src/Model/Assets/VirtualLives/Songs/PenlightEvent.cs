namespace Velmo;

/// <summary>A part of the crowd takes another colour.</summary>
public sealed class PenlightEvent : PerformanceEvent
{
    public int penlightColorId;

    /// <summary>Who: each draws a number from 0 to 1.</summary>
    public float penlightRangeStart;

    public float penlightRangeEnd;

    /// <summary>The slowest need so many seconds.</summary>
    public float offset;

    public int PenlightColorId => penlightColorId;

    public float PenlightRangeStart => penlightRangeStart;

    public float PenlightRangeEnd => penlightRangeEnd;

    public float Offset => offset;
}
