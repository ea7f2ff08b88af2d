namespace Velmo;

/// <summary>Another coat is tried on.</summary>
public sealed class AvatarClothesPage() : AvatarDrawerPage(MenuScreenType.VirtualLiveSetting, tab: 1, kind: 1, thing: 4);
