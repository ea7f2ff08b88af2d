namespace Velmo;

/// <summary>A light of the shop beside the hall is about to be bought.</summary>
public sealed class VirtualShopPurchasePage() : AvatarDrawerPage(MenuScreenType.VirtualLiveShop, tab: 1, kind: 0, thing: 1, decides: true);
