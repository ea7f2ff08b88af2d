namespace Velmo;

/// <summary>The stamp shop of the town.</summary>
public sealed class StampShopPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => ScreenLayerAreaShopBase.Open(ShopOffers.FindShop(MasterShop.TYPE_STAMP), Vector3.Zero);
}
