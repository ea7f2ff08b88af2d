namespace Velmo;

/// <summary>Five people, each with a song to choose.</summary>
public sealed class MultiLiveMusicSelectPage() : PartyPage(MenuScreenType.MultiLiveMusicSelect);
