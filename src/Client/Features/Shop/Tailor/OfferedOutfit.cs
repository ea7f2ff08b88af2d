/*
 * Fills the block that the purchase dialog and the wear dialog share, so both describe an offer in
 * the same way.
 */
namespace Velmo;

/// <summary>What the tailor sews, in which colour and for whom.</summary>
public sealed class OfferedOutfit : Component
{
    [Part] private readonly OutfitThumbnails outfit = null!;
    [Part] private readonly CustomText costumeNameText = null!;
    [Part] private readonly CustomText costumeColorText = null!;
    [Part] private readonly UIPartsCharacterIcon characterIcon = null!;
    [Part] private readonly CustomText characterName = null!;

    public void Setup(CostumeShopColorCell.ViewData offer)
    {
        // The thumbnails take both part ids from the shop item, while the names below come from
        // the main part: the body, or the head when there is no body.
        outfit.Setup(offer.CostumeShopItem.bodyCostume3dId, offer.CostumeShopItem.headCostume3dId);
        (costumeNameText.Content, costumeColorText.Content) = (offer.Costume3DMain.name ?? "", offer.Costume3DMain.colorName ?? "");
        characterIcon.Setup(offer.Character.id, UIPartsCharacterIcon.Size.L);
        characterName.Content = offer.Character.FullName;
    }
}
