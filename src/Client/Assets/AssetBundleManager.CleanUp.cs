using System.Collections;

namespace Velmo;

public sealed partial class AssetBundleManager
{
    private const int FilesPerFrame = 50;

    private Routine? cleanUpRoutine;

    /// <summary>Takes a bundle out of the cache.</summary>
    /// <returns>False when its file could not be deleted.</returns>
    public bool DeleteBundle(string bundleName)
    {
        bool isGone = !ClientBundles.Remove(bundleName, out AssetBundleElement? element) || Safely.Run(() => File.Delete(PathOf(element)!));
        SaveClientAssetBundleInfo();
        return isGone;
    }

    /// <summary>Forgets bundles that the server does not have any more. Their files go with <see cref="CleanUpOldBundles"/>.</summary>
    public void CleanUpOldClientAssetBundleInfo()
    {
        if (!IsValid) return;
        HashSet<string?> files = CurrentFiles();
        foreach ((string name, AssetBundleElement element) in ClientBundles)
        {
            if (ServerBundles.ContainsKey(name) && files.Contains(element.cacheFileName)) continue;
            ClientBundles.Remove(name);
            isClientInfoDirty = true;
        }

        SaveClientAssetBundleInfoCore(isForce: false);
    }

    /// <summary>Deletes files that no bundle of the server's catalogue uses, a few in each frame.</summary>
    public void CleanUpOldBundles()
    {
        if (IsValid && cleanUpRoutine is not { IsDone: false }) cleanUpRoutine = StartRoutine(CleanUpOldBundlesCore());
    }

    /// <summary>Forgets everything and empties the cache, until <see cref="Initialize"/> runs again.</summary>
    public void ClearCache()
    {
        StopRoutine(cleanUpRoutine);
        Safely.Run(static () => FileUtility.DeleteDirectoryAll(CacheStoragePath, deleteMine: true));
        Safely.Run(static () => FileUtility.DeleteDirectoryAll(MetaStoragePath, deleteMine: true));
        serverAssetBundleInfo = null;
        clientAssetBundleInfo = null;
        clientMetaDataMap = null;
    }

    private HashSet<string?> CurrentFiles() => [.. ServerBundles.Values.Select(static element => element.cacheFileName)];

    private IEnumerator CleanUpOldBundlesCore()
    {
        HashSet<string?> current = [assetBundleInfoName, .. CurrentFiles()];
        int count = 0;
        foreach (string folder in (string[])[.. Directory.GetDirectories(CacheStoragePath), CacheStoragePath])
        {
            string[] files = Directory.GetFiles(folder);
            yield return null;
            foreach (string path in files)
            {
                // What is just being written has its name soon.
                bool isWanted = current.Contains(Path.GetFileName(path)) || path.EndsWith(FileStore.UnfinishedEnding, StringComparison.Ordinal);
                if (!isWanted) Safely.Run(() => File.Delete(path));
                if (++count % FilesPerFrame == 0) yield return null;
            }
        }
    }
}
