namespace Velmo;

/// <summary>Begins the cards of a rarity.</summary>
public sealed class GachaMemberRateTopCell : Component
{
    [Part] private readonly CustomText rarityName = null!;

    public void Setup(int rarity) => rarityName.SetWordingText($"WORD_RARITY_MEMBER_{rarity}");
}
