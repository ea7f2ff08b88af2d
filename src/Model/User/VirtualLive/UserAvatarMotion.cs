namespace Velmo;

/// <summary>A motion that the player's avatar can use.</summary>
[MessagePackObject(true)]
public sealed class UserAvatarMotion
{
    public int avatarMotionId;
}
