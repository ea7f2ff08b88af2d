namespace Velmo;

/// <summary>One thing to get for ceiling items.</summary>
[MessagePackObject(true)]
public sealed class MasterGachaCeilExchange
{
    public int id;
    public int gachaCeilExchangeSummaryId;
    public int seq;
    public int resourceBoxId;
    public int exchangeLimit;
    public MasterGachaCeilExchangeCost? gachaCeilExchangeCost;
}
