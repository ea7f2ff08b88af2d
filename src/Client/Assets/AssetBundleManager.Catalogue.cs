/*
 * Keeps two records of bundles: the server's catalogue, fetched over HTTP, and the client's, read
 * from and written to the cache folders. A reply is decrypted, deserialized and sifted before it
 * replaces the catalogue; then the map from category to names is rebuilt from it. Both records
 * pass through DropUnsafe, which is why later code may use PathOf without a null check. A dirty
 * flag tells whether the client's record has changes that are not on disk yet.
 */
using System.Collections;

namespace Velmo;

public sealed partial class AssetBundleManager
{
    private readonly OrderedDictionary<string, List<string>> categoryResourceMap = [];

    /// <summary>Told how the request for the catalogue ended.</summary>
    public delegate void DownloadResourceResultHandler(HttpResult result);

    /// <summary>Fetches the server's catalogue.</summary>
    public void DownloadResourceList(DownloadResourceResultHandler? onFinished) =>
        StartRoutine(DownloadResourceListProduction(EnvironmentConfig.AssetBundleDataVersion!, onFinished));

    public void ClearServerBundleInfo() => serverAssetBundleInfo = null;

    /// <summary>Names of one category, in the catalogue's order, that hold one of the words.</summary>
    public List<string> GetAssetBundleContainsNameFilesInCategory(string categoryName, IReadOnlyCollection<string> containNames) =>
        categoryResourceMap.TryGetValue(categoryName, out List<string>? names)
            ? [.. names.Where(name => containNames.Any(word => name.Contains(word, StringComparison.Ordinal)))]
            : [];

    /// <summary>The same over all categories.</summary>
    public List<string> GetAssetBundleContainsNameFiles(IReadOnlyCollection<string> containNames) =>
        [.. categoryResourceMap.Keys.SelectMany(category => GetAssetBundleContainsNameFilesInCategory(category, containNames))];

    /// <summary>
    /// A failed request forgets the catalogue held before. A reply that arrives but cannot be read
    /// becomes a 400 client error, so the handler learns of both from the same result.
    /// </summary>
    private IEnumerator DownloadResourceListProduction(string version, DownloadResourceResultHandler? onFinished)
    {
        var client = new WebRequestClient();
        client.Get($"{EnvironmentConfig.AssetBundleInfoUrlBase}version/{version}/os/android?t={DateTime.Now:yyyyMMddHHmmss}");
        client.SendRequest();
        yield return client.WaitForResponse();

        HttpResult result = client.ResultInfo!;
        if (result.HttpStatus != HttpResult.Status.Success) serverAssetBundleInfo = null;
        else if (!Take(client.ResponseBytes)) result.SetResult(HttpResult.Status.ClientError, 400, "Deserialize Error", "Deserialize Error");
        client.Close();
        onFinished?.Invoke(result);
    }

    /// <summary>
    /// Catches whatever goes wrong and answers false. The new catalogue is put in place only after
    /// it was read and sifted, so an unreadable reply does not replace the one held.
    /// </summary>
    private bool Take(byte[] reply)
    {
        try
        {
            byte[]? plain = Settings.Current.Messages.CreateCrypt().DecryptBytes(reply);
            AssetBundleInfo? catalogue = plain is null ? null : BinarySerializer.Deserialize<AssetBundleInfo>(plain);
            if (catalogue?.bundles is null) throw new InvalidDataException("The reply is no catalogue");
            DropUnsafe(catalogue.bundles);
            serverAssetBundleInfo = catalogue;
            // Works on the catalogue just stored, so it has to come after the assignment.
            ParseServerAssetBundleInfo();
            return true;
        }
        catch (Exception exception)
        {
            LogUtility.LogException(exception);
            return false;
        }
    }

    /// <summary>A file name that no bundle may have makes its bundle unknown.</summary>
    private static void DropUnsafe(Dictionary<string, AssetBundleElement> bundles)
    {
        // Dictionary allows Remove while it is being enumerated; adding here would make the loop
        // throw.
        foreach ((string name, AssetBundleElement? element) in bundles)
        {
            // A null element fails the first test. So does an entry under the key "a" whose
            // bundleName is "b".
            if (element?.bundleName == name && PathOf(element) is not null && element.fileSize >= 0) continue;
            LogUtility.LogError("The catalogue names a file that cannot be a bundle in the cache: {0}", name);
            bundles.Remove(name);
        }
    }

    private void ParseServerAssetBundleInfo()
    {
        categoryResourceMap.Clear();
        HashSet<string> files = [];
        foreach ((string name, AssetBundleElement element) in ServerBundles)
        {
            // Two bundles must not share a file. If a and b both lead to x, the first one
            // enumerated keeps it; the other is removed and enters no category.
            if (!files.Add(PathOf(element)!))
            {
                LogUtility.LogError("The catalogue gives the file of another bundle to {0}", name);
                ServerBundles.Remove(name);
                continue;
            }

            // Bundles without a category are gathered under the empty name.
            string category = element.category ?? "";
            if (!categoryResourceMap.TryGetValue(category, out List<string>? names)) categoryResourceMap[category] = names = [];
            names.Add(name);
        }
    }

    /// <summary>Unreadable, it starts empty: every bundle then counts as missing.</summary>
    private void LoadClientAssetBundleInfo()
    {
        clientAssetBundleInfo = Read<AssetBundleInfo>(Path.Combine(CacheStoragePath, assetBundleInfoName));
        // A record can be read and still lack its bundles.
        clientAssetBundleInfo.bundles ??= [];
        DropUnsafe(clientAssetBundleInfo.bundles);
        clientMetaDataMap = Read<AssetBundleClientMetaInfo>(Path.Combine(MetaStoragePath, metaMapName));
        isClientInfoDirty = false;
    }

    private void SaveClientAssetBundleInfo()
    {
        SaveClientAssetBundleInfoCore(isForce: true);
        if (clientMetaDataMap is not null) Safely.Run(() => Write(Path.Combine(MetaStoragePath, metaMapName), clientMetaDataMap));
    }

    /// <summary>
    /// Without force it writes only when something has changed.
    /// </summary>
    private void SaveClientAssetBundleInfoCore(bool isForce)
    {
        if (clientAssetBundleInfo is null || (!isClientInfoDirty && !isForce)) return;
        // A failed write leaves the flag set, so the next unforced save tries again.
        isClientInfoDirty = !Safely.Run(() => Write(Path.Combine(CacheStoragePath, assetBundleInfoName), clientAssetBundleInfo));
    }

    private static void Write<T>(string path, T record) => FileStore.Write(path, BinarySerializer.Serialize(record));

    /// <summary>
    /// A missing file, an empty result and an exception all end in a new T, so callers get no null
    /// and cannot tell these cases apart.
    /// </summary>
    private static T Read<T>(string path) where T : new()
    {
        try
        {
            if (FileStore.Read(path) is { } file && BinarySerializer.Deserialize<T>(file) is { } record) return record;
        }
        catch (Exception exception)
        {
            LogUtility.LogException(exception);
        }

        return new T();
    }
}
