using System.Collections.Concurrent;
using System.Reflection;

namespace Velmo.Content;

/// <summary>Texts, fonts and shaders that are built into our programs, by what code calls them.</summary>
internal static class BuiltIn
{
    private const string Packages = "packages";

    private static readonly Dictionary<string, Assembly> Files = new[] { typeof(BuiltIn).Assembly, typeof(Engine.Font).Assembly }
        .SelectMany(static program => program.GetManifestResourceNames(), static (program, name) => (program, name)).ToDictionary(static it => it.name, static it => it.program);

    private static readonly ConcurrentDictionary<string, string[]> Known = [];

    /// <summary>The file that is called so, or all in a folder, such as "people/".</summary>
    public static string[] NamesLike(string text)
    {
        if (Known.TryGetValue(text, out string[]? names)) return names;
        return Known[text] = Files.ContainsKey(text) ? [text]
            : text.Contains('/') ? [.. Files.Keys.Where(name => name.StartsWith(text, StringComparison.Ordinal)).Order(StringComparer.Ordinal)]
            : [];
    }

    /// <summary>Whether <see cref="EmbeddedText"/> reads it.</summary>
    public static bool IsText(string name) => Files.TryGetValue(name, out Assembly? program) && program == typeof(BuiltIn).Assembly;

    /// <summary>The lines that tell the versions of a package and of all that belongs to it; "" if we never asked for it.</summary>
    public static string PackagesLike(string name) =>
        string.Join('\n', EmbeddedText.Read(Packages).Split('\n').Where(line => line.Contains($"\"{name}", StringComparison.Ordinal)).Select(static line => line.Trim()));

    /// <summary>Its fingerprint; a line about a package speaks for itself.</summary>
    public static string Read(string name)
    {
        if (!Files.TryGetValue(name, out Assembly? program)) return name;
        using Stream stream = program.GetManifestResourceStream(name)!;
        return Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(stream));
    }
}
