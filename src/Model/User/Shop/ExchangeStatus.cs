namespace Velmo;

/// <summary>Whether an exchange is open.</summary>
public enum ExchangeStatus
{
    exchangeable = 0,
    out_period = 1,
    not_exchangeable = 2,
}
