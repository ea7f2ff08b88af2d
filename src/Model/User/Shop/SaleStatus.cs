namespace Velmo;

/// <summary>Whether something can be bought.</summary>
public enum SaleStatus
{
    sale = 0,
    forbidden = 1,
    sold_out = 2,
}
