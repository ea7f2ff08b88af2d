namespace Velmo;

/// <summary>A card came in exchange: the largest thing that can.</summary>
public sealed class MaterialExchangeResultDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<MaterialExchangeResultDialog>()!.Setup(new MasterResourceBox
    {
        resourceBoxType = MasterResourceBox.VIEW_TYPE_EXPAND,
        details = [new ResourceBoxDetail { resourceType = UserResource.RESOURCE_TYPE_CARD, resourceId = 16, resourceLevel = 1, resourceQuantity = 1 }],
    });
}
