namespace Velmo;

/// <summary>Where a title is worn.</summary>
public enum HonorSlot
{
    none = 0,
    main = 1,
    sub1 = 2,
    sub2 = 3,
}
