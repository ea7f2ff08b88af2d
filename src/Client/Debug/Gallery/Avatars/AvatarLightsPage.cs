namespace Velmo;

/// <summary>Another light is tried.</summary>
public sealed class AvatarLightsPage() : AvatarDrawerPage(MenuScreenType.VirtualLiveSetting, tab: 2, kind: 0, thing: 2);
