namespace Velmo.Content;

/// <summary>Players to begin with speak of the same things as the tables, in the same words.</summary>
internal sealed class PlayerCheck(MaserDataAll tables, Origins origins, Faults faults)
{
    /// <summary>In milliseconds since 1970: the pages tell all times from a player's first day.</summary>
    private const ulong SomeDay = 1_767_225_600_000;

    private readonly TableCheck check = new(tables, origins, faults);

    public void Run()
    {
        foreach (PlayerPage page in PlayerPage.All) Run(page);
    }

    private void Run(PlayerPage page)
    {
        string file = $"Players/{page.Name}.txt";
        var rows = new HashSet<object>(ReferenceEqualityComparer.Instance);
        page.Create(
            tables,
            new UserRegistration { userId = 1, registeredAt = SomeDay },
            (line, fault) => faults.Add($"{file}, line {line}", fault),
            (row, line) =>
            {
                rows.Add(row);
                origins.Add(row, $"{file}, line {line}");
            });
        foreach (var kind in rows.GroupBy(row => row.GetType()))
        {
            foreach ((object row, string column, string text) in Vocabulary.Unknown(kind.ToArray()))
                faults.Add(origins.Of(row, file, column), $"there is no \"{text}\"");
            foreach (object row in kind) check.CheckRow(row, file);
        }
    }
}
