namespace Velmo;

/// <summary>Special training from the question to the result, wherever it begins.</summary>
public static class SpecialTraining
{
    private static ScreenManager Manager => ScreenManager.Instance;

    /// <param name="onTrained">Called when the show has ended, so that what lies below it can show the card as it is now.</param>
    public static void Ask(int cardId, Action onTrained)
    {
        SpecialTrainingConfirmDialog? dialog = null;
        dialog = Manager.Show2ButtonDialog<SpecialTrainingConfirmDialog>(() => Play(dialog!.CardInfo!, onTrained), () => dialog!.CardInfo?.Pictures?.Release());
        dialog?.Setup(cardId);
    }

    private static void Play(SpecialTrainingCardInfo card, Action onTrained)
    {
        card.UserCard = UserDataManager.Instance.GetCard(card.CardId) ?? card.UserCard;
        // The result shall not open with an empty frame.
        CardCutOut.Prepare(new CardDetailViewDataBase(card.UserCard));
        Show(MenuScreenType.NewSpecialTrainingAnimation, card, () =>
        {
            Show(MenuScreenType.SpecialTrainingResult, card, null);
            onTrained();
        });
    }

    private static void Show(MenuScreenType type, SpecialTrainingCardInfo card, Action? onFinished)
    {
        Manager.AddScreen(type);
        Manager.GetLayerComponent<ISpecialTrainingScreen>(type)!.Setup(card, onFinished);
    }
}
