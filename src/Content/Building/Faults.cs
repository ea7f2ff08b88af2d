namespace Velmo.Content;

/// <summary>Everything that is wrong with the content, each with the place where someone can mend it.</summary>
internal sealed class Faults
{
    private readonly SortedSet<string> lines = new(StringComparer.Ordinal);

    public IReadOnlyCollection<string> Lines => lines;

    public void Add(string place, string text)
    {
        lock (lines) lines.Add($"{place}: {text}");
    }
}
