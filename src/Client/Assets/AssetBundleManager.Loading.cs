using System.Collections;
using Kt;
using Velmo.Engine;

namespace Velmo;

public sealed partial class AssetBundleManager
{
    private const int FilesPerFrame = 50;

    private Routine? cleanUpRoutine;

    /// <summary>Opens a bundle from the cache, inside the call. None when it is not there or damaged; a damaged one is fetched anew.</summary>
    public AssetBundleResource? LoadAssetBundle(string bundleName)
    {
        if (OpenShippedFolder(bundleName) is { } folder) return folder;
        if (Locate("LoadAssetBundle", bundleName) is not { } place) return null;
        Bundle? bundle = MakeReadable(place) is { } offset ? Bundle.Open(place.Path, offset) : null;
        return Finish("LoadAssetBundle", place, bundle);
    }

    /// <summary>The same over some frames.</summary>
    /// <param name="onFinished">Called once, in any case.</param>
    public IEnumerator LoadAssetBundleAsyncCore(string bundleName, Action<AssetBundleResource?> onFinished)
    {
        AssetBundleResource? folder = OpenShippedFolder(bundleName);
        if (folder is not null || Locate("LoadAssetBundleAsync", bundleName) is not { } place)
        {
            onFinished(folder);
            yield break;
        }

        LoadRequest<Bundle>? opening = MakeReadable(place) is { } offset ? Bundle.OpenAsync(place.Path, offset) : null;
        if (opening is not null) yield return opening;
        onFinished(Finish("LoadAssetAsync", place, opening?.Result));
    }

    /// <summary>Takes a bundle out of the cache.</summary>
    public bool DeleteBundle(string bundleName)
    {
        try
        {
            if (ClientBundles.Remove(bundleName, out AssetBundleElement? element) && PathOf(element) is { } path) File.Delete(path);
            SaveClientAssetBundleInfoCore(isForce: true);
            return true;
        }
        catch (IOException exception)
        {
            LogUtility.LogException(exception);
            return false;
        }
    }

    public bool ExistsDownloadedBundleFile(string bundleName) =>
        ClientBundles.TryGetValue(bundleName, out AssetBundleElement? element) && File.Exists(PathOf(element));

    /// <summary>Deletes files that no bundle of the server's catalogue uses, a few in each frame.</summary>
    public void CleanUpOldBundles()
    {
        if (IsValid && cleanUpRoutine is not { IsDone: false }) cleanUpRoutine = StartRoutine(CleanUpOldBundlesCore());
    }

    private (AssetBundleElement Element, string Path)? Locate(string operation, string bundleName)
    {
        if (clientAssetBundleInfo is null) LogUtility.LogErrorNoPrefix("clientAssetBundleInfo is null.");
        else if (ClientBundles.TryGetValue(bundleName, out AssetBundleElement? element)) return (element, PathOf(element)!);
        else LogUtility.LogErrorNoPrefix($"[{operation}]bundleName is not found.bundleName={{0}}", bundleName);
        return null;
    }

    /// <summary>Until a bundle has been fetched, a folder of its name that was shipped serves: single scenes run without a server.</summary>
    private AssetBundleResource? OpenShippedFolder(string bundleName)
    {
        if (ClientBundles.ContainsKey(bundleName)) return null;
        string folders = Path.Combine(Folders.Package, "Resources", "Bundles");
        return Folders.TryJoin(folders, bundleName, out string path) && Directory.Exists(path) ? new AssetBundleResource(new FolderAssets(path)) : null;
    }

    /// <summary>Returns where the archive begins in the file; none when there is no such file.</summary>
    private static int? MakeReadable((AssetBundleElement Element, string Path) place)
    {
        try
        {
            if (!place.Element.isBuiltin) return BundleFile.Unlock(place.Path) ? Bundle.HeaderSize : null;
            CopyBuiltIn(place.Element, place.Path);
            return 0;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            LogUtility.LogException(exception);
            return null;
        }
    }

    /// <summary>A bundle that was shipped moves into the cache when it is first needed, and when the shipped one is another.</summary>
    private static void CopyBuiltIn(AssetBundleElement element, string path)
    {
        if (PathIn(Path.Combine(Folders.Package, "Resources"), element) is not { } name) return;
        FileInfo shipped = new(name), copy = new(path);
        if (!shipped.Exists || (copy.Exists && copy.Length == shipped.Length && copy.LastWriteTimeUtc == shipped.LastWriteTimeUtc)) return;
        FileStore.Write(path, File.ReadAllBytes(name));
        File.SetLastWriteTimeUtc(path, shipped.LastWriteTimeUtc);
    }

    private AssetBundleResource? Finish(string operation, (AssetBundleElement Element, string Path) place, Bundle? bundle)
    {
        if (bundle is not null) return new AssetBundleResource(bundle, place.Element.isBuiltin ? null : place.Path);
        LogUtility.LogErrorNoPrefix($"[{operation}]Failed to load AssetBundle!");
        if (place.Element.isBuiltin)
        {
            File.Delete(place.Path); // The next load copies it anew.
            return null;
        }

        DeleteBundle(place.Element.bundleName!);
        Log.Warning($"[{operation}]Delete Cache:{place.Element.bundleName}");
        return null;
    }

    private IEnumerator CleanUpOldBundlesCore()
    {
        HashSet<string> current = [assetBundleInfoName, .. ServerBundles.Values.Select(static element => element.cacheFileName ?? "")];
        int count = 0;
        foreach (string path in Directory.GetFiles(CacheStoragePath, "*", SearchOption.AllDirectories))
        {
            if (!current.Contains(Path.GetFileName(path))) File.Delete(path);
            if (++count % FilesPerFrame == 0) yield return null;
        }
    }
}
