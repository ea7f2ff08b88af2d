namespace Velmo;

/// <summary>Exchanges what many draws have added up to.</summary>
[MessagePackObject(true)]
public sealed class UserGachaCeilExchangeRequest
{
    public int[]? gachaCeilExchangeIds;
}
