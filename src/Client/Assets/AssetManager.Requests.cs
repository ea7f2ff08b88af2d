/*
 * Takes requests for files in bundles, spreads them over up to four load devices and keeps answers
 * for later askers. LoadAssetBundleAndDownload looks in cacheMap first, then queues a download if
 * one is needed, and puts the same element into a device's queue. The device's routine holds it
 * until the download has ended, so an element can stand in two queues at once.
 */
using System.Collections;

namespace Velmo;

public sealed partial class AssetManager
{
    private const int PARALLEL_LOAD_BUFFER_SIZE = 4;

    private readonly Dictionary<(string Bundle, string File), BundleElement> cacheMap = [];
    /// <summary>
    /// There must be at least PARALLEL_LOAD_BUFFER_SIZE devices, since the index runs up to that
    /// limit less one.
    /// </summary>
    private readonly LoadDevice[] loadDevices = [new(), new(), new(), new()];
    private int loadDeviceIndex;
    private int loadDeviceMax = PARALLEL_LOAD_BUFFER_SIZE;

    public enum QueuePriority
    {
        Last = 0,
        First = 1,
    }

    /// <summary>How many requests are worked on side by side, 1 to 4.</summary>
    public int BundleElementParallelLoadSize
    {
        get => loadDeviceMax;
        set => loadDeviceMax = Math.Clamp(value, 1, PARALLEL_LOAD_BUFFER_SIZE);
    }

    public int BundleElementLoadingCount
    {
        get
        {
            int count = 0;
            foreach (LoadDevice device in loadDevices) count += device.Queue.Count;
            return count;
        }
    }

    public int BundleElementDownloadingCount => downloadQueue.Count;

    /// <summary>
    /// Counts places in queues: a request that waits in both counts twice, one already taken from
    /// both not at all. That is why IsActive asks the running routines too.
    /// </summary>
    public int BundleElementAllLoadingCount => BundleElementLoadingCount + BundleElementDownloadingCount;

    public bool IsActive => BundleElementAllLoadingCount > 0 || IsDownloading || IsResourceLoading;

    public bool IsResourceLoading => Array.Exists(loadDevices, static device => device.Working is { IsDone: false });

    /// <summary>Fetches the bundle if need be and loads a file of it.</summary>
    /// <param name="doCache">The answer is kept, for who asks again.</param>
    /// <param name="onFinished">Called once with the outcome; inside the call when the answer was kept.</param>
    public BundleElement LoadAssetBundleAndDownload(
        string bundleName, string fileName, bool doCache, bool showDLIndicator, Action<BundleElement>? onFinished, QueuePriority queuePriority)
    {
        if (GetBundleElementCache(bundleName, fileName) is { } known)
        {
            onFinished?.Invoke(known);
            return known;
        }

        var element = new BundleElement(bundleName, fileName, doCache, onFinished);
        if (AssetBundleManager.Instance.CheckNeedsDownload(bundleName)) Download(element, showDLIndicator);
        else element.LoadStatus = BundleElementLoadStatus.Downloded;

        LoadDevice device = loadDevices[loadDeviceIndex];
        // Devices take turns whatever their load: with a limit of 2 the index goes 0, 1, 0. If the
        // limit drops from 4 to 2 while the index is 3, device 3 gets one more request, then (3 +
        // 1) % 2 leads back to 0.
        loadDeviceIndex = (loadDeviceIndex + 1) % loadDeviceMax;
        // First overtakes what waits in this device's queue, not the request that the device has
        // already taken out.
        device.Queue.Insert(queuePriority == QueuePriority.First ? 0 : device.Queue.Count, element);
        if (device.Working is not { IsDone: false }) device.Working = StartRoutine(Work(device));
        return element;
    }

    public BundleElement? GetBundleElementCache(string bundleName, string fileName) => cacheMap.GetValueOrDefault((bundleName, fileName));

    /// <summary>
    /// The first answer kept for a bundle and file stays until it is cleared; a later one is
    /// ignored.
    /// </summary>
    public void RegisterBundleElementCache(BundleElement element) => cacheMap.TryAdd((element.BundleName, element.FileName), element);

    public void ClearBundleElementCache(string bundleName)
    {
        foreach ((string Bundle, string File) key in cacheMap.Keys.ToArray())
            if (key.Bundle == bundleName) cacheMap.Remove(key);
    }

    public void ClearBundleElementCacheAll() => cacheMap.Clear();

    /// <summary>For a routine: goes on when nothing is on its way any more.</summary>
    public IEnumerator WaitForAllLoadBundleElementFinished()
    {
        while (IsActive) yield return null;
    }

    /// <summary>What still waits to be loaded is given up.</summary>
    public void AbortLoadAll()
    {
        foreach (LoadDevice device in loadDevices) GiveUp(device.Queue);
    }

    public void AbortAll()
    {
        // A request waiting in both queues is finished twice here, yet its asker is told once,
        // because Finish drops the callback.
        AbortDownloadAll();
        AbortLoadAll();
    }

    private static void GiveUp(List<BundleElement> queue)
    {
        // Copied and emptied before anybody is told, as a callback may queue new requests: these
        // must neither disturb the loop nor be cleared with the old ones.
        BundleElement[] waiting = [.. queue];
        queue.Clear();
        foreach (BundleElement element in waiting) element.Finish(BundleElementLoadStatus.Abort);
    }
}
