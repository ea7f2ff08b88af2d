namespace Velmo;

/// <summary>A whole outfit that the player's avatar can use.</summary>
[MessagePackObject(true)]
public sealed class UserAvatarCoordinate
{
    public int avatarCoordinateId;
}
