using System.Collections;

namespace Velmo;

/// <summary>Puts what the player has bought into its place in the town.</summary>
public sealed class AreaItemController : Component
{
    /// <summary>Seconds: a breath before something new appears, and how long one looks at it.</summary>
    private const float SpawnDelay = 0.25f, SpawnTime = 1.5f;

    private readonly Dictionary<int, AreaItemCacheData> areaItemCacheMap = [];
    private readonly HashSet<int> putAreaItemMap = [];
    private readonly Dictionary<int, AreaObjectAreaItem> spawnItems = [];

    /// <summary>Those that are being loaded now.</summary>
    private readonly HashSet<int> onTheirWay = [];

    private Component coroutineExecutor = null!;

    /// <summary>What is being put up right now.</summary>
    public MasterAreaItem? PutAreaItem { get; set; }

    public void Initialized(Component executor) => coroutineExecutor = executor;

    /// <summary>Learns what the player owns, wherever it stands.</summary>
    public void CreatePutAreaItemDictionary(IReadOnlyDictionary<int, UserArea> userAreaMap)
    {
        putAreaItemMap.Clear();
        putAreaItemMap.UnionWith(userAreaMap.Values.SelectMany(static area => area.areaItems ?? []).Select(static item => item.areaItemId));
    }

    public bool IsPutAreaItem(int areaItemId) => putAreaItemMap.Contains(areaItemId);

    public HashSet<int> DuplicatePutAreaItemMap() => [.. putAreaItemMap];

    /// <summary>Puts everything that the player owns there into an area that has just been made. What it has no place for is left out.</summary>
    public void Instantiate(int areaId, IReadOnlyDictionary<int, UserArea> userAreaMap, AreaDataController areaDataController)
    {
        spawnItems.Clear();
        foreach (UserAreaItem own in userAreaMap.GetValueOrDefault(areaId)?.areaItems ?? [])
        {
            AreaItemCacheData cache = GetCacheData(own.areaItemId);
            if (areaDataController.GetAreaItemSpawnObject(cache.Master?.spawnPoint) is not { } place) continue;
            place.InstantiateObject(cache);
            spawnItems[own.areaItemId] = place;
        }
    }

    public AreaItemCacheData GetCacheData(int areaItemId) => AreaController.GetResourceCache(areaItemCacheMap, areaItemId);

    /// <summary>Where it stands; none while it does not stand here.</summary>
    public AreaObjectAreaItem? GetSpawnedItemById(int areaItemId) => spawnItems.GetValueOrDefault(areaItemId);

    /// <summary>For a routine. Whatever goes wrong stands in the log, and the town goes on without it.</summary>
    public IEnumerator LoadAreaItemOneAsync(int areaItemId)
    {
        AreaItemCacheData cache = GetCacheData(areaItemId);
        bool isSound = true;
        onTheirWay.Add(areaItemId);
        yield return cache.LoadBundleAsync(coroutineExecutor, () => isSound = false);
        if (isSound) yield return cache.LoadResourceAsync(coroutineExecutor, null);
        onTheirWay.Remove(areaItemId);
    }

    /// <summary>For a routine: shows something new as soon as it is loaded. What cannot be loaded, or has no place, does not hold anybody up.</summary>
    public IEnumerator PlaySpawnAnimation(AreaObjectAreaItem? areaItem, int areaItemId, Action? onFinished)
    {
        yield return Wait.Seconds(SpawnDelay);
        AreaItemCacheData cache = GetCacheData(areaItemId);
        while (onTheirWay.Contains(areaItemId)) yield return null;
        if (areaItem.IsAlive() && cache.ItemPrefab is not null)
        {
            areaItem.InstantiateObject(cache);
            areaItem.PlaySpawnAnimation();
            spawnItems.TryAdd(areaItemId, areaItem);
            yield return Wait.Seconds(SpawnTime);
            if (areaItem.IsAlive()) areaItem.RemoveSpawnAnimation();
        }

        onFinished?.Invoke();
    }

    public void Unload()
    {
        foreach (AreaItemCacheData cache in areaItemCacheMap.Values) cache.Destroy();
        areaItemCacheMap.Clear();
        spawnItems.Clear();
    }
}
