namespace Velmo;

/// <summary>
/// Knows all bundles that the server has and those that lie in the cache on this machine, fetches what is missing or old, and opens
/// bundles from the cache.
/// </summary>
public sealed partial class AssetBundleManager : SingletonComponent<AssetBundleManager>
{
    private const string assetBundleInfoName = "AssetBundleInfo";
    private const string metaMapName = "AssetBundleMetaMap";

    private string assetBundleURLBase = "";

    private AssetBundleInfo? serverAssetBundleInfo;
    private AssetBundleInfo? clientAssetBundleInfo;
    private AssetBundleClientMetaInfo? clientMetaDataMap;
    private bool isClientInfoDirty;

    /// <summary>The server's catalogue is here.</summary>
    public bool IsValid => serverAssetBundleInfo is not null;

    private static string CacheStoragePath => Path.Combine(Folders.Persistent, "data");

    private static string MetaStoragePath => Path.Combine(Folders.Persistent, "metamap");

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
        AssetBundleNames.FindGameCharacter = static id => MasterDataManager.Instance.GetMasterGameCharacter(id);
    }

    private void InitLocalPaths()
    {
        FileUtility.CreateDirectory(CacheStoragePath);
        FileUtility.CreateDirectory(MetaStoragePath);
        FileStore.DeleteUnfinished(CacheStoragePath);
    }

    /// <summary>Where a bundle lies in the cache. None when its names would lead elsewhere, or to a file that is no bundle.</summary>
    private static string? PathOf(AssetBundleElement element)
    {
        bool isTaken = assetBundleInfoName.Equals(element.cacheFileName, StringComparison.OrdinalIgnoreCase)
            || element.cacheFileName?.EndsWith(FileStore.UnfinishedEnding, StringComparison.OrdinalIgnoreCase) == true;
        return isTaken ? null : PathIn(CacheStoragePath, element);
    }

    private static string? PathIn(string folder, AssetBundleElement element)
    {
        string name = string.IsNullOrEmpty(element.cacheDirectoryName)
            ? element.cacheFileName ?? ""
            : $"{element.cacheDirectoryName}/{element.cacheFileName}";
        return Folders.TryJoin(folder, name, out string path) ? path : null;
    }
}
