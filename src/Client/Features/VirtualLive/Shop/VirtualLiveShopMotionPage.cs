/*
 * Narrows the shop's list to motions; the base does the rest.
 */
namespace Velmo;

public sealed class VirtualLiveShopMotionPage : VirtualLiveShopPageBase
{
    protected override IReadOnlyList<AvatarKind> Kinds { get; } = [AvatarKind.Motion];
}
