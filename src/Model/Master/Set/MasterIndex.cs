namespace Velmo;

/// <summary>
/// The ways in which a table becomes a map. Keys stand in the order in which they first appear, rows in the order of the
/// table: a dictionary that only grows keeps both. A table that contradicts itself raises <see cref="InvalidDataException"/>.
/// </summary>
internal static class MasterIndex
{
    public static Dictionary<TKey, T> Unique<TKey, T>(IEnumerable<T>? table, Func<T, TKey?> key)
        where TKey : notnull
    {
        var map = new Dictionary<TKey, T>();
        foreach (T row in Rows(table))
        {
            if (!map.TryAdd(Key(row, key), row)) throw Contradiction<T>($"{key(row)} stands there twice");
        }

        return map;
    }

    public static Dictionary<TKey, T> FirstWins<TKey, T>(IEnumerable<T>? table, Func<T, TKey?> key)
        where TKey : notnull
    {
        var map = new Dictionary<TKey, T>();
        foreach (T row in Rows(table)) map.TryAdd(Key(row, key), row);
        return map;
    }

    /// <summary>A later row takes the place of an earlier one with its key.</summary>
    public static Dictionary<TKey, T> LastWins<TKey, T>(IEnumerable<T>? table, Func<T, TKey?> key)
        where TKey : notnull
    {
        var map = new Dictionary<TKey, T>();
        foreach (T row in Rows(table)) map[Key(row, key)] = row;
        return map;
    }

    public static Dictionary<TKey, List<T>> Lists<TKey, T>(IEnumerable<T>? table, Func<T, TKey?> key)
        where TKey : notnull
    {
        var map = new Dictionary<TKey, List<T>>();
        foreach (T row in Rows(table))
        {
            TKey group = Key(row, key);
            if (!map.TryGetValue(group, out List<T>? rows)) map.Add(group, rows = []);
            rows.Add(row);
        }

        return map;
    }

    public static Dictionary<TKey, T[]> Arrays<TKey, T>(IEnumerable<T>? table, Func<T, TKey?> key)
        where TKey : notnull => Grouped(table, key, rows => rows.ToArray());

    /// <summary>Groups the rows and makes something of each group, such as a map by another column.</summary>
    public static Dictionary<TKey, TGroup> Grouped<TKey, T, TGroup>(IEnumerable<T>? table, Func<T, TKey?> key, Func<List<T>, TGroup> make)
        where TKey : notnull => Lists(table, key).ToDictionary(group => group.Key, group => make(group.Value));

    public static T[] Required<T>(T[]? table) => table ?? throw Contradiction<T>("the table is missing");

    public static IEnumerable<T> Rows<T>(IEnumerable<T>? table)
    {
        foreach (T row in table ?? []) yield return row ?? throw Contradiction<T>("an empty row");
    }

    private static TKey Key<TKey, T>(T row, Func<T, TKey?> key) => key(row) ?? throw Contradiction<T>("a row without its key");

    private static InvalidDataException Contradiction<T>(string what) => new($"Master data: {typeof(T).Name}: {what}");
}
