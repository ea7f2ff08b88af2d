namespace Velmo;

/// <summary>A costume that came with a card.</summary>
public sealed class GetCostumeDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<GetCostumeDialog>()!.SetUp([UserResource.OfCostume(101)]);
}
