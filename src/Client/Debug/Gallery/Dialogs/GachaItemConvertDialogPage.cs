namespace Velmo;

/// <summary>What is left of a draw that is over.</summary>
public sealed class GachaItemConvertDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<GachaItemConvertDialog>()!.Setup(new UserConvertedGachaCeilItem
    {
        gachaCeilItemId = 1, beforeQuantity = 42,
        convertedUserResources = [new UserResource(MasterMaterial.HEART_PIECE, UserResource.RESOURCE_TYPE_MATERIAL, 0, 42)],
    });
}
