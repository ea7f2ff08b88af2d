namespace Velmo;

/// <summary>By what titles are sorted.</summary>
public enum HonorSortKey
{
    Default = 0,
    Rarity = 1,
    Get = 2,
    Bonus = 3,
}
