namespace Velmo.Content;

/// <summary>Texts that people write and that are built into this program.</summary>
internal static class EmbeddedText
{
    public static string Read(string name)
    {
        using Stream stream = typeof(EmbeddedText).Assembly.GetManifestResourceStream(name)
            ?? throw new FileNotFoundException($"There is no text \"{name}\" in this program");
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }

    public static bool Exists(string name) => typeof(EmbeddedText).Assembly.GetManifestResourceInfo(name) is not null;

    /// <summary>The pages of a folder, in order of their names, which are told without folder and ending.</summary>
    /// <param name="folder">Such as "people/".</param>
    public static IEnumerable<(string Name, string Text)> Pages(string folder) =>
        NamesIn(folder).Select(name => (name[folder.Length..^".txt".Length], Read(name)));

    /// <summary>All whose names begin so, in order of their names.</summary>
    public static IEnumerable<string> NamesIn(string folder) =>
        typeof(EmbeddedText).Assembly.GetManifestResourceNames()
            .Where(name => name.StartsWith(folder, StringComparison.Ordinal)).Order(StringComparer.Ordinal);
}
