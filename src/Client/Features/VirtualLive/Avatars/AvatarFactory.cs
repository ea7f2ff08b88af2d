namespace Velmo;

/// <summary>Makes avatars.</summary>
public static class AvatarFactory
{
    private const string Body = "audience";

    private static string BodyBundle => AssetBundleNames.GetVirtualLiveAvatarBundleName("default");

    /// <summary>An avatar that dresses over the next frames. Its body is on the machine already.</summary>
    public static AvatarModel? Create(AvatarModelData modelData, SceneObject? parent, Action? onFinished)
    {
        if (AssetBundleUtility.LoadSceneNode(BodyBundle, Body) is not { } template) return null;
        AvatarModel model = Create(template, parent);
        model.UpdateAvatarAsync(modelData, onFinished).Forget();
        return model;
    }

    /// <summary>An avatar that is dressed. Whatever is missing is fetched.</summary>
    /// <exception cref="InvalidDataException">Something of it cannot be had.</exception>
    public static async Task<AvatarModel> CreateAsync(AvatarModelData modelData, SceneObject? parent)
    {
        await AssetManager.Instance.DownloadAssetBundle(AssetBundleNames.GetVirtualLiveAvatarMotionBundleName(), showDLIndicator: false);
        await AssetManager.Instance.DownloadAssetBundle(BodyBundle, showDLIndicator: false);
        await AssetBundleUtility.ReadAllAsync<Template>(BodyBundle);
        AvatarModel model = Create(await AssetBundleUtility.LoadOrDownloadAsset<Template>(BodyBundle, Body) ?? throw new InvalidDataException("Avatars have no body"), parent);
        await model.UpdateAvatarAsync(modelData, null);
        return model;
    }

    /// <summary>A body alone, for whoever stands far off.</summary>
    public static SceneObject? Create(string bundleName, SceneObject? parent) =>
        AssetBundleUtility.LoadSceneNode(AssetBundleNames.GetVirtualLiveAvatarBundleName(bundleName), Body)?.Create(parent);

    private static AvatarModel Create(Template template, SceneObject? parent)
    {
        var model = template.Create(parent).AddComponent<AvatarModel>();
        model.Setup();
        return model;
    }
}
