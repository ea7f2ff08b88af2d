namespace Velmo;

/// <summary>Whether something keeps to the cells of an area or stands where it was put.</summary>
public enum AreaPositionType
{
    Grid = 0,
    Direct = 1,
}
