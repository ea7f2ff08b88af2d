using System.Collections;

namespace Velmo;

public sealed partial class AssetBundleManager
{
    /// <summary>
    /// Opens a bundle from the cache, inside the call. None when it is not there. A damaged one is fetched anew; until then, what shipped under
    /// its name serves.
    /// </summary>
    public AssetBundleResource? LoadAssetBundle(string bundleName)
    {
        if (OpenShippedFolder(bundleName) is { } folder) return folder;
        if (Locate("LoadAssetBundle", bundleName) is not { } place) return null;
        (int offset, Action<byte[]>? restore) = Prepare(place);
        return Finish("LoadAssetBundle", place, Bundle.Open(place.Path, offset, restore));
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

        (int offset, Action<byte[]>? restore) = Prepare(place);
        LoadRequest<Bundle> opening = Bundle.OpenAsync(place.Path, offset, restore);
        yield return opening;
        onFinished(Finish("LoadAssetAsync", place, opening.Result));
    }

    public bool ExistsDownloadedBundleFile(string bundleName) => Locate("LoadAssetBundle", bundleName) is { } place && File.Exists(place.Path);

    private (AssetBundleElement Element, string Path)? Locate(string operation, string bundleName)
    {
        if (clientAssetBundleInfo is null) LogUtility.LogErrorNoPrefix("clientAssetBundleInfo is null.");
        else if (ClientBundles.TryGetValue(bundleName, out AssetBundleElement? element)) return (element, PathOf(element)!);
        else LogUtility.LogErrorNoPrefix($"[{operation}]bundleName is not found.bundleName={{0}}", bundleName);
        return null;
    }

    /// <summary>Until a bundle has been fetched, a folder of its name that was shipped serves: single scenes run without a server.</summary>
    private AssetBundleResource? OpenShippedFolder(string bundleName) =>
        !ClientBundles.ContainsKey(bundleName) && Resources.Open($"Bundles/{bundleName}") is { } folder ? new AssetBundleResource(folder) : null;

    /// <summary>Returns where the archive begins in the file, and what makes it readable.</summary>
    private static (int Offset, Action<byte[]>? Restore) Prepare((AssetBundleElement Element, string Path) place)
    {
        if (place.Element.isBuiltin)
        {
            CopyBuiltIn(place.Element, place.Path);
            return (0, null);
        }

        if (!BundleFile.Unlock(place.Path)) Log.Warning($"失敗したので反転してトライ{place.Element.bundleName}");
        return (Bundle.HeaderSize, BundleFile.Restore);
    }

    /// <summary>A bundle that was shipped moves into the cache when it is first needed, and when the shipped one is another.</summary>
    private static void CopyBuiltIn(AssetBundleElement element, string path)
    {
        if (PathIn(Path.Combine(Folders.Package, "Resources"), element) is not { } name) return;
        FileInfo shipped = new(name), copy = new(path);
        if (!shipped.Exists || (copy.Exists && copy.Length == shipped.Length && copy.LastWriteTimeUtc == shipped.LastWriteTimeUtc)) return;
        Safely.Run(() =>
        {
            FileStore.Write(path, File.ReadAllBytes(name));
            File.SetLastWriteTimeUtc(path, shipped.LastWriteTimeUtc);
        });
    }

    private AssetBundleResource? Finish(string operation, (AssetBundleElement Element, string Path) place, Bundle? bundle)
    {
        if (bundle is not null) return new AssetBundleResource(bundle, place.Element.isBuiltin ? null : place.Path);
        LogUtility.LogErrorNoPrefix($"[{operation}]Failed to load AssetBundle!");
        if (place.Element.isBuiltin)
        {
            Safely.Run(() => File.Delete(place.Path)); // The next load copies it anew.
            return null;
        }

        DeleteBundle(place.Element.bundleName!);
        Log.Warning($"[LoadAssetBundle]Delete Cache:{place.Element.bundleName}");
        return OpenShippedFolder(place.Element.bundleName!);
    }
}
