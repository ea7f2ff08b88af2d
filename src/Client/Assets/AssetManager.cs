using System.Collections;
using Kt;
using Velmo.Engine;

namespace Velmo;

/// <summary>Loads single files of asset bundles, and fetches a bundle that is not there yet. For now bundles are folders.</summary>
public sealed partial class AssetManager : SingletonComponent<AssetManager>
{
    private readonly Dictionary<(string Bundle, string File), BundleElement> cache = [];
    private FolderAssets? bundles;

    public enum QueuePriority
    {
        Last = 0,
        First = 1,
    }

    /// <summary>Where the bundles lie.</summary>
    public string Folder { get; set; } = Path.Combine(AppContext.BaseDirectory, "Resources", "Bundles");

    /// <summary>A file that was kept calls back at once, any other when it has been loaded, found or not.</summary>
    public BundleElement LoadAssetBundleAndDownload(
        string bundleName, string fileName, bool doCache, bool showDLIndicator, Action<BundleElement>? onFinished, QueuePriority queuePriority)
    {
        if (cache.TryGetValue((bundleName, fileName), out BundleElement? known))
        {
            onFinished?.Invoke(known);
            return known;
        }

        var element = new BundleElement(bundleName, fileName);
        StartRoutine(Load(element, doCache, onFinished));
        return element;
    }

    /// <summary>Loads a file of a bundle that is there already.</summary>
    public T? LoadSync<T>(string bundleName, string fileName) where T : class
    {
        bundles ??= new FolderAssets(Folder);
        return bundles.Load<T>($"{bundleName}/{fileName}");
    }

    /// <summary>Lets go of a bundle's files.</summary>
    public void Dispose(string bundleName, bool force)
    {
        foreach ((string Bundle, string File) key in cache.Keys.ToArray())
            if (key.Bundle == bundleName) cache.Remove(key);
    }

    private IEnumerator Load(BundleElement element, bool doCache, Action<BundleElement>? onFinished)
    {
        yield return null;
        element.LoadedResource = LoadSync<Texture>(element.BundleName, element.FileName);
        element.LoadStatus = element.LoadedResource is null ? BundleElementLoadStatus.Error : BundleElementLoadStatus.Success;
        if (doCache && element.LoadedResource is not null) cache[(element.BundleName, element.FileName)] = element;
        onFinished?.Invoke(element);
    }
}
