namespace Velmo;

/// <summary>What news are about.</summary>
public enum TagType
{
    NONE = 0,
    NEWS = 1,
    CAMPAIGN = 2,
    BUG = 3,
    EVENT = 4,
    GACHA = 5,
    MUSIC = 6,
    UPDATE = 7,
}
