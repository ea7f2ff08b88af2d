namespace Velmo;

/// <summary>
/// Where features get their assets. A request names a bundle and a file in it; the bundle is fetched if it is missing or old. A bundle
/// stays open for everyone until somebody disposes of it by name.
/// </summary>
public sealed partial class AssetManager : SingletonComponent<AssetManager>
{
    private readonly Dictionary<string, AssetLoader> loadAssets = [];

    public AssetLoader? this[string assetName] => loadAssets.GetValueOrDefault(assetName);

    public bool Exists(string assetName) => loadAssets.ContainsKey(assetName);

    /// <summary>Opens a bundle that is in the cache, and those that it needs, inside the call. None when they need each other in a circle.</summary>
    public AssetBundleLoader? LoadAssetBundle(string bundleName)
    {
        AssetBundleLoader? loader = GetOrMake(bundleName, static loader => loader.LoadAssetBundle());
        // Somebody else had time for it.
        if (loader is { AssetBundleLoadState: LoadState.Loading }) loader.LoadAssetBundle();
        return loader;
    }

    /// <summary>The same over some frames.</summary>
    /// <param name="onFinish">Called inside the call for a bundle that is open or on its way.</param>
    public AssetBundleLoader? LoadAssetBundleAsync(string bundleName, Action<AssetBundleLoader>? onFinish = null)
    {
        if (FindUsable(bundleName) is not { } known) return GetOrMake(bundleName, loader => loader.LoadAssetBundleAsync(onFinish));
        onFinish?.Invoke(known);
        return known;
    }

    public T? LoadAssetBundle<T>(string bundleName, string fileName) where T : class => LoadAssetBundle(bundleName)?.LoadResource<T>(fileName);

    /// <summary>Something that ships with the program.</summary>
    public T? LoadResource<T>(string resourceName) where T : class
    {
        if (this[resourceName] is ResourceLoader { Resource: { } known }) return known as T;
        var loader = new ResourceLoader(resourceName);
        loadAssets[resourceName] = loader;
        return loader.LoadResource<T>(resourceName);
    }

    /// <summary>Closes a bundle for everyone, in the next frame.</summary>
    /// <param name="unloadLoadedAssets">On: its assets go too, for every holder.</param>
    public void Dispose(string assetName, bool unloadLoadedAssets)
    {
        if (Remove(assetName) is { } loader) loader.Unload(unloadLoadedAssets);
    }

    public void DisposeImmediate(string assetName, bool unloadLoadedAssets)
    {
        if (Remove(assetName) is { } loader) loader.UnloadImmediate(unloadLoadedAssets);
    }

    /// <summary>For those who may share a bundle: each says that it reads from it, and later that it leaves.</summary>
    public static void Enter(AssetBundleLoader loader) => loader.Readers++;

    /// <summary>The last one closes it with its assets.</summary>
    /// <returns>Whether that was the last.</returns>
    public static bool Leave(AssetBundleLoader loader, bool unloadLoadedAssets = true)
    {
        if (--loader.Readers > 0) return false;
        // After a download a newer one may have its name.
        if (ExistsInstance && Instance[loader.BundleName] == loader) Instance.DisposeImmediate(loader.BundleName, unloadLoadedAssets);
        return true;
    }

    public void DisposeAll()
    {
        foreach (string name in loadAssets.Keys.ToArray()) DisposeImmediate(name, true);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The files rest scrambled.
        foreach (AssetLoader loader in loadAssets.Values) loader.UnloadImmediate(false);
    }

    private AssetLoader? Remove(string assetName)
    {
        ClearBundleElementCache(assetName);
        return loadAssets.Remove(assetName, out AssetLoader? loader) ? loader : null;
    }

    /// <summary>One that failed is forgotten, so that a bundle which has been fetched meanwhile opens.</summary>
    private AssetBundleLoader? FindUsable(string bundleName) =>
        this[bundleName] is AssetBundleLoader { AssetBundleLoadState: not LoadState.Error } known ? known : null;

    private AssetBundleLoader? GetOrMake(string bundleName, Action<AssetBundleLoader> load)
    {
        if (FindUsable(bundleName) is { } known) return known;
        try
        {
            CheckCircularReferenceAssetBundleDependencies(bundleName, []);
            foreach (string dependency in AssetBundleManager.Instance.GetDependencies(bundleName)) LoadAssetBundle(dependency);
            var loader = new AssetBundleLoader(bundleName);
            loadAssets[bundleName] = loader;
            load(loader);
            return loader;
        }
        catch (Exception exception)
        {
            loadAssets.Remove(bundleName);
            LogUtility.LogException(exception);
            return null;
        }
    }

    private static void CheckCircularReferenceAssetBundleDependencies(string bundleName, string[] parents)
    {
        string[] chain = [.. parents, bundleName];
        foreach (string dependency in AssetBundleManager.Instance.GetDependencies(bundleName))
        {
            if (chain.Contains(dependency))
                throw new InvalidDataException($"AssetBundleの依存関係に循環参照があります:{dependency},{bundleName}");
            CheckCircularReferenceAssetBundleDependencies(dependency, chain);
        }
    }
}
