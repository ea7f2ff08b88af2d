namespace Velmo;

/// <summary>When the bundles of the cache were last used. The record is kept, but nobody fills it.</summary>
[MessagePackObject(true)]
public sealed class AssetBundleClientMetaInfo
{
    public Dictionary<string, AssetBundleClientMetaElement>? metaMap;
    public ulong lastCheckDate;
}
