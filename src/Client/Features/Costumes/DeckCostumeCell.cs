/*
 * Shows the head and body that a deck member wears for a card, or two empty frames without a card.
 * CostumeUtility picks the unit: the one fixed by the player, else that of the card, else the
 * character's own.
 */
namespace Velmo;

/// <summary>What a member of a deck wears on the stage.</summary>
public sealed class DeckCostumeCell : Component
{
    [Part] private readonly UIPartsItemThumbnail headCostumeThumbnails = null!;
    [Part] private readonly UIPartsItemThumbnail bodyCostumeThumbnails = null!;
    [Part] private readonly SceneObject headCostumeEmpty = null!;
    [Part] private readonly SceneObject bodyCostumeEmpty = null!;

    public void Setup(bool existCard, MasterGameCharacter? character, MasterCard? card)
    {
        headCostumeEmpty.SetActive(!existCard);
        bodyCostumeEmpty.SetActive(!existCard);
        headCostumeThumbnails.SceneObject.SetActive(existCard);
        bodyCostumeThumbnails.SceneObject.SetActive(existCard);
        if (!existCard || character is null) return;
        // The lookup already falls back to the costume of character 21, so null means that this
        // one is missing as well.
        if (CostumeUtility.GetWearingCostumeFromCard(character, card) is not { } worn)
        {
            LogUtility.LogError("userCharacterLiveCostumeが見つからない. id.{0}", character.id);
            return;
        }

        headCostumeThumbnails.SetUp(UserResource.OfCostume(worn.headCostume3dId));
        bodyCostumeThumbnails.SetUp(UserResource.OfCostume(worn.bodyCostume3dId));
    }
}
