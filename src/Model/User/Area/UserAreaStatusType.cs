namespace Velmo;

/// <summary>Whether an area is open.</summary>
public enum UserAreaStatusType
{
    undefined = 0,
    unreleased = 1,
    released = 2,
}
