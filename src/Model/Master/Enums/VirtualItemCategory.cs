namespace Velmo;

/// <summary>The pages of the item selector in a concert.</summary>
public enum VirtualItemCategory
{
    normal = 0,
    spread = 1,
}
