namespace Velmo;

/// <summary>What the live shows comes from its bundles. What is missing is named in the log, and the live goes on without it.</summary>
internal static class LiveAssets
{
    public static Template? LoadTemplate(string bundleName, string name) => Load<Template>(bundleName, name);

    /// <summary>It travels to the graphics card while there is time.</summary>
    public static Sprite? LoadPicture(string bundleName, string name)
    {
        if (Load<Texture>(bundleName, name) is not { } picture) return null;
        GameLoop.Current.Graphics.Upload(picture);
        return new Sprite(picture);
    }

    private static T? Load<T>(string bundleName, string name) where T : class
    {
        T? asset = AssetBundleUtility.LoadAsset<T>(bundleName, name);
        if (asset is null) LogUtility.LogWarning("The live has no \"{0}\" in {1}", name, bundleName);
        return asset;
    }
}
