namespace Velmo;

/// <summary>The attributes that a card list can be filtered by.</summary>
public enum FilterAttribute
{
    All = 0,
    Attribute1 = 1,
    Attribute2 = 2,
    Attribute3 = 3,
    Attribute4 = 4,
    Attribute5 = 5,
}
