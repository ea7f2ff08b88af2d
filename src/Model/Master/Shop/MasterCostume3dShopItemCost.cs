namespace Velmo;

/// <summary>One part of a costume's price.</summary>
[MessagePackObject(true)]
public sealed class MasterCostume3dShopItemCost
{
    public int id;
    public int costume3dShopItemId;
    public int seq;
    public string? resourceType;
    public int resourceId;
    public int resourceQuantity;
}
