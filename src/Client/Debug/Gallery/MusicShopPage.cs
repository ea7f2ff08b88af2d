namespace Velmo;

/// <summary>The record shop of the town.</summary>
public sealed class MusicShopPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => ScreenLayerAreaShopBase.Open(FindShop(MasterShop.TYPE_MUSIC), Vector3.Zero);

    internal static int FindShop(string type) => MasterDataManager.Instance.GetMasterShopMap()!.Values.First(it => it.shopType == type).id;
}
