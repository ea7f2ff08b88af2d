namespace Velmo;

/// <summary>A lantern over a shop.</summary>
public sealed class AreaIconShop : AreaIconBase, IAreaObjectShop
{
    public override AreaObjectRoleType RoleType => AreaObjectRoleType.Shop;

    public int ShopId { get; set; }

    public void Setup() { }

    /// <summary>Whether it has something that the player has not seen yet.</summary>
    public void UpdateReadHistory() { }
}
