/*
 * Works out which bundle and prefab an area's template comes from; id 7 without a bundle name in
 * the master data asks GetAreaName for "area7".
 */
using System.Globalization;

namespace Velmo;

/// <summary>The template of an area.</summary>
public sealed class AreaCacheData() : TemplateCacheData("AreaResourceCahce", "LoadAssetBundleAsync")
{
    public Template? AreaPrefab => Prefab;

    public override void Init(int id)
    {
        string name = MasterDataManager.Instance.GetMasterArea(id)?.assetbundleName ?? "";
        (BundleName, PrefabName) = (AssetBundleNames.GetAreaName(name.Length > 0 ? name : $"area{id.ToString(CultureInfo.InvariantCulture)}"), name);
    }
}
