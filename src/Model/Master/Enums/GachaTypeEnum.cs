namespace Velmo;

/// <summary>The kinds of draws. A beginner draw goes away once used.</summary>
public enum GachaTypeEnum
{
    normal = 0,
    cell = 1,
    beginner = 2,
}
