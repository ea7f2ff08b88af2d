namespace Velmo;

/// <summary>A place among the avatar's favourite motions.</summary>
[MessagePackObject(true)]
public sealed class UserAvatarMotionFavorite
{
    public int avatarMotionId;

    /// <summary>Counted from 0.</summary>
    public int num;
}
