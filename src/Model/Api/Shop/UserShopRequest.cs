namespace Velmo;

/// <summary>What to buy and where. It becomes a part of the address, never a body.</summary>
public sealed class UserShopRequest(int shopId, int shopItemId)
{
    public readonly int shopId = shopId;
    public readonly int shopItemId = shopItemId;
}
