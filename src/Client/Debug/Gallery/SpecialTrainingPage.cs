/*
 * Adds the screen that a subclass names in Screen and hands it a card through
 * ISpecialTrainingScreen, which the layer of that screen must implement.
 */
namespace Velmo;

/// <summary>A screen that shows the special training of a card.</summary>
public abstract class SpecialTrainingPage : MenuPage
{
    protected abstract MenuScreenType Screen { get; }

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager manager = ScreenManager.Instance;
        // True comes first in descending order, so a trained card is preferred; without one, the
        // first card serves.
        UserCard card = UserDataManager.Instance.CardMap!.Values.OrderByDescending(static it => it.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE).First();
        manager.AddScreen(Screen);
        manager.GetLayerComponent<ISpecialTrainingScreen>(Screen)!.Setup(
            new SpecialTrainingCardInfo { CardId = card.cardId, UserCard = card, MasterCard = MasterDataManager.Instance.GetMasterCard(card.cardId)! }, null);
    }
}
