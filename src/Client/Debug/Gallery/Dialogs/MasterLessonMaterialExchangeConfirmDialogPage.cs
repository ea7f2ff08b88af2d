/*
 * Opens the exchange confirmation for one offer from master data, wrapped in the view data of a
 * shop cell.
 */
namespace Velmo;

/// <summary>The second offer costs something.</summary>
public sealed class MasterLessonMaterialExchangeConfirmDialogPage : DialogPage
{
    /// <summary>
    /// The 2 is a key of the map, not a position in a list.
    /// </summary>
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<MasterLessonMaterialExchangeConfirmDialog>()!
        .Setup(new ExchangeShopCell.ViewData(MasterDataManager.Instance.GetMasterMaterialExchangeMap()![2], null));
}
