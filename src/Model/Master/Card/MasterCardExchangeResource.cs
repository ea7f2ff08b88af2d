namespace Velmo;

/// <summary>What giving up a card of a rarity yields.</summary>
[MessagePackObject(true)]
public sealed class MasterCardExchangeResource
{
    public int cardRarity;
    public int seq;
    public int resourceBoxId;
}
