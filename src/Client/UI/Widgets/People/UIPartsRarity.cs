/*
 * Switches on as many star images as the card's rarity says, and gives them all the same sprite.
 */
namespace Velmo.UI;

/// <summary>The stars of a card.</summary>
public sealed class UIPartsRarity : Component
{
    [Part] private readonly CustomImage[] rarities = null!;

    public void SetUp(int cardId)
    {
        MasterCard? card = MasterDataManager.Instance.GetMasterCard(cardId);
        if (card is null) LogUtility.LogError("The master data have no card {0}", cardId);
        string sprite = card?.RarityType == CardRarityType.Rare4 ? "icon_rarity_4" : "icon_rarity";
        for (int i = 0; i < rarities.Length; i++)
        {
            // Rarity 3 shows indices 0 to 2. Without a card the comparison with null is false, so
            // no star shows.
            rarities[i].SceneObject.SetActive(i < card?.rarity);
            rarities[i].SpriteName = sprite;
        }
    }
}
