namespace Velmo;

/// <summary>A costume that the player's avatar can use.</summary>
[MessagePackObject(true)]
public sealed class UserAvatarCostume
{
    public int avatarCostumeId;
}
