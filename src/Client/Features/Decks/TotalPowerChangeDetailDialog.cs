/*
 * Shows the power of a deck before and after a change, as a total and its four parts. Initialize
 * passes each number field and a selector to the local Show, which reads the same part from both
 * sides.
 */
namespace Velmo;

/// <summary>How a change of a deck changes what its power is made of.</summary>
public sealed class TotalPowerChangeDetailDialog : Common1ButtonDialog
{
    [Part] private readonly UIPartsNumberChanger finalTotalPowerNumberChager = null!;
    [Part] private readonly UIPartsNumberChanger cardBaseTotalPowerNumberChager = null!;
    [Part] private readonly UIPartsNumberChanger areaItemBonusNumberChager = null!;
    [Part] private readonly UIPartsNumberChanger sorelRankBonusNumberChager = null!;
    [Part] private readonly UIPartsNumberChanger awardBonusNumberChager = null!;

    /// <summary>A side that nobody knows yet is none.</summary>
    public void Initialize(TotalPowerDetailDialog.ViewData? before, TotalPowerDetailDialog.ViewData? after)
    {
        Show(finalTotalPowerNumberChager, static data => data.GetFinalTotalPower());
        Show(cardBaseTotalPowerNumberChager, static data => data.CardBaseTotalPower);
        Show(areaItemBonusNumberChager, static data => data.AreaItemBonus);
        Show(sorelRankBonusNumberChager, static data => data.SorelRankBonus);
        Show(awardBonusNumberChager, static data => data.AwardBonus);

        // A missing side is read as default, so its number is 0, and the empty flag tells it from
        // a real 0. With 1000 before and null after, the changer gets 1000, 0 and isEmptyAfter
        // true.
        void Show(UIPartsNumberChanger changer, Func<TotalPowerDetailDialog.ViewData, int> part) => changer.SetUpChangeAfterColorFormat(
            part(before ?? default), part(after ?? default),
            activeEmptyFormat: true, isEmptyBefore: before is null, isEmptyAfter: after is null, addPlusMark: true);
    }
}
