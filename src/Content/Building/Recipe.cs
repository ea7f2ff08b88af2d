namespace Velmo.Content;

/// <summary>
/// One step of the build: what it is made from, and how. Its files may go into several bundles, and a bundle may get files from several
/// steps. What a step is made from is found out (<see cref="Step"/>): code, built-in texts, whatever it holds. It must read nothing else: no clock, no files.
/// </summary>
public sealed record Recipe
{
    /// <summary>Unlike all others: it seeds what is random in the step.</summary>
    public required string Name { get; init; }

    /// <summary>Seconds that it takes, roughly: long steps begin first, and who waits sees how far the build is.</summary>
    public double Effort { get; init; } = 1;

    /// <summary>Runs on any thread, beside other steps.</summary>
    public required Action<Output> Make { get; init; }
}
