/*
 * Searches the costumes for a locked body design that comes with a card, and shows how to obtain
 * it.
 */
namespace Velmo;

/// <summary>How to get clothes that come with a card.</summary>
public sealed class CostumeSelectReleaseConditionsDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        // Characters 1 to 26 are searched in order and the first match wins; First throws if no
        // such design is locked.
        CostumeSelectCell.ViewData locked = Enumerable.Range(1, 26).SelectMany(static id => CostumesPage.DesignsOf(id, MasterCostume3D.PART_TYPE_BODY))
            .First(static it => it.IsLock && MasterDataManager.Instance.GetMasterCardCostume3D(it.DefautCostume!.id) is not null);
        manager.Show2ButtonDialog<CostumeSelectReleaseConditionsDialog>()!.Setup(UserResource.OfCostume(locked.DefautCostume.id), locked);
    }
}
