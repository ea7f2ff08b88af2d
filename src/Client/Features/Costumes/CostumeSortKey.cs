namespace Velmo;

/// <summary>What costumes are ordered by. Those that can be worn always come first.</summary>
public enum CostumeSortKey
{
    Default = 0,

    /// <summary>The day on which the player got it.</summary>
    Get = 1,
    Rarity = 2,
}
