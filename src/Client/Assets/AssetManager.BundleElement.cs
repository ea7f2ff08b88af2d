/*
 * Keeps the state of one request as it passes from the download queue to a load device. The
 * routines of both steer by LoadStatus, and Finish ends the request with a last status and tells
 * whoever asked.
 */
namespace Velmo;

public sealed partial class AssetManager
{
    public enum BundleElementLoadStatus
    {
        Ready = 0,
        Downloading = 1,
        Downloded = 2,
        AssetLoading = 3,
        AssetLoaded = 4,
        ResourceLoading = 5,
        ResourceLoaded = 6,
        Abort = 7,
        Success = 8,
        Error = 9,
    }

    /// <summary>One request: a file of a bundle and how far it is.</summary>
    public sealed class BundleElement(string bundleName, string fileName, bool doCache = false, Action<BundleElement>? onLoadFinished = null)
    {
        private Action<BundleElement>? onLoadFinished = onLoadFinished;

        public string BundleName { get; } = bundleName;

        /// <summary>Empty when the bundle alone is wanted.</summary>
        public string FileName { get; } = fileName;

        public bool DoCache { get; } = doCache;

        public BundleElementLoadStatus LoadStatus { get; internal set; }

        public object? LoadedResource { get; internal set; }

        internal bool IsDownloadAlone { get; init; }

        /// <summary>
        /// A load device passes over a request in one of these states, such as one whose download
        /// failed while it stood in the device's queue.
        /// </summary>
        internal bool IsOver => LoadStatus is BundleElementLoadStatus.Abort or BundleElementLoadStatus.Success or BundleElementLoadStatus.Error;

        public T? GetLoadedResource<T>() where T : class => LoadedResource as T;

        public void UnloadBundle(bool unloadLoadedAssetBundle) => Instance.Dispose(BundleName, unloadLoadedAssetBundle);

        /// <summary>Tells its asker, once.</summary>
        internal void Finish(BundleElementLoadStatus status)
        {
            LoadStatus = status;
            Action<BundleElement>? callback = onLoadFinished;
            // Cleared before the call, so a second Finish, even one from inside the callback,
            // changes the status but calls nobody again.
            onLoadFinished = null;
            Safely.Run(() => callback?.Invoke(this));
        }
    }
}
