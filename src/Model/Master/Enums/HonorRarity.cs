namespace Velmo;

/// <summary>The rarities of honors; each has a frame of its own.</summary>
public enum HonorRarity
{
    low = 0,
    middle = 1,
    high = 2,
    highest = 3,
}
