namespace Velmo;

/// <summary>The attributes of cards.</summary>
public enum CardAttributeType
{
    undefined = 0,
    cute = 1,
    cool = 2,
    pure = 3,
    happy = 4,
    mysterious = 5,
    any = 6,
}
