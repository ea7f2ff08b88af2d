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

    /// <summary>One file of a bundle and how far its loading is.</summary>
    public sealed class BundleElement(string bundleName, string fileName)
    {
        public string BundleName { get; } = bundleName;

        public string FileName { get; } = fileName;

        public BundleElementLoadStatus LoadStatus { get; internal set; }

        public object? LoadedResource { get; internal set; }

        public T? GetLoadedResource<T>() where T : class => LoadedResource as T;
    }
}
