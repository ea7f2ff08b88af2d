/*
 * Looks up the shop of type TYPE_MUSIC_VOCAL and opens its screen once the menu is ready.
 */
namespace Velmo;

/// <summary>The shop of other voices.</summary>
public sealed class AnotherVocalShopPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => ScreenLayerAreaShopBase.Open(ShopOffers.FindShop(MasterShop.TYPE_MUSIC_VOCAL), Vector3.Zero);
}
