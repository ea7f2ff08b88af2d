namespace Velmo;

/// <summary>People of the crowd, ready to walk: a few for each of their models.</summary>
public sealed class AreaMobResourceContainer
{
    private readonly Dictionary<string, AreaMobPool> poolMap = [];
    private SceneObject backyard = null!;

    public IEnumerable<AreaObjectCharacter> Everybody => poolMap.Values.SelectMany(static pool => pool.Resources);

    /// <param name="backyard">They wait here.</param>
    public void Initialize(SceneObject backyard) => this.backyard = backyard;

    /// <summary>All but the first wear the pictures of the first. A model that has its people keeps them.</summary>
    public void AddPool(AreaDataController areaDataController, CharacterCacheData mobResource, AreaClock clock, int count)
    {
        if (SkeletonModelCharacter.BaseModel is not { } model)
        {
            LogUtility.LogError("cachedbaseModel is null.");
            return;
        }

        if (poolMap.ContainsKey(mobResource.BundleNameBase)) return;
        var pool = new AreaMobPool();
        poolMap.Add(mobResource.BundleNameBase, pool);
        for (int i = 0; i < count; i++)
        {
            AreaObjectCharacter mob = new SceneObject($"{mobResource.BundleNameBase}{i}", backyard).AddComponent<AreaObjectCharacter>();
            mob.DuplicateWalkPathMobSetup(model, i == 0 ? mobResource : null, backyard, areaDataController, clock);
            model = mob.Model;
            pool.Add(mob);
        }
    }

    /// <summary>Somebody who is free; without such a model somebody else.</summary>
    public AreaObjectCharacter? GetResource(string? bundleName) =>
        !string.IsNullOrEmpty(bundleName) && poolMap.TryGetValue(bundleName, out AreaMobPool? pool) ? pool.GetResource() : GetResourceRandom();

    public AreaObjectCharacter? GetResourceRandom() =>
        poolMap.Count == 0 ? null : poolMap.Values.ElementAt(RandomNumbers.General.Range(0, poolMap.Count)).GetResource();

    /// <summary>Whether somebody who looks like that is walking.</summary>
    public bool IsOut(string bundleName) => poolMap.TryGetValue(bundleName, out AreaMobPool? pool) && pool.IsOut;

    public void DestroyPoolAll()
    {
        foreach (AreaMobPool pool in poolMap.Values) pool.Clear();
        poolMap.Clear();
    }
}
