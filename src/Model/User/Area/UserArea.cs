namespace Velmo;

/// <summary>An area of the world as the player finds it.</summary>
[MessagePackObject(true)]
public sealed class UserArea
{
    public int areaId;
    public UserActionSet[]? actionSets;
    public UserAreaItem[]? areaItems;
    public UserAreaStatus? userAreaStatus;
}
