/*
 * Shows picture, name and owned count of the ceiling item that belongs to one draw. Setup picks
 * the item; UpdateInfo reads the count anew from the player data. It also runs on the player
 * data's update event, which is subscribed from creation until destruction.
 */
namespace Velmo;

/// <summary>How many of a draw's ceiling items the player has.</summary>
public sealed class GachaItemExchangeHeaderExtension : HeaderExtensionBase
{
    [Part] private readonly UITextureLoader ceilItemTextureLoader = null!;
    [Part] private readonly CustomText ceilItemNumText = null!;
    [Part] private readonly CustomText ceilItemNameText = null!;
    private MasterGachaCeilItem? masterCeilItem;

    public override string PrefabPath => HeaderExtensionNames.GACHA_ITEM_EXCHANGE_PREFAB_NAME;

    private static UserDataManager Player => UserDataManager.Instance;

    public void Setup(int gachaId)
    {
        masterCeilItem = MasterDataManager.Instance.GetMasterGachaCeilItemByGachaId(gachaId);
        ceilItemTextureLoader.SceneObject.SetActive(masterCeilItem is not null);
        ceilItemNameText.Content = masterCeilItem?.name ?? "";
        // An id of 0 means that there is no draw to show, as when the exchange screen has no tab,
        // so only other ids are logged.
        if (masterCeilItem is not null) ceilItemTextureLoader.Load(AssetBundleNames.GetGachaItemThumbnailName(), masterCeilItem.assetbundleName ?? "");
        else if (gachaId != 0) LogUtility.LogError("MasterGachaCeilItemが見つからない. gachaId.{0}", gachaId);
        UpdateInfo();
    }

    /// <summary>
    /// Without an item, id 0 is looked up; a holding that is not found shows as 0.
    /// </summary>
    public override void UpdateInfo() => ceilItemNumText.Content = $"{Player.GetGachaCeilItem(masterCeilItem?.id ?? 0)?.quantity ?? 0:N0}";

    protected override void OnCreated() => Player.OnUpdateGachaCeilItem += OnUpdateGachaCeilItem;

    protected override void OnDestroyed()
    {
        // Asked first, so that teardown does not reach for player data that is already gone.
        if (UserDataManager.ExistsInstance) Player.OnUpdateGachaCeilItem -= OnUpdateGachaCeilItem;
    }

    private void OnUpdateGachaCeilItem(UserGachaCeilItem[] items) => UpdateInfo();
}
