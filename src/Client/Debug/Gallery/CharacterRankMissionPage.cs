namespace Velmo;

/// <summary>A singer whom one more point lifts to the next rank. It can be taken.</summary>
public sealed class CharacterRankMissionPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => Open(MenuScreenType.CharacterRankMission, 2);
}
