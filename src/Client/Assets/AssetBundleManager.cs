using Kt;
using Velmo.Engine;

namespace Velmo;

/// <summary>
/// Knows all bundles that the server has and those that lie in the cache on this machine, fetches what is missing or old, and opens
/// bundles from the cache.
/// </summary>
public sealed partial class AssetBundleManager : SingletonComponent<AssetBundleManager>
{
    private const string assetBundleInfoName = "AssetBundleInfo";

    /// <summary>Of files that a program which was killed had begun to write.</summary>
    private static readonly string[] UnfinishedEndings = [AssetBundleDownloadHandler.UnfinishedEnding, FileStore.UnfinishedEnding];

    private string assetBundleURLBase = "";

    private AssetBundleInfo? serverAssetBundleInfo;
    private AssetBundleInfo? clientAssetBundleInfo;
    private bool isClientInfoDirty;

    /// <summary>The server's catalogue is here.</summary>
    public bool IsValid => serverAssetBundleInfo is not null;

    private static string CacheStoragePath => Path.Combine(Folders.Persistent, "data");

    private Dictionary<string, AssetBundleElement> ServerBundles => serverAssetBundleInfo?.bundles ?? [];

    private Dictionary<string, AssetBundleElement> ClientBundles => clientAssetBundleInfo?.bundles ?? [];

    /// <summary>False until the sign-in has told the versions.</summary>
    public bool Initialize()
    {
        InitLocalPaths();
        if (EnvironmentConfig.VersionData.VersionResponse is null)
        {
            LogUtility.LogError("[AssetBundleManager] EnvironmentConfig.VersionData.VersionResponse is null!!");
            return false;
        }

        string[] parts = [EnvironmentConfig.AssetBundleUrlBase, EnvironmentConfig.AssetBundleDataVersion!, EnvironmentConfig.AssetHash, "android"];
        assetBundleURLBase = string.Join('/', parts.Select(static part => part.Trim('/')));
        LoadClientAssetBundleInfo();
        return true;
    }

    /// <summary>For work on the cache without a server.</summary>
    public void InitializeForLocalCache()
    {
        InitLocalPaths();
        LoadClientAssetBundleInfo();
    }

    public bool ExistsBundleFile(string bundleName) => ServerBundles.ContainsKey(bundleName);

    /// <summary>Without the server's catalogue, those that the cache knows.</summary>
    public string[] GetDependencies(string bundleName)
    {
        Dictionary<string, AssetBundleElement> bundles = IsValid ? ServerBundles : ClientBundles;
        return bundles.GetValueOrDefault(bundleName)?.dependencies ?? [];
    }

    public bool ExistsDependencies(string bundleName) => GetDependencies(bundleName).Length > 0;

    protected override void OnInitialize()
    {
        AssetBundleNames.ExistsBundleFile = ExistsBundleFile;
        AssetBundleNames.ExistsDownloadedBundleFile = ExistsDownloadedBundleFile;
    }

    /// <summary>Forgets everything and empties the cache, until <see cref="Initialize"/> runs again.</summary>
    public void ClearCache()
    {
        StopRoutine(cleanUpRoutine);
        cleanUpRoutine = null;
        Safely.Run(static () => FileUtility.DeleteDirectoryAll(CacheStoragePath, deleteMine: true));
        serverAssetBundleInfo = null;
        clientAssetBundleInfo = null;
    }

    private void InitLocalPaths()
    {
        FileUtility.CreateDirectory(CacheStoragePath);
        if (IsDownloading) return;
        foreach (string ending in UnfinishedEndings)
            foreach (string path in Directory.GetFiles(CacheStoragePath, $"*{ending}", SearchOption.AllDirectories)) File.Delete(path);
    }

    /// <summary>Where a bundle lies in the cache. None when its names would lead elsewhere.</summary>
    private static string? PathOf(AssetBundleElement element) => PathIn(CacheStoragePath, element);

    private static string? PathIn(string folder, AssetBundleElement element)
    {
        string name = string.IsNullOrEmpty(element.cacheDirectoryName)
            ? element.cacheFileName ?? ""
            : $"{element.cacheDirectoryName}/{element.cacheFileName}";
        return Folders.TryJoin(folder, name, out string path) ? path : null;
    }
}
