/*
 * Gathers the shader collections that the show needs and compiles each one once.
 * PreloadShadersInLive walks LiveCollections, which loads from bundles and from the resources, and
 * hands each entry to WarmUpWhenNotLoaded.
 */
namespace Velmo;

/// <summary>Compiles shaders while there is time: a frame that met a new one would be late.</summary>
public static class ShaderPreloader
{
    private const string BuiltIn = "Live";

    internal static IEnumerable<ShaderVariantCollection?> LiveCollections
    {
        get
        {
            // A collection that cannot be loaded may stand here as null, which WarmUpWhenNotLoaded
            // passes over.
            ShaderVariantCollection?[] bundled = Array.ConvertAll(["live", "common", "unlit", "particles", "sandbox"], GetAssetBundleShaderVariantCollection);
            // The built-in collection goes in fifth, after the first four bundles and before
            // "sandbox", and PreloadShadersInLive warms them in this order.
            return [.. bundled[..4], GetResourcesShaderVariantCollection(BuiltIn), bundled[4]];
        }
    }

    public static ShaderVariantCollection? GetAssetBundleShaderVariantCollection(string bundleName) =>
        AssetBundleUtility.LoadAsset<ShaderVariantCollection>(AssetBundleNames.GetShaderGroupName(bundleName), bundleName);

    public static ShaderVariantCollection? GetResourcesShaderVariantCollection(string resourceName) =>
        Resources.Load<ShaderVariantCollection>($"ShaderVariantCollection/{resourceName}");

    public static void WarmUpWhenNotLoaded(ShaderVariantCollection? collection)
    {
        // The pattern fails for null as well as for a collection already warm, so calling again
        // costs no second compilation.
        if (collection is { IsWarmedUp: false }) collection.WarmUp();
    }

    /// <summary>Everything that lives and shows draw with.</summary>
    public static void PreloadShadersInLive()
    {
        foreach (ShaderVariantCollection? collection in LiveCollections) WarmUpWhenNotLoaded(collection);
    }
}
