namespace Velmo;

/// <summary>The tailor's shop, with a guest of all units.</summary>
public sealed class CostumeShopPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => Open(MenuScreenType.CostumeShop, 21);
}
