namespace Velmo;

/// <summary>How often the player may still use an exchange of materials.</summary>
[MessagePackObject(true)]
public sealed class UserMaterialExchange
{
    public long userId;
    public int materialExchangeId;
    public int exchangeCount;
    public int totalExchangeCount;
    public long lastExchangedAt;
    public string? exchangeStatus;
    public int exchangeRemaining;
    public long refreshedAt;
}
