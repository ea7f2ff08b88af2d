namespace Velmo;

/// <summary>Reads from a bundle that others may read from, too. It is closed with its assets when the last of them ends.</summary>
public sealed class BundleReader : IDisposable
{
    private AssetBundleLoader? loader;

    private BundleReader(AssetBundleLoader loader)
    {
        this.loader = loader;
        AssetManager.Enter(loader);
    }

    /// <summary>None when it could not be opened, or was closed for everybody.</summary>
    public AssetSet? Assets => loader?.AB;

    /// <summary>The bundle must be in the cache.</summary>
    public static BundleReader? Open(string bundleName) =>
        AssetManager.Instance.LoadAssetBundle(bundleName) is { } loader ? new BundleReader(loader) : null;

    /// <summary>The same over some frames.</summary>
    public static async Task<BundleReader?> OpenAsync(string bundleName)
    {
        if (AssetManager.Instance.LoadAssetBundleAsync(bundleName) is not { } loader) return null;
        var reader = new BundleReader(loader);
        while (loader.AssetBundleLoadState == LoadState.Loading) await Frames.Next();
        return reader;
    }

    /// <summary>All assets of a kind, read on another thread: as long as this one is open, nobody else has to read them.</summary>
    public static async Task<BundleReader?> ReadAhead<T>(string bundleName) where T : class
    {
        if (await OpenAsync(bundleName) is not { } reader) return null;
        await BackgroundLoads.Do(() => reader.Assets?.LoadAll<T>());
        return reader;
    }

    /// <summary>A copy of a template. Its bundle stays open as long as the copy lives. None, and an error line, when there is no such thing.</summary>
    public static SceneObject? Create(string bundleName, string templateName, SceneObject? parent)
    {
        if (Open(bundleName) is not { } reader) return null;
        if (reader.Load<Template>(templateName) is not { } template)
        {
            reader.Dispose();
            return null;
        }

        SceneObject made = template.Create(parent);
        made.AddComponent<Belongings>().Keep(reader);
        return made;
    }

    /// <summary>None, and an error line, when it is not there or damaged. On any thread.</summary>
    public T? Load<T>(string name) where T : class
    {
        if (Assets is not { } assets) return null;
        if (!assets.Contains(name)) LogUtility.LogError("There is no \"{0}\" in the bundle \"{1}\"", name, loader?.BundleName);
        return assets.Load<T>(name);
    }

    public void Dispose()
    {
        if (loader is not null) AssetManager.Leave(loader);
        loader = null;
    }
}
