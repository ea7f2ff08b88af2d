namespace Velmo;

/// <summary>A concert as one could hang it on the door.</summary>
public sealed class ConcertPage
{
    public string Title { get; init; } = "";

    /// <summary>Minutes from one performance to the next.</summary>
    public int Interval { get; init; }

    /// <summary>Minutes after midnight of the first one of a day.</summary>
    public int First { get; init; }

    /// <summary>What everybody gets who stays: "jewel x100".</summary>
    public string Reward { get; init; } = "";

    public IReadOnlyList<ConcertPart> Parts { get; init; } = [];

    public IReadOnlyList<ScriptFault> Faults { get; init; } = [];
}
