namespace Velmo;

public sealed partial class AssetBundleManager
{
    private DownloadInfo? lastPlan;

    /// <summary>Bytes that the last plan would fetch.</summary>
    public long TotalDownloadFileSize => lastPlan?.TotalFileSize ?? 0;

    /// <summary>Missing in the cache, or of another version than the server's.</summary>
    public bool CheckNeedsDownload(string bundleName)
    {
        if (!ServerBundles.TryGetValue(bundleName, out AssetBundleElement? onServer) || clientAssetBundleInfo is null) return false;
        if (IsCached(onServer)) return false;
        if (onServer.isBuiltin) Enter(onServer);
        return !onServer.isBuiltin;
    }

    /// <summary>Finds out what whole categories, and some bundles more, would cost. Returns how many bundles; −1 without a catalogue.</summary>
    public int InitCategoryDownloadInfo(IReadOnlyCollection<string> categoryNames, IReadOnlyCollection<string>? bundleNames = null)
    {
        if (!IsValid) return -1;
        lastPlan = new DownloadInfo();
        if (clientAssetBundleInfo is not null && clientAssetBundleInfo.version != serverAssetBundleInfo!.version)
        {
            clientAssetBundleInfo.version = serverAssetBundleInfo.version;
            isClientInfoDirty = true;
        }

        foreach (string category in categoryNames)
        {
            if (categoryResourceMap.TryGetValue(category, out List<string>? names)) Plan(lastPlan, names);
            else Log.Warning($"[AssetBundleManager]InitCategoryDownloadInfo category is not found. {category}");
        }

        Plan(lastPlan, bundleNames ?? []);
        lastPlan.FileNumber = lastPlan.Bundles.Count;
        SaveClientAssetBundleInfoCore(isForce: false);
        return lastPlan.FileNumber;
    }

    public int InitBundleListDownloadInfo(IReadOnlyCollection<string> bundleNames) => InitCategoryDownloadInfo([], bundleNames);

    private bool IsCached(AssetBundleElement element) =>
        ClientBundles.TryGetValue(element.bundleName!, out AssetBundleElement? cached) && cached.hash == element.hash;

    /// <summary>With each bundle come those that it names itself, one level deep.</summary>
    private void Plan(DownloadInfo plan, IEnumerable<string> bundleNames)
    {
        foreach (string name in bundleNames)
        {
            if (!CheckNeedsDownload(name)) continue;
            Add(name);
            foreach (string dependency in ServerBundles[name].dependencies ?? [])
                if (CheckNeedsDownload(dependency)) Add(dependency);
        }

        void Add(string name)
        {
            if (plan.Bundles.TryAdd(name, ServerBundles[name])) plan.TotalFileSize += ServerBundles[name].fileSize;
        }
    }

    /// <summary>From now on the cache holds this version.</summary>
    private void Enter(AssetBundleElement element)
    {
        if (ClientBundles.TryGetValue(element.bundleName!, out AssetBundleElement? known)) known.Copy(element);
        else ClientBundles[element.bundleName!] = new AssetBundleElement(element);
        isClientInfoDirty = true;
    }
}
