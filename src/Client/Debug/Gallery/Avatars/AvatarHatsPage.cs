namespace Velmo;

/// <summary>Something for the head is tried on.</summary>
public sealed class AvatarHatsPage() : AvatarDrawerPage(MenuScreenType.VirtualLiveSetting, tab: 1, kind: 2, thing: 3);
