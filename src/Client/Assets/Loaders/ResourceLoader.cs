/*
 * Loads an asset through Resources, at once or in a routine that runs on AssetManager, and keeps
 * the latest result in Resource, where AssetManager.LoadResource finds it for the next request.
 */
namespace Velmo;

/// <summary>Something that ships with the program, by its path.</summary>
public sealed class ResourceLoader(string resourceName) : AssetLoader
{
    public override string AssetName { get; } = resourceName;

    public object? Resource { get; private set; }

    public override T? LoadResource<T>(string name) where T : class
    {
        T? found = Resources.Load<T>(name);
        // A failed load puts null here, so AssetManager.LoadResource tries again next time.
        Resource = found;
        ResourceLoadState = found is null ? LoadState.Error : LoadState.Done;
        return found;
    }

    public override void LoadResourceAsync<T>(string name, Action<T?>? onFinish) where T : class
    {
        ResourceLoadState = LoadState.Loading;
        AssetManager.Instance.StartRoutine(Load());

        System.Collections.IEnumerator Load()
        {
            LoadRequest<T> request = Resources.LoadAsync<T>(name);
            yield return request;
            // Set before the callback, so that onFinish already sees the asset and the final
            // state.
            Resource = request.Result;
            ResourceLoadState = Resource is null ? LoadState.Error : LoadState.Done;
            onFinish?.Invoke(request.Result);
        }
    }

    public override void Unload(bool unloadLoadedAssets)
    {
        // Only an EngineObject is destroyed, inside the call; anything else is merely let go.
        if (unloadLoadedAssets) (Resource as EngineObject)?.Destroy();
        Resource = null;
    }

    public override void UnloadImmediate(bool unloadLoadedAssets) => Unload(unloadLoadedAssets);
}
