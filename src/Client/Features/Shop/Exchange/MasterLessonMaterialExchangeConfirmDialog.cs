/*
 * Shows what an exchange gives, what it costs and how many heart pieces the player has, and
 * enables the positive button only when they suffice. The caller supplies the action for
 * confirmation.
 */
namespace Velmo;

/// <summary>Asks before something is exchanged.</summary>
public sealed class MasterLessonMaterialExchangeConfirmDialog : Common2ButtonDialog
{
    [Part] private readonly RectTransform exchangeItemThumbnailRoot = null!;
    [Part] private readonly CustomText exchangeItemName = null!;
    [Part] private readonly CustomText costText = null!;
    [Part] private readonly CustomText totalCostText = null!;

    public void Setup(ExchangeShopCell.ViewData offer)
    {
        if (offer.Box is not { details.Length: > 0 } box) return;
        exchangeItemName.Content = TextMarkup.Escape(UserResourceFactory.CreateThumbnails(box, exchangeItemThumbnailRoot, UIPartsThumbnail.Size.L));
        // Only the first cost counts. An offer without costs gives 0, which selects the gift
        // message and passes the check on the button with nothing owned.
        int cost = offer.Master.costs is [var first, ..] ? first.quantity : 0;
        int owned = UserResourceFactory.GetHaveQuantity(MasterMaterial.HEART_PIECE, UserResource.RESOURCE_TYPE_MATERIAL);
        MessageBodyText!.SetWordingText(cost == 0 ? "MSG_MASTER_LESSON_MATERIAL_GIFT" : "MSG_MASTER_LESSON_MATERIAL_EXCHANGE_CONFIRM", cost);
        costText.Content = $"{cost:N0}";
        totalCostText.Content = $"{owned:N0}";
        positiveButton.Enabled = owned >= cost;
    }
}
