namespace Velmo;

/// <summary>The stall at the harbour.</summary>
public sealed class AreaShopPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager manager = ScreenManager.Instance;
        manager.AddScreen(MenuScreenType.Area);
        manager.HideBackground();
        ScreenLayerAreaShopBase.Open(ShopOffers.FindShop(MasterShop.TYPE_NORMAL), Vector3.Zero);
    }
}
