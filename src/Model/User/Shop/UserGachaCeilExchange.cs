using Kt;

namespace Velmo;

/// <summary>How often the player may still exchange what draws have added up to.</summary>
[MessagePackObject(true)]
public sealed class UserGachaCeilExchange
{
    public long userId;
    public int gachaCeilExchangeId;
    public string? exchangeStatus;
    public int exchangeRemaining;

    [IgnoreMember]
    public ExchangeStatus ExchangeStatus => TextUtility.StringToEnum<ExchangeStatus>(exchangeStatus);
}
