namespace Velmo;

/// <summary>A costume that came with a card.</summary>
public sealed class GetCostumeDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<GetCostumeDialog>()!.SetUp([new UserResource(101, UserResource.RESOURCE_TYPE_COSTUME, 1, 1)]);
}
