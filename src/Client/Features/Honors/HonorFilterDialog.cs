namespace Velmo;

/// <summary>Chooses whether titles with a bonus, without one, or both are listed.</summary>
public sealed class HonorFilterDialog : Common2ButtonDialog
{
    [Part] private readonly UIPartsCheckBox bonusOn = null!;
    [Part] private readonly UIPartsCheckBox bonusOff = null!;

    public FilterData Data => new(bonusOn.Check, bonusOff.Check);

    public void Setup(FilterData data) => (bonusOn.Check, bonusOff.Check) = (data.BonusON, data.BonusOFF);

    /// <param name="BonusON">Those with a bonus are shown.</param>
    /// <param name="BonusOFF">Those without one are shown.</param>
    public readonly record struct FilterData(bool BonusON, bool BonusOFF)
    {
        public bool IsFiltering => !BonusON || !BonusOFF;

        public bool Lets(MasterHonor honor) => honor.ExistsBonus ? BonusON : BonusOFF;
    }
}
