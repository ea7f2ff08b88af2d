namespace Velmo;

/// <summary>One thing to pay in a material exchange.</summary>
[MessagePackObject(true)]
public sealed class MaterialExchangeCost
{
    public int materialExchangeId;
    public int seq;
    public string? resourceType;
    public int resourceId;
    public int quantity;
}
