namespace Velmo;

/// <summary>Whether a costume can be bought or worn.</summary>
public enum CostumeStatus
{
    forbidden = 0,
    sale = 1,
    available = 2,
}
