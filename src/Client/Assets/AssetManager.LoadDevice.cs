using System.Collections;

namespace Velmo;

public sealed partial class AssetManager
{
    /// <summary>Takes its requests strictly one after the other; one whose bundle is still on its way holds up the others.</summary>
    private IEnumerator Work(LoadDevice device)
    {
        while (device.Queue.Count > 0)
        {
            BundleElement element = device.Queue[0];
            device.Queue.RemoveAt(0);
            while (element.LoadStatus == BundleElementLoadStatus.Downloading) yield return null;
            if (!element.IsOver) yield return Load(element);
        }

        device.Working = null; // It would remember what it has loaded last.
    }

    private IEnumerator Load(BundleElement element)
    {
        element.LoadStatus = BundleElementLoadStatus.AssetLoading;
        AssetBundleLoader? loader = LoadAssetBundleAsync(element.BundleName);
        if (loader is not null) yield return loader.WaitForLoadedAssetBundle();
        if (loader is not { AssetBundleLoadState: LoadState.Done })
        {
            GiveUp(element, loader, "[LoadMain]Assetbundle Load Error: {0},{1}");
            yield break;
        }

        element.LoadStatus = BundleElementLoadStatus.ResourceLoading;
        bool isThere = false;
        loader.LoadResourceAsync<EngineObject>(element.FileName, resource =>
        {
            element.LoadedResource = resource;
            isThere = true;
        });
        while (!isThere) yield return null;

        if (element.LoadedResource is null)
        {
            GiveUp(element, loader, "[LoadMain]Assetbundle ResourceLoadError Error: {0},{1}");
            yield break;
        }

        if (element.DoCache) RegisterBundleElementCache(element);
        element.Finish(BundleElementLoadStatus.Success);
    }

    /// <summary>No fault when the bundle was let go on its way, as those of songs that somebody only scrolls by.</summary>
    private static void GiveUp(BundleElement element, AssetBundleLoader? loader, string message)
    {
        bool isUnwanted = loader is { AssetBundleLoadState: LoadState.Ready };
        if (!isUnwanted) LogUtility.LogError(message, element.BundleName, element.FileName);
        element.Finish(isUnwanted ? BundleElementLoadStatus.Abort : BundleElementLoadStatus.Error);
    }

    private sealed class LoadDevice
    {
        public List<BundleElement> Queue { get; } = [];

        public Routine? Working { get; set; }
    }
}
