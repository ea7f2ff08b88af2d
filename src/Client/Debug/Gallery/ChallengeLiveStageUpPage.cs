namespace Velmo;

/// <summary>A new stage whose badge has another ground than the one before.</summary>
public sealed class ChallengeLiveStageUpPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager manager = ScreenManager.Instance;
        manager.AddScreen(MenuScreenType.ChallengeLiveStageUp);
        manager.GetLayerComponent<ScreenLayerChallengeLiveStageUp>(MenuScreenType.ChallengeLiveStageUp)!
            .SetData(new() { CharacterId = 1, PrevRank = 15, CurrentRank = 16 });
    }
}
