namespace Velmo;

/// <summary>The stall at the harbour, before the town.</summary>
public sealed class AreaShopPage : TownPage
{
    protected override MenuScreenType Screen => MenuScreenType.AreaShop;

    protected override int Area => 1;

    protected override void OpenScreen() => ScreenLayerAreaShopBase.Open(ShopOffers.FindShop(MasterShop.TYPE_NORMAL), Vector3.Zero);
}
