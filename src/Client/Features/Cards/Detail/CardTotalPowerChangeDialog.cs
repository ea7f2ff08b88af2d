/*
 * Fills a one-button dialog with a card's names, thumbnail and change of total power. Setup looks
 * for the user card and the master card first and writes to no part when either is missing, while
 * a missing character only leaves the name empty.
 */
namespace Velmo;

/// <summary>A card has become stronger.</summary>
public sealed class CardTotalPowerChangeDialog : Common1ButtonDialog
{
    [Part] private readonly CustomText prefixText = null!;
    [Part] private readonly CustomText characterNameText = null!;
    [Part] private readonly UIPartsNumberChanger totalPowerNumberChanger = null!;
    [Part] private readonly UIPartsCardThumbnail cardThumbnail = null!;

    public void Setup(CardThumbnailViewDataBase viewData, int beforeTotalPower, int afterTotalPower)
    {
        if (viewData.UserCard is null)
        {
            LogUtility.LogError("UserCardない. cardId.{0}", viewData.CardId);
            return;
        }

        if (viewData.MasterCard is not { } card)
        {
            LogUtility.LogError("MasterCardない. cardId.{0}", viewData.CardId);
            return;
        }

        prefixText.Content = card.prefix ?? "";
        characterNameText.Content = viewData.MasterCharacter?.FullName ?? "";
        cardThumbnail.Setup(viewData, null, null);
        cardThumbnail.Interactable = false;
        // The caller works out both totals, for example 29,250 and 30,000 after a story that
        // brought 750.
        totalPowerNumberChanger.SetUpChangeAfterColorFormat(beforeTotalPower, afterTotalPower);
    }
}
