namespace Velmo;

/// <summary>The price of an exchange in ceiling items.</summary>
[MessagePackObject(true)]
public sealed class MasterGachaCeilExchangeCost
{
    public int gachaCeilExchangeId;
    public int gachaCeilItemId;
    public int quantity;
}
