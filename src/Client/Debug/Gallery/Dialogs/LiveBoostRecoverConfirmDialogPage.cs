namespace Velmo;

/// <summary>Three boosts are to come back.</summary>
public sealed class LiveBoostRecoverConfirmDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<LiveBoostRecoverConfirmDialog>()!.Setup(3);
}
