namespace Velmo.Content;

/// <summary>Everything that is wrong with the content, each with the place where someone can mend it.</summary>
internal sealed class Faults
{
    /// <summary>One slip can show in hundreds of rows.</summary>
    private const int MostOfOneKind = 5;

    private readonly HashSet<(string Place, string Text)> all = [];

    public int Count => all.Count;

    /// <summary>One for each fault; of many that say the same, the first few and how many more there are.</summary>
    public IReadOnlyCollection<string> Lines =>
    [
        .. from fault in all.OrderBy(fault => fault.Place, StringComparer.Ordinal)
           group fault.Place by fault.Text into places
           from line in places.Take(MostOfOneKind).Select(place => $"{place}: {places.Key}")
               .Concat(places.Count() > MostOfOneKind ? [$"… and {places.Count() - MostOfOneKind} more places: {places.Key}"] : [])
           select line,
    ];

    public void Add(string place, string text)
    {
        lock (all) all.Add((place, text));
    }
}
