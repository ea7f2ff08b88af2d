using System.Reflection;

namespace Velmo.Content;

/// <summary>Texts that people write and that are built into this program. Steps are made again when one changes that they have read.</summary>
internal static class EmbeddedText
{
    private static readonly Library Texts = new();

    public static string Read(string name)
    {
        OpenedPages.Note(Texts, name);
        return Texts.Read(name) ?? throw new FileNotFoundException($"There is no text \"{name}\" in this program");
    }

    public static bool Exists(string name)
    {
        OpenedPages.Note(Texts, name);
        return Texts.Has(name);
    }

    /// <summary>The pages of a folder, in order of their names, which are told without folder and ending.</summary>
    /// <param name="folder">Such as "people/".</param>
    public static IEnumerable<(string Name, string Text)> Pages(string folder) =>
        NamesIn(folder).Select(name => (name[folder.Length..^".txt".Length], Read(name)));

    /// <summary>All whose names begin so, in order of their names.</summary>
    public static IEnumerable<string> NamesIn(string folder)
    {
        OpenedPages.Note(Texts, folder);
        return Texts.NamesIn(folder);
    }

    private sealed class Library : IBook
    {
        private static Assembly Program => typeof(EmbeddedText).Assembly;

        public bool Has(string name) => Program.GetManifestResourceInfo(name) is not null;

        public string? Read(string name)
        {
            using Stream? stream = Program.GetManifestResourceStream(name);
            if (stream is null) return null;
            using var reader = new StreamReader(stream);
            return reader.ReadToEnd();
        }

        public IEnumerable<string> NamesIn(string folder) =>
            Program.GetManifestResourceNames().Where(name => name.StartsWith(folder, StringComparison.Ordinal)).Order(StringComparer.Ordinal);

        object? IBook.PageAt(string name) => Read(name) ?? (object)NamesIn(name).ToArray();
    }
}
