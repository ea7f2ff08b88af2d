namespace Velmo;

/// <summary>A shop's items as the player finds them.</summary>
[MessagePackObject(true)]
public sealed class UserShop
{
    public int shopId;
    public UserShopItem[]? userShopItems;
}
