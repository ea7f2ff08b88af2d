namespace Velmo;

/// <summary>
/// The rules by which new data replace old ones. The server sends a kind whole or not at all; what it leaves out stays, unless another
/// player has come.
/// </summary>
internal readonly struct UserDataMerge(bool isOtherPlayer)
{
    public T? Take<T>(T? old, T? received) where T : class => received ?? (isOtherPlayer ? null : old);

    /// <summary>Keeps the record that holds a list, and changes its content.</summary>
    public THolder? Into<THolder, T>(THolder? holder, T[]? received, Action<THolder, T[]> fill) where THolder : class, new()
    {
        if (received == null) return Take(holder, null);
        holder ??= new THolder();
        fill(holder, received);
        return holder;
    }

    /// <summary>Fills the same map anew: whoever keeps it sees the new records.</summary>
    public Dictionary<TKey, T>? InPlace<TKey, T>(Dictionary<TKey, T>? old, IEnumerable<T?>? received, Func<T, TKey?> key)
        where TKey : notnull where T : class
    {
        if (received == null)
        {
            if (!isOtherPlayer) return old;
            old?.Clear();
            return null;
        }

        // Made before the old one is emptied, so that a failure loses nothing.
        Dictionary<TKey, T> made = Index(received, key);
        if (old == null) return made;
        old.Clear();
        foreach ((TKey name, T record) in made) old.Add(name, record);
        return old;
    }

    /// <summary>Makes a new map: whoever keeps the old one goes on seeing the old records.</summary>
    public Dictionary<TKey, T>? New<TKey, T>(Dictionary<TKey, T>? old, IEnumerable<T?>? received, Func<T, TKey?> key)
        where TKey : notnull where T : class => Take(old, received == null ? null : Index(received, key));

    /// <summary>Makes a new map from characters to all their records.</summary>
    public Dictionary<int, List<T>>? Group<T>(Dictionary<int, List<T>>? old, IEnumerable<T?>? received, Func<T, int> character) where T : class =>
        Take(old, received?.OfType<T>().GroupBy(character).ToDictionary(static group => group.Key, static group => group.ToList()));

    /// <summary>Of two records with one key the later one counts. Records without a key are left out.</summary>
    private static Dictionary<TKey, T> Index<TKey, T>(IEnumerable<T?> received, Func<T, TKey?> key) where TKey : notnull where T : class
    {
        var made = new Dictionary<TKey, T>();
        foreach (T record in received.OfType<T>())
            if (key(record) is { } name) made[name] = record;
        return made;
    }
}
