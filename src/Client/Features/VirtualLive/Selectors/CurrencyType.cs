namespace Velmo;

/// <summary>What thrown things are paid with.</summary>
public enum CurrencyType
{
    Jewel = 0,
    VirtualCoin = 1,
}
