namespace Velmo;

/// <summary>An accessory that the player's avatar can use.</summary>
[MessagePackObject(true)]
public sealed class UserAvatarAccessory
{
    public int avatarAccessoryId;
}
