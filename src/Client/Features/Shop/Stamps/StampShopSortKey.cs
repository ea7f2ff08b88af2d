namespace Velmo;

/// <summary>What stamps are ordered by. The toggles stand in this order.</summary>
public enum StampShopSortKey
{
    Default = 0,
    Newest = 1,
}
