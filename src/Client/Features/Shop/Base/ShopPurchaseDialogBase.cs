namespace Velmo;

/// <summary>Asks before something is bought. It answers yes when it is the player's, and stays open when that failed.</summary>
public abstract class ShopPurchaseDialogBase : Common2ButtonDialog
{
    private ShopCellViewData? offer;

    /// <summary>What a failed purchase says: whether it can be tried again at once.</summary>
    protected virtual AfterErrorDetectionType OnFailure => AfterErrorDetectionType.Ok;

    public sealed override void OnClickOK()
    {
        if (offer is not { } wanted) return;
        APIExecutor.Instance.Execute(
            new PostUserShopAPI(new UserShopRequest(wanted.ShopId, wanted.MasterShopItem.id)), OnFinishedPostUserShopAPI, null, OnFailure, AfterInterruptionType.Stay,
            showLoadingIndicator: true, enableExecutingTap: false);
    }

    protected void Offer(ShopCellViewData item, bool canPay)
    {
        offer = item;
        positiveButton.Enabled = canPay;
    }

    private void OnFinishedPostUserShopAPI(APICore<EmptyRequest, UserShopResponse> call)
    {
        if (call.CurrentState == APIState.SuccessComplete) base.OnClickOK();
    }
}
