namespace Velmo;

/// <summary>A card that a draw features.</summary>
[MessagePackObject(true)]
public sealed class MasterGachaPickup
{
    public const string GACHA_PICKUP_TYPE_NORMAL = "normal";

    public int id;
    public int gachaId;
    public int cardId;
    public string? gachaPickupType;
}
