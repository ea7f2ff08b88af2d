namespace Velmo;

/// <summary>Asks before something is bought. It answers yes when it is the player's, and stays open when that failed.</summary>
public abstract class ShopPurchaseDialogBase : Common2ButtonDialog
{
    private ShopCellViewData? offer;

    /// <summary>What a failed purchase says: whether it can be tried again at once.</summary>
    protected virtual AfterErrorDetectionType OnFailure => AfterErrorDetectionType.Ok;

    /// <summary>The player has it already, and gets its next level.</summary>
    protected virtual bool IsUpgrade => false;

    public sealed override void OnClickOK()
    {
        if (offer is not { } wanted) return;
        var request = new UserShopRequest(wanted.ShopId, wanted.MasterShopItem.id);
        APICaller<EmptyRequest, UserShopResponse> call = IsUpgrade ? new PutUserShopAPI(request) : new PostUserShopAPI(request);
        APIExecutor.Instance.Execute(
            call, OnFinishedUserShopAPI, null, OnFailure, AfterInterruptionType.Stay,
            showLoadingIndicator: true, enableExecutingTap: false);
    }

    protected void Offer(ShopCellViewData item, bool canPay)
    {
        offer = item;
        positiveButton.Enabled = canPay;
    }

    /// <summary>It is the player's now, and the dialog still stands.</summary>
    protected virtual void OnBought() { }

    private void OnFinishedUserShopAPI(APICore<EmptyRequest, UserShopResponse> call)
    {
        if (call.CurrentState != APIState.SuccessComplete) return;
        OnBought();
        base.OnClickOK();
    }
}
