namespace Velmo;

/// <summary>Items held that refill the live boost.</summary>
[MessagePackObject(true)]
public sealed class UserBoostItem
{
    public long userId;
    public int boostItemId;
    public int quantity;
}
