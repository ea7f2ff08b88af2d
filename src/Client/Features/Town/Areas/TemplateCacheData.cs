using System.Collections;

namespace Velmo;

/// <summary>A bundle with one template of the town, loaded once for as long as somebody may need it.</summary>
/// <param name="tag">Stands before what it writes into the log.</param>
/// <param name="asyncStep">What the log calls opening the bundle beside other work.</param>
public abstract class TemplateCacheData(string tag, string asyncStep) : IMapResourceCacheData
{
    private AssetBundleLoader? loader;

    protected string BundleName { get; set; } = "";

    protected string PrefabName { get; set; } = "";

    protected Template? Prefab { get; private set; }

    public abstract void Init(int id);

    /// <summary>What is loaded here has numbers.</summary>
    public void Init(string id) { }

    public bool LoadBundle()
    {
        if (loader is not null) return true;
        loader = AssetManager.Instance.LoadAssetBundle(BundleName);
        return IsBundleOpen("LoadAssetBundle");
    }

    public IEnumerator LoadBundleAsync(Component executor, Action? onError)
    {
        if (loader is not null) yield break;
        loader = AssetManager.Instance.LoadAssetBundleAsync(BundleName);
        if (loader is { } opening) yield return executor.StartRoutine(opening.WaitForLoadedAssetBundle());
        if (!IsBundleOpen(asyncStep)) onError?.Invoke();
    }

    public bool LoadResource()
    {
        Prefab ??= loader?.LoadResource<Template>(PrefabName);
        return IsPrefabThere("LoadResource");
    }

    public IEnumerator LoadResourceAsync(Component executor, Action? onError)
    {
        if (Prefab is not null) yield break;
        if (loader is { } from)
        {
            from.LoadResourceAsync<Template>(PrefabName, it => Prefab = it);
            yield return from.WaitForLoadedResource();
        }

        if (!IsPrefabThere("LoadResourceAsync")) onError?.Invoke();
    }

    public void Destroy()
    {
        Prefab = null;
        if (loader is not null && AssetManager.ExistsInstance) AssetManager.Instance.Dispose(BundleName, unloadLoadedAssets: true);
        loader = null;
    }

    /// <summary>One that cannot be opened is forgotten, and the next wish tries anew.</summary>
    private bool IsBundleOpen(string step)
    {
        if (loader is { AssetBundleLoadState: not LoadState.Error }) return true;
        LogUtility.LogError("[{0}] {1} Error {2}", tag, step, BundleName);
        Destroy();
        return false;
    }

    private bool IsPrefabThere(string step)
    {
        if (Prefab is null) LogUtility.LogError("[{0}] {1} Error {2}.{3}", tag, step, BundleName, PrefabName);
        return Prefab is not null;
    }
}
