/*
 * Narrows the shop's list to penlights; the base does the rest.
 */
namespace Velmo;

public sealed class VirtualLiveShopPenlightPage : VirtualLiveShopPageBase
{
    protected override IReadOnlyList<AvatarKind> Kinds { get; } = [AvatarKind.Penlight];
}
