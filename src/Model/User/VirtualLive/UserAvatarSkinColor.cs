namespace Velmo;

/// <summary>A skin colour that the player's avatar can use.</summary>
[MessagePackObject(true)]
public sealed class UserAvatarSkinColor
{
    public int avatarSkinColorId;
}
