/*
 * Lets the player pick a way to recover boosts and carries it out. Each click opens its own
 * confirm dialog, whose callback builds the matching API call and hands it to Recover. Recover
 * runs both kinds of call alike and, on success, shows a notice that takes Close as its callback.
 */
namespace Velmo;

/// <summary>Two ways to get boosts back: crystals, and things to drink.</summary>
public sealed class BoostRecoveryMethodSelectDialog : Common1ButtonDialog
{
    [Part] private readonly UIPartsItemThumbnail jewels = null!;
    [Part] private readonly UIPartsItemThumbnail drinks = null!;

    private static ScreenManager Manager => ScreenManager.Instance;

    public void OnClickRecoveryMethodJewel()
    {
        MasterJewelBehavior? way = MasterDataManager.Instance.GetMasterJewelBehavior(MasterJewelBehavior.BOOST_RECOVERY);
        // A null way still reaches Setup, which closes the dialog at once; way! in the callback
        // relies on that.
        Manager.Show2ButtonDialog<BoostRecoveryMethodJewelConfirmDialog>(() => Recover(new PostUserJewelBehaviorAPI(way!.id), way.jewelBehaviorTypeQuantity))
            ?.Setup(way);
    }

    public void OnClickRecoveryMethodItem()
    {
        // Declared before the call because the callback captures it: request and value are read
        // from the dialog on confirmation, when the selection is made.
        BoostRecoveryMethodItemConfirmDialog? dialog = null;
        dialog = Manager.Show2ButtonDialog<BoostRecoveryMethodItemConfirmDialog>(
            () => Recover(new PostUserBoostItemAPI(dialog!.CreateRequest()), dialog.GetSelectedItemValue()));
        dialog?.Setup();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        jewels.SetUp(new UserResource(0, UserResource.RESOURCE_TYPE_JEWEL, 0, 0));
        drinks.SetUp(new UserResource(1, UserResource.RESOURCE_TYPE_BOOST_ITEM, 0, 0));
        jewels.VisibleInnerText = drinks.VisibleInnerText = jewels.Interactable = drinks.Interactable = false;
    }

    private void Recover<TRequest>(APICaller<TRequest, SuiteUserCommonResponse> call, int recoveredBoost) where TRequest : class
    {
        APIExecutor.Instance.Execute(
            call, OnFinish, null, AfterErrorDetectionType.Ok, AfterInterruptionType.Stay, showLoadingIndicator: true, enableExecutingTap: false);

        void OnFinish(APICore<TRequest, SuiteUserCommonResponse> finished)
        {
            // Any other end state shows no notice and leaves this dialog open, so the player can
            // choose again.
            if (finished.CurrentState != APIState.SuccessComplete) return;
            Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_BOOST_RECOVERY", "", "WORD_OK", Close)
                ?.MessageBodyText!.SetWordingText("MSG_BOOST_RECOVER_COMPLETE", recoveredBoost);
            SoundManager.Instance.PlaySEOneShot("SE_UI_RECOVERY");
        }
    }
}
