namespace Velmo;

/// <summary>What a way to draw promises.</summary>
public enum GachaBehaviorEnum
{
    normal = 0,
    over_rarity_3_once = 1,
    once_a_day = 2,
    over_rarity_4_once = 3,
}
