/*
 * Lets the player choose with a slider how many boosts a live uses, and stores the choice on OK.
 * Each move of the slider reaches UpdateComsumptionNum, which holds the count and shows its reward
 * rate; the settings stay untouched until OnClickOK.
 */
using System.Globalization;

namespace Velmo;

/// <summary>How many boosts a live may use up, and what it gives for them.</summary>
public sealed class LiveBoostConsumptionNumberSettingDialog : Common2ButtonDialog
{
    [Part] private readonly CustomSlider consumptionNumSlider = null!;
    [Part] private readonly CustomText consumptionNumText = null!;
    [Part] private readonly CustomText effectRewardAndExpValueText = null!;
    private int consumptionNumTemp;
    private int beforeBoostCount;

    public void OnValueChangedComsumptionNumSlider(float value) => UpdateComsumptionNum((int)value);

    public override void OnClickOK()
    {
        // Written only when the count differs from the one at opening.
        if (consumptionNumTemp != beforeBoostCount) ApplicationLocalSettings.Change(settings => settings.BoostConsumeCount = consumptionNumTemp);
        base.OnClickOK();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        beforeBoostCount = ApplicationLocalSettings.LoadFromStorage().BoostConsumeCount;
        consumptionNumSlider.Value = beforeBoostCount;
        // Reads the slider back, so the count held is what the slider made of the stored number.
        UpdateComsumptionNum((int)consumptionNumSlider.Value);
    }

    private void UpdateComsumptionNum(int count)
    {
        consumptionNumTemp = count;
        consumptionNumText.Content = count.ToString(CultureInfo.InvariantCulture);
        // Without an entry for this count, the rate text keeps what it showed before.
        if (MasterDataManager.Instance.GetMasterBoost(count) is { } boost) effectRewardAndExpValueText.SetWordingText("WORD_MAGNIFICATION", boost.rewardRate);
        else LogUtility.LogError("MasterBoostが見つかりません. costBoost.{0}", count);
    }
}
