using System.Collections;
using System.Text.Json;

namespace Velmo;

/// <summary>What a small figure is built from, loaded once for all who look alike: pictures, movements of their own, and for some a skeleton.</summary>
public sealed class CharacterCacheData : IMapResourceCacheData
{
    private AssetBundleLoader? loader;

    /// <summary>The bundle's full name.</summary>
    public string BundleName { get; private set; } = "";

    /// <summary>The figure's own name.</summary>
    public string BundleNameBase { get; private set; } = "";

    /// <summary>Once it is there, the figure counts as loaded.</summary>
    public SkeletonBuildData? BuildData { get; private set; }

    public SkeletonDataAsset? SkeletonData { get; private set; }

    public List<TextAsset>? AdditionalAnimationAssets { get; private set; }

    public List<SpriteAtlas>? TextureAssets { get; private set; }

    public void Init(int id) => Init($"{id}");

    public void Init(string id) => (BundleNameBase, BundleName) = (id, AssetBundleNames.GetAreaSDName(id));

    public void InitFullName(string abNameFull) => (BundleName, BundleNameBase) = (abNameFull, abNameFull[(abNameFull.LastIndexOf('/') + 1)..]);

    public bool LoadBundle()
    {
        if (loader is null) Enter(AssetManager.Instance.LoadAssetBundle(BundleName));
        return IsBundleOpen("[CharacterCacheData] LoadAssetBundle Error {0}");
    }

    public IEnumerator LoadBundleAsync(Component executor, Action? onError)
    {
        if (loader is not null) yield break;
        AssetBundleLoader? opening = AssetManager.Instance.LoadAssetBundleAsync(BundleName);
        Enter(opening);
        if (opening is not null) yield return executor.StartRoutine(opening.WaitForLoadedAssetBundle());
        if (loader == opening && !IsBundleOpen("[CharacterCacheData] LoadBundleAsync Error {0}")) onError?.Invoke();
    }

    public bool LoadResource()
    {
        bool isSound = true;
        IEnumerator steps = Read(isAsync: false, () => isSound = false);
        while (steps.MoveNext()) { }
        return isSound;
    }

    /// <summary>Pictures are decoded elsewhere and go to the graphics card in parts.</summary>
    public IEnumerator LoadResourceAsync(Component executor, Action? onError) => Read(isAsync: true, onError);

    /// <summary>Frees the pictures, unless somebody else shows them.</summary>
    public void UnloadTexture()
    {
        if (loader is not { Readers: > 1 }) TextureAssets?.ForEach(Unload);
        TextureAssets = null;
    }

    /// <param name="unloadABResource">On: what was loaded from it goes too, once nobody else has it.</param>
    public void UnloadBundle(bool unloadABResource)
    {
        if (loader is not null) AssetManager.Leave(loader, unloadABResource);
        loader = null;
    }

    public void Destroy()
    {
        (BuildData, SkeletonData, AdditionalAnimationAssets) = (null, null, null);
        UnloadTexture();
        UnloadBundle(unloadABResource: true);
    }

    /// <summary>Frees an atlas with its pictures, for everybody who has it.</summary>
    internal static void Unload(SpriteAtlas atlas)
    {
        foreach (Texture picture in PicturesOf(atlas)) picture.Destroy();
        atlas.Destroy();
    }

    private static IEnumerable<Texture> PicturesOf(SpriteAtlas atlas) => atlas.Sprites.Select(static sprite => sprite.Texture).Distinct();

    /// <summary>One that cannot be opened is forgotten, and the next wish tries anew.</summary>
    private bool IsBundleOpen(string error)
    {
        if (loader is { AssetBundleLoadState: not LoadState.Error }) return true;
        LogUtility.LogError(error, BundleName);
        UnloadBundle(unloadABResource: true);
        return false;
    }

    private void Enter(AssetBundleLoader? opened)
    {
        loader = opened;
        if (opened is not null) AssetManager.Enter(opened);
    }

    private IEnumerator Read(bool isAsync, Action? onError)
    {
        if (BuildData is not null) yield break;
        TextAsset? record = null;
        yield return Load<TextAsset>("BuildData", isAsync, it => record = it);
        BuildData = ReadRecord(record);
        if (BuildData is null)
        {
            Fail("[CharacterCacheData]BuildData is null:{0}");
            yield break;
        }

        if (!string.IsNullOrEmpty(BuildData.SkeletonName))
        {
            yield return Load<SkeletonDataAsset>(BuildData.SkeletonName, isAsync, it => SkeletonData = it);
            if (SkeletonData is null)
            {
                Fail("[CharacterCacheData] Skeleton is null {0}.{1}", BuildData.SkeletonName);
                yield break;
            }
        }

        foreach (string name in BuildData.Textures ?? [])
        {
            SpriteAtlas? atlas = null;
            yield return Load<SpriteAtlas>(name, isAsync, it => atlas = it);
            if (atlas is null)
            {
                Fail("[CharacterCacheData] atlasData is null {0}.{1}", name);
                yield break;
            }

            (TextureAssets ??= []).Add(atlas);
            if (!isAsync) continue;
            foreach (Texture picture in PicturesOf(atlas)) yield return GameLoop.Current.Graphics.Upload(picture);
        }

        foreach (string name in BuildData.AdditionalMotions ?? [])
        {
            TextAsset? animation = null;
            yield return Load<TextAsset>(name, isAsync, it => animation = it);
            if (animation is null)
            {
                Fail("[CharacterCacheData] animation is null {0}.{1}", name);
                yield break;
            }

            (AdditionalAnimationAssets ??= []).Add(animation);
            if (!isAsync || SkeletonModelCharacter.BaseModel?.Skeleton?.Data is not { } skeleton) continue;
            Task reading = BackgroundLoads.Do(() => skeleton.Read(animation));
            while (!reading.IsCompleted) yield return null;
        }

        void Fail(string message, string name = "")
        {
            LogUtility.LogError(message, BundleName, name);
            onError?.Invoke();
        }
    }

    /// <returns>What to wait for; none when it has been handed over already.</returns>
    private IEnumerator? Load<T>(string name, bool isAsync, Action<T?> take) where T : class
    {
        if (!isAsync || loader is not { } from)
        {
            take(loader?.LoadResource<T>(name));
            return null;
        }

        from.LoadResourceAsync<T>(name, take);
        return from.WaitForLoadedResource();
    }

    private static SkeletonBuildData? ReadRecord(TextAsset? record)
    {
        try
        {
            return record?.Read<SkeletonBuildData>();
        }
        catch (JsonException)
        {
            return null; // As if it were missing: the line in the log names the bundle.
        }
    }
}
