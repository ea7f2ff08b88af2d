/*
 * Builds the rates page: the rarity chances first, then a heading and card rows for each rarity
 * that has cards, and a note at the end.
 */
using System.Collections;

namespace Velmo;

/// <summary>The chance of each rarity, then that of each card.</summary>
public sealed class GachaProvisionRateContent : GachaContentBase
{
    private const int RowsInAFrame = 12;

    private static readonly CardRarityType[] Rarities = [CardRarityType.Rare4, CardRarityType.Rare3, CardRarityType.Rare2];

    [Part] private readonly GachaRarityRate gachaRarityRate = null!;
    [Part] private readonly SceneObject content = null!;

    protected override IEnumerator Build(MasterGacha gacha)
    {
        gachaRarityRate.Setup(gacha);
        // The rarity is written into the draw's own details, as the grouping below relies on it; a
        // card that does not exist gets 0.
        foreach (MasterGachaDetail detail in gacha.gachaDetails ?? []) detail.Rarity = MasterDataManager.Instance.GetMasterCard(detail.cardId)?.rarity ?? 0;
        foreach (int rarity in Rarities.Select(static it => (int)it))
        {
            MasterGachaDetail[] details = [.. (gacha.gachaDetails ?? []).Where(detail => detail.Rarity == rarity)];
            if (details.Length == 0) continue;
            Make<GachaMemberRateTopCell>(content).Setup(rarity);
            int sum = gacha.GetGachaRarityWeightSum(gacha.id, rarity);
            for (int i = 0; i < details.Length; i++)
            {
                // Pauses before the rows with index 11, 23 and so on, so the heading and 11 cards
                // share the first stretch. The count starts again with each rarity.
                if (i % RowsInAFrame == RowsInAFrame - 1) yield return null;
                Make<GachaMemberRateCell>(content).Setup(details[i].cardId, details[i].weight, sum, gacha.GetRarityRate(rarity));
            }
        }

        Make<GachaMemberRateWordCell>(content);
    }
}
