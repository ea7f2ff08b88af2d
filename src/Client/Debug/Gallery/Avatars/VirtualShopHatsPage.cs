namespace Velmo;

/// <summary>A hat of the shop beside the hall is tried on.</summary>
public sealed class VirtualShopHatsPage() : AvatarDrawerPage(MenuScreenType.VirtualLiveShop, tab: 0, kind: 2, thing: 1);
