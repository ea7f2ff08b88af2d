namespace Velmo.Content;

/// <summary>
/// One step of the build: what it is made from, and how. Its files may go into several bundles, and a bundle may get files from several
/// steps. The step is done again when its name, its code or its texts have changed, so it must read nothing else.
/// </summary>
public sealed record Recipe
{
    /// <summary>Unlike all others: it seeds what is random in the step.</summary>
    public required string Name { get; init; }

    /// <summary>Source files and folders whose code takes part, as paths below "src": "Content/Music/".</summary>
    public required IReadOnlyList<string> Code { get; init; }

    /// <summary>What people wrote for it: the page of a song, the traits of a person.</summary>
    public IReadOnlyList<string> Texts { get; init; } = [];

    /// <summary>Seconds that it takes, roughly: long steps begin first, and who waits sees how far the build is.</summary>
    public double Effort { get; init; } = 1;

    /// <summary>Runs on any thread, beside other steps.</summary>
    public required Action<Output> Make { get; init; }

    internal string Stamp => Fingerprint.Of([Name, SourceCode.HashOf([.. Code, Packages]), .. Texts]);

    /// <summary>The versions of the libraries that draw and pack.</summary>
    private const string Packages = "../Directory.Packages.props";
}
