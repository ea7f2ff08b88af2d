namespace Velmo;

/// <summary>A title that was just won.</summary>
public sealed class HonorRewardDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<HonorRewardDialog>()!.Setup(new UserResource(4, UserResource.RESOURCE_TYPE_HONOR, 1, 1));
}
