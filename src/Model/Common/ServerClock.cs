namespace Velmo;

/// <summary>What the last replies of the server told about its time. Replaced whole, so that every thread reads one state.</summary>
public sealed record ServerClock
{
    /// <summary>The server's time in its last reply, in milliseconds since 1970.</summary>
    public long LastGotServerDate { get; init; }

    /// <summary>When that reply arrived, in seconds since the start of the program.</summary>
    public double ApplicationTimeAtLastGotServerDate { get; init; }

    /// <summary>How far the server's zone is ahead of UTC, in milliseconds; none before its first reply.</summary>
    public long? BaseUtcOffset { get; init; }

    /// <summary>The server's time at the last login, in milliseconds since 1970.</summary>
    public long LoginServerDate { get; init; }
}
