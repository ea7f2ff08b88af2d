namespace Velmo;

/// <summary>The exchanges open to the items of one gacha.</summary>
[MessagePackObject(true)]
public sealed class MasterGachaCeilExchangeSummary
{
    public int id;
    public int gachaId;
    public string? assetbundleName;
    public long startAt;
    public long endAt;
    public MasterGachaCeilExchange[]? gachaCeilExchanges;
}
