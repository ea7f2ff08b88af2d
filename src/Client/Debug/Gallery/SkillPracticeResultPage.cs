namespace Velmo;

/// <summary>A card whose skill has come from the first level to the present one.</summary>
public sealed class SkillPracticeResultPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager manager = ScreenManager.Instance;
        UserCard card = UserDataManager.Instance.GetCard(3) ?? UserDataManager.Instance.CardMap!.Values.First();
        manager.AddScreen(MenuScreenType.SkillPracticeResult);
        manager.GetLayerComponent<ScreenLayerSkillPracticeResult>(MenuScreenType.SkillPracticeResult)!.SetData(new(card.cardId, 0, Math.Max(100, card.totalSkillExp), null));
    }
}
