namespace Velmo;

/// <summary>The areas of the world as the player finds them.</summary>
[MessagePackObject(true)]
public sealed class UserAreaList
{
    public UserArea[]? userAreas;
}
