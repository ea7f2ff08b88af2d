namespace Velmo;

/// <summary>The choice of a song for a challenge with the player's favourite.</summary>
public sealed class ChallengeLiveMusicSelectPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => Open(MenuScreenType.ChallengeLiveMusicSelect, 1);
}
