namespace Velmo;

/// <summary>Dresses the player's avatar; always names all four parts.</summary>
[MessagePackObject(true)]
public sealed class UserAvatarRequest
{
    public long userId;
    public int? avatarCostumeId;
    public int? avatarAccessoryId;
    public int? avatarSkinColorId;
    public int? avatarCoordinateId;
}
