namespace Velmo;

/// <summary>Spends items that refill the live boost.</summary>
[MessagePackObject(true)]
public sealed class UserBoostItemRequest
{
    public Cost[]? costs;

    /// <summary>How many of one item to use.</summary>
    [MessagePackObject(true)]
    public sealed class Cost
    {
        public int resourceId;
        public string? resourceType;
        public int quantity;
    }
}
