namespace Velmo;

/// <summary>The template of something that can be bought for the town.</summary>
public sealed class AreaItemCacheData() : TemplateCacheData("AreaItemCacheData", "LoadBundleAsync")
{
    public Template? ItemPrefab => Prefab;

    public int AreaItemId { get; private set; }

    public MasterAreaItem? Master { get; private set; }

    public override void Init(int id)
    {
        (AreaItemId, Master) = (id, MasterDataManager.Instance.GetMasterAreaItem(id));
        PrefabName = Master?.assetbundleName ?? "";
        BundleName = AssetBundleNames.GetAreaItemName(PrefabName);
    }
}
