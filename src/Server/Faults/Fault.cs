namespace Velmo.Server;

/// <summary>What goes wrong with some calls, on purpose.</summary>
public sealed record Fault
{
    /// <summary>Answers with this status at once.</summary>
    public int? Status { get; init; }

    /// <summary>Tells the reason in the reply, for a <see cref="Status"/> of 400 to 499. Without one the reply is empty.</summary>
    public string? ErrorCode { get; init; }

    /// <summary>Comes before everything else.</summary>
    public TimeSpan Delay { get; init; }

    /// <summary>Never answers.</summary>
    public bool IsSilent { get; init; }

    /// <summary>Answers with bytes that nobody can read.</summary>
    public bool IsGarbage { get; init; }

    /// <summary>Cuts the line before anything is done.</summary>
    public bool CutsBefore { get; init; }

    /// <summary>Does and stores what the call asks, and cuts the line after so many bytes of the reply.</summary>
    public long? CutsAfter { get; init; }

    /// <summary>After so many calls all is well again.</summary>
    public int Times { get; init; } = int.MaxValue;
}
