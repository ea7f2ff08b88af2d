namespace Velmo;

/// <summary>A catalogue of the building side: bundles by group, then by name.</summary>
[MessagePackObject(true)]
public sealed class EditorAssetBundleInfo
{
    public string? version;

    public Dictionary<string, Dictionary<string, AssetBundleElement>>? bundles;

    public EditorAssetBundleInfo() => bundles = [];

    [SerializationConstructor]
    public EditorAssetBundleInfo(Dictionary<string, Dictionary<string, AssetBundleElement>>? bundles) => this.bundles = bundles;
}
