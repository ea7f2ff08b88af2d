namespace Velmo;

/// <summary>What happens when something in an area is tapped.</summary>
public enum AreaObjectRoleType
{
    None = 0,
    AreaChange = 1,
    Shop = 2,
    Character = 3,
    AreaItem = 4,
    StaticItem = 5,
}
