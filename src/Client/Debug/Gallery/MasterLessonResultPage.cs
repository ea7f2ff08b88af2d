/*
 * Adds the result layer and gives it a card with the rank below its present one.
 */
namespace Velmo;

/// <summary>The lesson that has lifted a card to its present rank.</summary>
public sealed class MasterLessonResultPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager manager = ScreenManager.Instance;
        // First throws if the player owns no card at all.
        UserCard card = UserDataManager.Instance.GetCard(4) ?? UserDataManager.Instance.CardMap!.Values.First();
        manager.AddScreen(MenuScreenType.MasterLessonResult);
        // Rank 2 gives 1, and rank 0 stays 0.
        manager.GetLayerComponent<ScreenLayerMasterLessonResult>(MenuScreenType.MasterLessonResult)!.SetData(new(card.cardId, Math.Max(0, card.masterRank - 1), null));
    }
}
