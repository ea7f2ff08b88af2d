namespace Velmo;

/// <summary>An opened bundle.</summary>
/// <param name="dataPath">Its file in the cache, which rests scrambled; none for what was shipped.</param>
public sealed class AssetBundleResource(AssetSet bundle, string? dataPath = null)
{
    public AssetSet Bundle { get; } = bundle;

    /// <param name="unloadLoadedAsset">On: its assets go with it, for every holder.</param>
    public void Unload(bool unloadLoadedAsset)
    {
        Bundle.Close(unloadLoadedAsset);
        if (dataPath is not null) BundleFile.Lock(dataPath);
    }
}
