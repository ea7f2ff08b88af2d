/*
 * Shows the boost count before and after a recovery, such as 3 and 5 for a recoverValue of 2, once
 * the opener calls Setup.
 */
namespace Velmo;

/// <summary>Asks once more before boosts come back.</summary>
public sealed class LiveBoostRecoverConfirmDialog : Common2ButtonDialog
{
    [Part] private readonly UIPartsNumberChanger liveBoostNumberChanger = null!;

    public void Setup(int recoverValue)
    {
        int boost = UserDataManager.Instance.CurrentBoost;
        liveBoostNumberChanger.SetUp(boost, boost + recoverValue);
        MessageBodyText!.SetWordingText("MSG_LIVE_BOOST_RECOVER_CONFIRMATION", recoverValue);
    }
}
