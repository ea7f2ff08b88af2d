namespace Velmo;

/// <summary>One part of a price.</summary>
[MessagePackObject(true)]
public sealed class MasterShopItemCost
{
    public int shopItemId;
    public int seq;
    public UserResource? cost;
}
