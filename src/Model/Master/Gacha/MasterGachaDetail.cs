namespace Velmo;

/// <summary>A card that can be drawn, with its weight among those of its rarity.</summary>
[MessagePackObject(true)]
public sealed class MasterGachaDetail
{
    public int id;
    public int gachaId;
    public int cardId;
    public int weight;

    /// <summary>The rarity of the card. The screens fill it in before they show chances.</summary>
    [IgnoreMember]
    public int Rarity { get; set; }
}
