namespace Velmo;

/// <summary>A person as a small figure. All are built on one skeleton; each wears pictures of their own and moves in their own way.</summary>
public sealed class SkeletonModelCharacter : SkeletonModel
{
    /// <summary>The name by which <see cref="AssetManager"/> keeps the model that all others are copied from.</summary>
    public const string BaseModelName = "BaseModel";

    /// <summary>None before somebody has made it.</summary>
    public static SkeletonModelCharacter? BaseModel => AssetManager.Instance.GetCacheSceneNode(BaseModelName)?.GetComponent<SkeletonModelCharacter>();

    /// <summary>Makes that model if nobody has yet. The title frees it.</summary>
    /// <returns>Whether there is one now.</returns>
    public static bool MakeBaseModel()
    {
        if (AssetManager.Instance.GetCacheSceneNode(BaseModelName) is not null) return true;
        const string bundle = "area_sd/base_model";
        if (!AssetBundleManager.Instance.ExistsBundleFile(bundle))
        {
            LogUtility.LogError("loadBaseModel is not found. {0}", bundle);
            return false;
        }

        var resource = new CharacterCacheData();
        resource.InitFullName(bundle);
        if (!resource.LoadBundle() || !resource.LoadResource())
        {
            resource.Destroy();
            return false;
        }

        var model = new SceneObject(BaseModelName).AddComponent<SkeletonModelCharacter>();
        model.BuildFromCharacterCacheData(resource, isCacheJson: true);
        AssetManager.Instance.AddCacheSceneNode(BaseModelName, model.SceneObject);
        resource.UnloadTexture();
        resource.UnloadBundle(unloadABResource: false);
        return true;
    }

    /// <summary>Builds somebody from a skeleton of their own.</summary>
    /// <param name="isCacheJson">Keeps the file in memory: copies can then wear other pictures.</param>
    public void BuildFromCharacterCacheData(CharacterCacheData charaAsset, bool isCacheJson)
    {
        SkeletonDataAsset = charaAsset.SkeletonData;
        if (SkeletonDataAsset is null) return;
        SkeletonDataAsset.IsCacheJson = isCacheJson;
        foreach ((int i, SpriteAtlas atlas) in (charaAsset.TextureAssets ?? []).Index()) AttachTexture(i, atlas);
        charaAsset.AdditionalAnimationAssets?.ForEach(AddAnimationData);
        BuildFinalize();
        Transform.LocalScale = new Vector3(SCALE_RATIO, 1);
    }

    /// <summary>Dresses a copy as somebody else. Whoever it was copied from stays as they are.</summary>
    /// <param name="scaleRatio">Does not count: every figure gets the same scale.</param>
    public void BuildTextureFromCharacterCacheData(CharacterCacheData boneCharaAsset, Vector2 scaleRatio)
    {
        SkeletonDataAsset = SkeletonDataAsset?.Copy();
        foreach ((int i, SpriteAtlas atlas) in (boneCharaAsset.TextureAssets ?? []).Index()) ReplaceTexture(i, atlas);
        boneCharaAsset.AdditionalAnimationAssets?.ForEach(AddAnimationData);
        BuildFinalize();
        Transform.LocalScale = new Vector3(SCALE_RATIO, 1);
    }

    /// <summary>A second figure like this one, on the same skeleton and in the same pictures.</summary>
    public SkeletonModelCharacter Duplicate(string name, SceneObject? parent)
    {
        var copy = new SceneObject(name, parent).AddComponent<SkeletonModelCharacter>();
        copy.SkeletonDataAsset = SkeletonDataAsset;
        (copy.PixcelSize, copy.BaseColor, copy.MultiplicationColor) = (PixcelSize, BaseColor, MultiplicationColor);
        (copy.SortingOrder, copy.OrderInLayerOffset, copy.SortingLayerName) = (SortingOrder, OrderInLayerOffset, SortingLayerName);
        copy.Transform.LocalScale = Transform.LocalScale;
        copy.SceneObject.SetLayer(SceneObject.Layer);
        copy.BuildFinalize();
        return copy;
    }
}
