namespace Velmo.Content;

/// <summary>Fingerprints of the code that this program was built from.</summary>
internal static class SourceCode
{
    private static readonly (string File, string Hash)[] Files = Read();

    /// <summary>Of all files whose path begins so: "Content/Music/", "Engine/Audio/OpusSound.cs". Paths begin below "src".</summary>
    /// <exception cref="ArgumentException">There is no such file: a folder was renamed, and nobody would notice its changes.</exception>
    public static string HashOf(params IEnumerable<string> places)
    {
        var hashes = new List<string>();
        foreach (string place in places)
        {
            string[] found = [.. Files.Where(file => file.File.StartsWith(place, StringComparison.Ordinal)).Select(file => file.Hash)];
            if (found.Length == 0) throw new ArgumentException($"No source file begins with \"{place}\"");
            hashes.AddRange(found);
        }

        return Fingerprint.Of(hashes);
    }

    private static (string, string)[] Read() =>
    [
        .. EmbeddedText.Read("sources.txt").Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.TrimEnd('\r').Replace('\\', '/').Split('|'))
            .Select(halves => (File: PathOf(halves[0]), Hash: halves[1]))
            .OrderBy(file => file.File, StringComparer.Ordinal),
    ];

    private static string PathOf(string file) => file.StartsWith("../", StringComparison.Ordinal) ? file[3..] : $"Content/{file}";
}
