/*
 * Shows the thumbnails and name of the goods just received. A card in an expanding box gets a
 * two-line name, a taller window and a lower text; everything else keeps the base layout.
 */
namespace Velmo;

/// <summary>What the player got in exchange.</summary>
public sealed class MaterialExchangeResultDialog : Common1ButtonDialog
{
    private const float WINDOW_HEIGHT_BASE = 550, ITEMNAME_POS_Y_BASE = -71;

    /// <summary>The name of a card takes two lines.</summary>
    private const float WINDOW_HEIGHT_CARD = 626, ITEMNAME_POS_Y_CARD = -85;

    [Part] private readonly RectTransform thumbnailRoot = null!;
    [Part] private readonly CustomText itemText = null!;

    public void Setup(MasterResourceBox? box)
    {
        if (box is not { details: [.., var last] }) return;
        string name = UserResourceFactory.CreateThumbnails(box, thumbnailRoot, UIPartsThumbnail.Size.L);
        // Null stands for "not a card" and steers the text, its position and the window height
        // below, so the three stay in step.
        string? card = box.resourceBoxType == MasterResourceBox.VIEW_TYPE_EXPAND ? NameOfCard(last) : null;
        itemText.Content = TextMarkup.Escape(card ?? name);
        itemText.RectTransform.AnchoredPosition = new Vector2(0, card is null ? ITEMNAME_POS_Y_BASE : ITEMNAME_POS_Y_CARD);
        ChangeWindowSize(1120, card is null ? WINDOW_HEIGHT_BASE : WINDOW_HEIGHT_CARD, 0, 0);
    }

    /// <summary>
    /// Gives null if the detail is no card or if its card or character is not in the master data;
    /// Setup then falls back to the name from CreateThumbnails.
    /// </summary>
    private static string? NameOfCard(ResourceBoxDetail detail) =>
        detail.resourceType == UserResource.RESOURCE_TYPE_CARD
        && MasterDataManager.Instance.GetMasterCard(detail.resourceId) is { } card
        && MasterDataManager.Instance.GetMasterGameCharacter(card.characterId) is { } singer
            ? $"{card.prefix}\n{singer.FullName}"
            : null;
}
