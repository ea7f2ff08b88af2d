using System.Collections;
using System.Globalization;

namespace Velmo;

/// <summary>The template of an area, loaded once for as long as somebody may walk there.</summary>
public sealed class AreaCacheData : IMapResourceCacheData
{
    private AssetBundleLoader? loader;
    private string bundleName = "";
    private string areaPrefabName = "";

    public Template? AreaPrefab { get; private set; }

    public void Init(int id)
    {
        string name = MasterDataManager.Instance.GetMasterArea(id)?.assetbundleName ?? "";
        (bundleName, areaPrefabName) = (AssetBundleNames.GetAreaName(name.Length > 0 ? name : $"area{id.ToString(CultureInfo.InvariantCulture)}"), name);
    }

    /// <summary>Areas have numbers.</summary>
    public void Init(string id) { }

    public bool LoadBundle()
    {
        if (loader is not null) return true;
        loader = AssetManager.Instance.LoadAssetBundle(bundleName);
        return IsBundleOpen("[AreaResourceCahce] LoadAssetBundle Error {0}");
    }

    public IEnumerator LoadBundleAsync(Component executor, Action? onError)
    {
        if (loader is not null) yield break;
        loader = AssetManager.Instance.LoadAssetBundleAsync(bundleName);
        if (loader is { } opening) yield return executor.StartRoutine(opening.WaitForLoadedAssetBundle());
        if (!IsBundleOpen("[AreaResourceCahce] LoadAssetBundleAsync Error {0}")) onError?.Invoke();
    }

    public bool LoadResource()
    {
        AreaPrefab ??= loader?.LoadResource<Template>(areaPrefabName);
        return IsPrefabThere("[AreaResourceCahce] LoadResource Error {0}.{1}");
    }

    public IEnumerator LoadResourceAsync(Component executor, Action? onError)
    {
        if (AreaPrefab is not null) yield break;
        if (loader is { } from)
        {
            from.LoadResourceAsync<Template>(areaPrefabName, it => AreaPrefab = it);
            yield return from.WaitForLoadedResource();
        }

        if (!IsPrefabThere("[AreaResourceCahce] LoadResourceAsync Error {0}.{1}")) onError?.Invoke();
    }

    public void Destroy()
    {
        AreaPrefab = null;
        if (loader is not null && AssetManager.ExistsInstance) AssetManager.Instance.Dispose(bundleName, unloadLoadedAssets: true);
        loader = null;
    }

    /// <summary>One that cannot be opened is forgotten, and the next wish tries anew.</summary>
    private bool IsBundleOpen(string error)
    {
        if (loader is { AssetBundleLoadState: not LoadState.Error }) return true;
        LogUtility.LogError(error, bundleName);
        Destroy();
        return false;
    }

    private bool IsPrefabThere(string error)
    {
        if (AreaPrefab is null) LogUtility.LogError(error, bundleName, areaPrefabName);
        return AreaPrefab is not null;
    }
}
