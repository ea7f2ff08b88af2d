namespace Velmo;

/// <summary>A catalogue of bundles: the server's of all there are, or the client's of those in its cache.</summary>
[MessagePackObject(true)]
public sealed class AssetBundleInfo
{
    /// <summary>The data version to which the catalogue belongs.</summary>
    public string? version;

    public Dictionary<string, AssetBundleElement>? bundles;

    public AssetBundleInfo() => bundles = [];

    [SerializationConstructor]
    public AssetBundleInfo(Dictionary<string, AssetBundleElement>? bundles) => this.bundles = bundles;
}
