namespace Velmo;

/// <summary>Whether the player can still exchange a virtual shop's item.</summary>
[MessagePackObject(true)]
public sealed class UserVirtualShopItem
{
    public const string STATUS_SALE = "sale";
    public const string STATUS_SOLD_OUT = "sold_out";

    public int virtualShopId;
    public int virtualShopItemId;
    public string? status;
}
