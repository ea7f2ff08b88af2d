/*
 * Fills one row of the rates list with a card's attribute, names and chance, which ChanceOf works
 * out from the weights.
 */
using System.Globalization;

namespace Velmo;

/// <summary>A card and its chance.</summary>
public sealed class GachaMemberRateCell : Component
{
    private const int Decimals = 3;

    [Part] private readonly UIPartsAttributeIcon attribute = null!;
    [Part] private readonly CustomText situationName = null!;
    [Part] private readonly CustomText name = null!;
    [Part] private readonly SceneObject omake = null!;
    [Part] private readonly CustomText rate = null!;

    /// <summary>In percent: of a rarity that comes with this rate, a card has the share of its weight.</summary>
    public static double ChanceOf(float rarityRate, int weightSum, int weight) =>
        Math.Round(rarityRate / ((double)weightSum / weight), Decimals, MidpointRounding.AwayFromZero);

    public void Setup(int cardId, int weight, int weightSum, float rarityRate)
    {
        // The card must exist, as its attribute is read without a check.
        MasterCard card = MasterDataManager.Instance.GetMasterCard(cardId)!;
        attribute.Setup(card.AttributeType);
        situationName.Content = card.prefix ?? "";
        name.Content = MasterDataManager.Instance.GetMasterGameCharacter(card.characterId)?.FullName ?? "";
        // Looks at the first costume entry alone, which must have an id above 0.
        omake.SetActive(MasterDataManager.Instance.GetMasterCardCostume3DList(cardId) is [{ costume3dId: > 0 }, ..]);
        // With a rarity rate of 3, a weight of 10 and a sum of 200, this is 3 / (200 / 10) = 0.15,
        // shown as "0.15%".
        rate.Content = string.Create(CultureInfo.InvariantCulture, $"{ChanceOf(rarityRate, weightSum, weight)}%");
    }
}
