namespace Velmo;

/// <summary>A shop beside the concerts.</summary>
[MessagePackObject(true)]
public sealed class MasterVirtualShop
{
    public int id;
    public int seq;
    public string? name;
    public MasterVirtualShopItem[]? virtualShopItems;
}
