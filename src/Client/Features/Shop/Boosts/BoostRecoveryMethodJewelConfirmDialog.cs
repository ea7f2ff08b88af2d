/*
 * Fills a two-button dialog with the crystal price, the crystals held and the change in boosts.
 * The positive button works only if boostChange.Show reports a gain and the holdings cover the
 * price.
 */
namespace Velmo;

/// <summary>Asks before crystals become boosts.</summary>
public sealed class BoostRecoveryMethodJewelConfirmDialog : Common2ButtonDialog
{
    [Part] private readonly BoostChange boostChange = null!;
    [Part] private readonly CustomText amount = null!;
    [Part] private readonly CustomText useAmount = null!;

    public void Setup(MasterJewelBehavior? master)
    {
        if (master is null)
        {
            Close();
            return;
        }

        // A missing link in the user data counts as zero held, so a positive price then disables
        // the button.
        int held = UserDataManager.Instance.information?.userGamedata?.chargedCurrency?.Total ?? 0;
        bool isGain = boostChange.Show(master.jewelBehaviorTypeQuantity);
        positiveButton.Enabled = isGain && held >= master.amount;
        useAmount.Content = $"{master.amount:N0}";
        amount.Content = $"{held:N0}";
        MessageBodyText!.SetWordingText("MSG_BOOST_RECOVER_METHOD_JEWEL_CONFIRM", master.jewelBehaviorTypeQuantity);
    }
}
