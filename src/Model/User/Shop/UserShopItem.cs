namespace Velmo;

/// <summary>Whether the player can buy a shop's item.</summary>
[MessagePackObject(true)]
public sealed class UserShopItem
{
    public const string STATUS_SALE = "sale";
    public const string STATUS_FORBIDDEN = "forbidden";
    public const string STATUS_SOLD_OUT = "sold_out";

    public int shopItemId;
    public int level;
    public string? status;
}
