namespace Velmo;

/// <summary>What the player's avatar wears; none for nothing.</summary>
[MessagePackObject(true)]
public sealed class UserAvatar
{
    public int? avatarCostumeId;
    public int? avatarAccessoryId;
    public int? avatarSkinColorId;
    public int? avatarCoordinateId;
}
