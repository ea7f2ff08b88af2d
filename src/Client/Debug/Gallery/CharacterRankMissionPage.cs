namespace Velmo;

/// <summary>The rank of a singer for whom rewards wait.</summary>
public sealed class CharacterRankMissionPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => Open(MenuScreenType.CharacterRankMission, 1);
}
