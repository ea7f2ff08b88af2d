using Velmo.Engine;

namespace Velmo.Content.Concerts;

/// <summary>The light of a passage. Strengths go from 0 to 1.</summary>
internal sealed record Mood
{
    public required Color Color { get; init; }

    /// <summary>Of every second lamp.</summary>
    public required Color Between { get; init; }

    /// <summary>Light from everywhere, on the place and on the floor.</summary>
    public float Around { get; init; } = 0.6f;

    /// <summary>On people who do not sing. Singers are always in the light.</summary>
    public float People { get; init; } = 0.85f;

    /// <summary>From above.</summary>
    public float Lamps { get; init; }

    /// <summary>From behind.</summary>
    public float Beams { get; init; }

    /// <summary>Only one lamp burns.</summary>
    public bool IsLonely { get; init; }

    /// <summary>What only this stage has, and paper in the air.</summary>
    public float Wonder { get; init; }

    /// <summary>How many of the crowd have their light on.</summary>
    public float Crowd { get; init; } = 1;
}
