namespace Velmo;

/// <summary>What a concert shop sells.</summary>
public enum VirualShopItemType
{
    skin = 0,
    accessory = 1,
    costume = 2,
    coordinate = 3,
    penlight = 4,
    avatar_motion = 5,
}
