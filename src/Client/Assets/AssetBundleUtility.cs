using System.Collections;
using System.Globalization;

namespace Velmo;

/// <summary>The short way to an asset. Bundles that it opens stay open, shared with everybody.</summary>
public static class AssetBundleUtility
{
    private const int parallelDownloadCount = 4;

    private static readonly HashSet<string> bandleNameList = [];

    /// <summary>From a bundle that is in the cache, inside the call. None when there is no such thing.</summary>
    public static T? LoadAsset<T>(string bundleName, string resourceName) where T : class =>
        AssetManager.Instance.LoadAssetBundle(bundleName)?.LoadResource<T>(resourceName);

    public static T?[] LoadAsset<T>(string bundleName, string[] resourceNames) where T : class =>
        Array.ConvertAll(resourceNames, name => LoadAsset<T>(bundleName, name));

    /// <summary>Every asset of one kind.</summary>
    public static T[] LoadAssets<T>(string bundleName) where T : class =>
        AssetManager.Instance.LoadAssetBundle(bundleName)?.LoadResources<T>() ?? [];

    public static Template? LoadSceneNode(string bundleName, string resourceName) => LoadAsset<Template>(bundleName, resourceName);

    public static Template? LoadSceneNode(string bundleName, string targetResourceName, string defaultResourceName)
    {
        bool hasTarget = AssetManager.Instance.LoadAssetBundle(bundleName)?.ExistsAsset(targetResourceName) == true;
        return LoadSceneNode(bundleName, hasTarget ? targetResourceName : defaultResourceName);
    }

    public static Sprite? LoadMultipleSprite(string bundleName, string resourceName, string spriteName) =>
        AssetManager.Instance.LoadAssetBundle(bundleName)?.LoadResourceMultipleSprite(resourceName, spriteName);

    /// <summary>
    /// For a routine: reads assets on other threads, so that <see cref="LoadAsset{T}(string, string)"/> has them at once. That tells of what is
    /// missing.
    /// </summary>
    public static IEnumerator ReadAhead<T>(string bundleName, params string[] resourceNames) where T : class
    {
        if (!AssetBundleManager.Instance.ExistsBundleFile(bundleName) || AssetManager.Instance.LoadAssetBundleAsync(bundleName) is not { } loader) yield break;
        yield return loader.WaitForLoadedAssetBundle();
        foreach (string name in resourceNames) loader.LoadResourceAsync<T>(name, null);
        yield return loader.WaitForLoadedResource();
    }

    /// <summary>The same for all of a kind. The bundle stays open.</summary>
    public static async Task ReadAllAsync<T>(string bundleName) where T : class
    {
        if (AssetManager.Instance.LoadAssetBundle(bundleName)?.AB is { } assets) await BackgroundLoads.Do(() => assets.LoadAll<T>());
    }

    /// <summary>Over some frames. A bundle that nobody else had open is closed again; what was loaded stays.</summary>
    /// <param name="onSuccess">Gets the assets in the order of their names; a missing one is none.</param>
    public static async void LoadAsync<T>(string bundleName, string[] resourceNames, Action<T?[]>? onSuccess, Action? onError) where T : class
    {
        AssetLoader? known = AssetManager.Instance[bundleName];
        AssetBundleLoader? loader = AssetManager.Instance.LoadAssetBundleAsync(bundleName);
        if (loader is { AssetBundleLoadState: LoadState.Loading }) await Frames.Until(() => loader.AssetBundleLoadState != LoadState.Loading);
        if (loader is not { AssetBundleLoadState: LoadState.Done })
        {
            onError?.Invoke();
            return;
        }

        T?[] assets = Array.ConvertAll(resourceNames, loader.LoadResource<T>);
        if (loader != known) AssetManager.Instance.Dispose(bundleName, false);
        onSuccess?.Invoke(assets);
    }

    public static void LoadAsync<T>(string bundleName, string resourceName, Action<T?>? onSuccess, Action? onError) where T : class =>
        LoadAsync<T>(bundleName, [resourceName], assets => onSuccess?.Invoke(assets[0]), onError);

    /// <summary>Fetches the bundle first if need be. Asked twice at once for a bundle, the second waits for the first.</summary>
    public static async Task<T?> LoadOrDownloadAsset<T>(string bundleName, string resourceName) where T : class
    {
        while (bandleNameList.Count >= parallelDownloadCount || !bandleNameList.Add(bundleName)) await Frames.Next();
        try
        {
            await AssetManager.Instance.DownloadAssetBundle(bundleName, showDLIndicator: false);
            AssetBundleLoader? loader = AssetManager.Instance.LoadAssetBundle(bundleName);
            while (loader is { AssetBundleLoadState: LoadState.Loading }) await Frames.Next();
            if (loader?.LoadResource<T>(resourceName) is { } asset) return asset;
            LogUtility.LogErrorNoPrefix("Assetのロードに失敗しました bundleName:{0} resourceName:{1}", bundleName, resourceName);
            return null;
        }
        finally
        {
            bandleNameList.Remove(bundleName);
        }
    }

    /// <summary>For a routine: fetches what is missing of these bundles.</summary>
    /// <param name="onFinished">Told whether all are there now.</param>
    public static IEnumerator Download(IReadOnlyCollection<string> bundleNames, bool showDLIndicator, Action<bool>? onFinished = null)
    {
        int awaited = bundleNames.Count;
        bool haveAllArrived = true;
        foreach (string name in bundleNames)
        {
            AssetManager.Instance.DownloadAssetBundle(name, showDLIndicator, element =>
            {
                awaited--;
                haveAllArrived &= element.LoadStatus == AssetManager.BundleElementLoadStatus.Success;
            });
        }

        while (awaited > 0) yield return null;
        onFinished?.Invoke(haveAllArrived);
    }

    /// <summary>Rounded up to a tenth: one byte is "0.1".</summary>
    public static string ToMegabytes(long bytes) => (Math.Ceiling(bytes * 10 / 1048576m) / 10).ToString("0.#", CultureInfo.InvariantCulture);

    /// <param name="callback">Called at the end, whatever came of it.</param>
    public static void DownLoadAssetBundle(List<string> bundleNames, Action? callback)
    {
        int retriesLeft = 3;
        int count = AssetBundleManager.Instance.StartBundleListDownload(
            bundleNames, static info => Log.Info(info.AllProgress.ToString(CultureInfo.InvariantCulture)), _ => callback?.Invoke(), Retry);
        if (count == 0) callback?.Invoke();

        void Retry(AssetBundleManager.DownloadInfo info)
        {
            Log.Info("OnDownloadError");
            info.ErrorAction = retriesLeft-- > 0 ? AssetBundleManager.DownloadErrorAction.Retry : AssetBundleManager.DownloadErrorAction.Cancel;
        }
    }
}
