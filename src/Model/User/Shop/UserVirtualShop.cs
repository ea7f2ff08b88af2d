namespace Velmo;

/// <summary>A virtual shop's items as the player finds them.</summary>
[MessagePackObject(true)]
public sealed class UserVirtualShop
{
    public int virtualShopId;
    public UserVirtualShopItem[]? userVirtualShopItems;
}
