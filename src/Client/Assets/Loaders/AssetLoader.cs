using System.Collections;

namespace Velmo;

/// <summary>One source of assets: a bundle, or something that ships with the program. All its users share it.</summary>
public abstract class AssetLoader
{
    public abstract string AssetName { get; }

    /// <summary>How the last asset that was asked for fared.</summary>
    public LoadState ResourceLoadState { get; protected set; }

    public abstract T? LoadResource<T>(string name) where T : class;

    /// <param name="onFinish">Gets none when there is no such asset.</param>
    public abstract void LoadResourceAsync<T>(string name, Action<T?>? onFinish) where T : class;

    public IEnumerator WaitForLoadedResource()
    {
        while (ResourceLoadState == LoadState.Loading) yield return null;
    }

    /// <summary>Ends it in the next frame.</summary>
    /// <param name="unloadLoadedAssets">On: its assets go too, for every holder.</param>
    public abstract void Unload(bool unloadLoadedAssets);

    public abstract void UnloadImmediate(bool unloadLoadedAssets);
}
