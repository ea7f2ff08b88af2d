namespace Velmo;

/// <summary>Counts one thing that a player does, for all missions that ask for it.</summary>
public interface IMissionCounter
{
    int Progress { get; set; }

    /// <summary>Missions that this very call has achieved.</summary>
    int[]? Achieved { get; set; }
}
