namespace Velmo;

/// <summary>Trades in surplus copies of cards.</summary>
[MessagePackObject(true)]
public sealed class UserCardExchangeRequest
{
    /// <summary>Each with the copies that remain afterwards.</summary>
    public UserCard[]? userCards;
}
