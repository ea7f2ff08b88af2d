namespace Velmo;

/// <summary>The rarities of cards.</summary>
public enum CardRarityType
{
    Undefined = 0,
    Rare1 = 1,
    Rare2 = 2,
    Rare3 = 3,
    Rare4 = 4,
}
