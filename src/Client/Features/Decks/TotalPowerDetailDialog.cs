/*
 * Lists the total power of a deck and the four parts that add up to it. ViewData.Of collects the
 * parts, and Initialize writes them as whole numbers with digit grouping. DeckView and the change
 * dialog use the same ViewData, so their totals follow one formula.
 */
namespace Velmo;

/// <summary>What the power of a deck is made of.</summary>
public sealed class TotalPowerDetailDialog : Common1ButtonDialog
{
    [Part] private readonly CustomText finalTotalPowerText = null!;
    [Part] private readonly CustomText cardBaseTotalPowerText = null!;
    [Part] private readonly CustomText areaItemBonusText = null!;
    [Part] private readonly CustomText sorelRankBonusText = null!;
    [Part] private readonly CustomText awardBonusText = null!;

    public void Initialize(ViewData data)
    {
        finalTotalPowerText.Content = $"{data.GetFinalTotalPower():N0}";
        cardBaseTotalPowerText.Content = $"{data.CardBaseTotalPower:N0}";
        areaItemBonusText.Content = $"{data.AreaItemBonus:N0}";
        sorelRankBonusText.Content = $"{data.SorelRankBonus:N0}";
        awardBonusText.Content = $"{data.AwardBonus:N0}";
    }

    /// <param name="SorelRankBonus">What the ranks of the characters add.</param>
    /// <param name="AwardBonus">What the player's titles add.</param>
    public readonly record struct ViewData(int CardBaseTotalPower, int AreaItemBonus, int SorelRankBonus, int AwardBonus)
    {
        /// <summary>
        /// Three parts come from the deck, the award bonus from HonorUtility without regard to the
        /// deck. The result holds plain numbers and does not follow later changes.
        /// </summary>
        public static ViewData Of(DeckView.DeckData deck) =>
            new(deck.GetTotalPower(), deck.GetAreaItemPower(), deck.GetCharacterRankBonusPower(), HonorUtility.GetTotalPowerBuff());

        /// <summary>
        /// For example, 100000 + 20000 + 5000 + 300 gives 125300.
        /// </summary>
        public int GetFinalTotalPower() => CardBaseTotalPower + AreaItemBonus + SorelRankBonus + AwardBonus;
    }
}
