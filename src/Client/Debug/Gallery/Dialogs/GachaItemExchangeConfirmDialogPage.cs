namespace Velmo;

/// <summary>The first card that the player's ceiling items buy.</summary>
public sealed class GachaItemExchangeConfirmDialogPage : GachaDialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<GachaItemExchangeConfirmDialog>()!
        .Setup(MasterDataManager.Instance.GetMasterGachaCeilExchangeSummaryMap()!.Values.First().gachaCeilExchanges![0]).Forget();
}
