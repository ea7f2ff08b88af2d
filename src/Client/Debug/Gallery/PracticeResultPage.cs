/*
 * Adds the practice result screen and feeds it experience computed from a card, with no practice
 * taking place.
 */
namespace Velmo;

/// <summary>A card that has gained five levels.</summary>
public sealed class PracticeResultPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager manager = ScreenManager.Instance;
        UserCard card = UserDataManager.Instance.GetCard(3) ?? UserDataManager.Instance.CardMap!.Values.First();
        // Math.Max keeps the level at 1 or more: a card at level 3 starts from 1, not from -2.
        int before = CardUtility.GetNeedsCardLvUpExp(Math.Max(1, card.level - 5));
        manager.AddScreen(MenuScreenType.PracticeResult);
        manager.GetLayerComponent<ScreenLayerPracticeResult>(MenuScreenType.PracticeResult)!
            .SetData(new(card.cardId, before, Math.Max(before + 100, card.totalExp), null));
    }
}
