namespace Velmo.Engine;

/// <summary>What a timeline does at its end.</summary>
public enum TimelineEnd
{
    Stop = 0,

    /// <summary>Its last moment stays, and it counts as playing.</summary>
    Hold = 1,
    Loop = 2,
}
