/*
 * Leads from a tapped cell through the confirm dialog to the exchange request, and on success to
 * the result and then the costumes won. The offer is passed along in the closures, so a change of
 * tab meanwhile does not alter what is bought.
 */
namespace Velmo;

/// <summary>From a tap on a card to the card.</summary>
public sealed partial class ScreenLayerGachaItemExchange
{
    private void OnClickCell(GachaItemExchangeCell cell)
    {
        MasterGachaCeilExchange offer = cell.Data!.MasterGachaCeilExchange;
        Manager.Show2ButtonDialog<GachaItemExchangeConfirmDialog>(() => Exchange(offer))?.Setup(offer).Forget();
    }

    private void Exchange(MasterGachaCeilExchange offer) => APIExecutor.Instance.Execute(
        new PutUserGachaCeilExchangeAPI(new UserGachaCeilExchangeRequest { gachaCeilExchangeIds = [offer.id] }), call =>
        {
            if (call.CurrentState != APIState.SuccessComplete) return;
            UserResource[] obtained = call.Response!.obtainUserResources ?? [];
            // The costumes wait for this dialog's callback, while the list behind it is redrawn
            // right away.
            Manager.Show1ButtonDialog<MaterialExchangeResultDialog>(() => ShowCostumes(obtained))
                ?.Setup(Master.GetMasterResourceBox(MasterResourceBox.PURPOSE_GACHA_CEIL_EXCHANGE, offer.resourceBoxId));
            ShowExchange();
        }, errorDialogType: AfterErrorDetectionType.Ok);

    private static void ShowCostumes(UserResource[] obtained)
    {
        ChainDialogPlayer chain = Manager.CreateChainDialogPlayer();
        // One dialog is chained per costume: two costumes and a material give two dialogs.
        foreach (UserResource costume in obtained.Where(static it => it.resourceType == UserResource.RESOURCE_TYPE_COSTUME))
            chain.Chain1ButtonDialog<GetCostumeDialog>()?.SetUp([costume]);
        chain.Play(null, null);
    }
}
