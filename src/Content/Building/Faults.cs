namespace Velmo.Content;

/// <summary>Everything that is wrong with the content, each with the place where someone can mend it.</summary>
internal sealed class Faults
{
    /// <summary>One slip can show in hundreds of rows.</summary>
    private const int MostOfOneKind = 5;

    private readonly HashSet<(string Place, string Text)> all = [];

    public int Count => all.Count;

    /// <summary>One for each fault; of many that say the same or lie at one place, the first few and how many more there are.</summary>
    public IReadOnlyCollection<string> Lines
    {
        get
        {
            Dictionary<string, int> places = all.CountBy(fault => fault.Text).ToDictionary();
            return
            [
                .. from fault in all.OrderBy(fault => fault.Place, StringComparer.Ordinal)
                   group $"{fault.Place}: {fault.Text}" by places[fault.Text] > 1 ? fault.Text : fault.Place into kind
                   from line in kind.Take(MostOfOneKind).Concat(kind.Skip(MostOfOneKind).Any() ? [$"… and {kind.Count() - MostOfOneKind} more: {kind.Key}"] : [])
                   select line,
            ];
        }
    }

    public void Add(string place, string text)
    {
        lock (all) all.Add((place, text));
    }
}
