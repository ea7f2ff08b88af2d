namespace Velmo;

/// <summary>
/// Holds the tables that describe the game, and looks things up in them. What does not exist is none; lists come in the order of their
/// tables. Nobody changes what is handed out.
/// </summary>
public sealed partial class MasterDataManager : SingletonComponent<MasterDataManager>
{
    private CachedMaserDataAll data = new();

    /// <summary>The tables that are loaded now; empty ones before the first login.</summary>
    public CachedMaserDataAll Data
    {
        get => data;
        set => (data, IsValid) = (value, true);
    }

    /// <summary>Whether tables have been loaded.</summary>
    public bool IsValid { get; private set; }

    protected override void OnInitialize()
    {
        GameContext.MasterConfig = FindConfig;
        GameContext.MasterWordings = () => Data.wordings ?? [];
        cache = new MasterDataCache($"{DataFolders.PersistentData}/{CACHE_DIRECTORY}");
        DataVersion = cache.LoadVersion();
    }

    private string? FindConfig(string key) => Find(Data.configs, key)?.value;

    private static T? Find<TKey, T>(Dictionary<TKey, T>? table, TKey? key) where TKey : notnull =>
        table != null && key is not null && table.TryGetValue(key, out T? row) ? row : default;

    private static T? NoneIfEmpty<T>(T? rows) where T : class, System.Collections.ICollection => rows is { Count: > 0 } ? rows : null;
}
