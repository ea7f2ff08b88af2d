namespace Velmo;

/// <summary>The record shop of the town.</summary>
public sealed class MusicShopPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => ScreenLayerAreaShopBase.Open(ShopOffers.FindShop(MasterShop.TYPE_MUSIC), Vector3.Zero);
}
