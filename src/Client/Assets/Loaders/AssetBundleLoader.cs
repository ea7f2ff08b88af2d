using System.Collections;

namespace Velmo;

/// <summary>One bundle and its assets. The same asset is always the same object.</summary>
public sealed class AssetBundleLoader(string bundleName) : AssetLoader
{
    private const float TimeoutSeconds = 5;

    private AssetBundleResource? assetBundle;
    private int loading;

    public override string AssetName => BundleName;

    public string BundleName { get; } = bundleName;

    public LoadState AssetBundleLoadState { get; private set; }

    /// <summary>How many share it: see <see cref="AssetManager.Leave"/>.</summary>
    internal int Readers { get; set; }

    /// <summary>The opened bundle.</summary>
    public AssetSet? AB => assetBundle?.Bundle;

    public void LoadAssetBundle() => Take(AssetBundleManager.Instance.LoadAssetBundle(BundleName));

    /// <summary>The same over some frames.</summary>
    public void LoadAssetBundleAsync(Action<AssetBundleLoader>? onFinish)
    {
        AssetBundleLoadState = LoadState.Loading;
        AssetBundleManager.Instance.StartRoutine(AssetBundleManager.Instance.LoadAssetBundleAsyncCore(BundleName, resource =>
        {
            // Nobody wants it any more when it was unloaded on its way, or opened at once for somebody who could not wait, or asked for anew after a long wait.
            if (AssetBundleLoadState is LoadState.Ready or LoadState.Done || AssetManager.Instance[BundleName] != this) resource?.Unload(unloadLoadedAsset: true);
            else Take(resource);
            onFinish?.Invoke(this);
        }));
    }

    /// <summary>Goes on after five seconds in any case; a bundle that comes later can still be used.</summary>
    public IEnumerator WaitForLoadedAssetBundle()
    {
        double start = Time.Now;
        while (AssetBundleLoadState == LoadState.Loading)
        {
            double elapsed = Time.Now - start;
            if (elapsed >= TimeoutSeconds)
            {
                LogUtility.LogError("[AssetLoaderManager] WaitForLoadedAssetBundle Timeout:{0}", elapsed);
                AssetBundleLoadState = LoadState.Error;
                yield break;
            }

            yield return null;
        }
    }

    public override T? LoadResource<T>(string name) where T : class
    {
        ResourceLoadState = AssetBundleLoadState == LoadState.Done ? LoadState.Done : LoadState.Error;
        return AB?.Load<T>(name);
    }

    public override void LoadResourceAsync<T>(string name, Action<T?>? onFinish) where T : class
    {
        if (AB is null)
        {
            ResourceLoadState = LoadState.Error;
            onFinish?.Invoke(null);
            return;
        }

        ResourceLoadState = LoadState.Loading;
        loading++;
        AssetManager.Instance.StartRoutine(Load(AB.LoadAsync<T>(name), onFinish));
    }

    /// <summary>Every asset of one kind.</summary>
    public T[]? LoadResources<T>() where T : class => AB is null ? null : [.. AB.LoadAll<T>()];

    /// <summary>One sprite of a picture that holds many; of equal names the first.</summary>
    public Sprite? LoadResourceMultipleSprite(string name, string spriteName) => LoadResource<SpriteAtlas>(name)?.Find(spriteName);

    public Sprite[]? LoadResourceMultipleSprites(string name) => LoadResource<SpriteAtlas>(name)?.Sprites.ToArray();

    public bool ExistsAsset(string assetName) => AB?.Contains(assetName) == true;

    public override void Unload(bool unloadLoadedAssets) => SystemUtility.DelayInboke(1, () => UnloadImmediate(unloadLoadedAssets));

    public override void UnloadImmediate(bool unloadLoadedAssets)
    {
        assetBundle?.Unload(unloadLoadedAssets);
        assetBundle = null;
        AssetBundleLoadState = LoadState.Ready;
    }

    private void Take(AssetBundleResource? resource)
    {
        assetBundle = resource;
        AssetBundleLoadState = resource is null ? LoadState.Error : LoadState.Done;
    }

    /// <summary>Several may be on their way: only the last to arrive ends the wait.</summary>
    private IEnumerator Load<T>(LoadRequest<T> request, Action<T?>? onFinish) where T : class
    {
        yield return request;
        if (--loading == 0) ResourceLoadState = request.Result is null ? LoadState.Error : LoadState.Done;
        onFinish?.Invoke(request.Result);
    }
}
