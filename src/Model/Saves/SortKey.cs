namespace Velmo;

/// <summary>What a card list can be sorted by.</summary>
public enum SortKey
{
    Get = 0,
    TotalPower = 1,
    Rarity = 2,
    Level = 3,
    SkillLevel = 4,
    MasterRank = 5,
}
