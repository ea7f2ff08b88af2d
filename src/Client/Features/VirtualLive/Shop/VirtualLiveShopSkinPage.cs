/*
 * Narrows the shop's list to coordinates, costumes and accessories.
 */
namespace Velmo;

public sealed class VirtualLiveShopSkinPage : VirtualLiveShopPageBase
{
    protected override IReadOnlyList<AvatarKind> Kinds { get; } = [AvatarKind.Coordinate, AvatarKind.Costume, AvatarKind.Accessory];
}
