namespace Velmo;

/// <summary>A live that stands still.</summary>
public sealed class LivePauseDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<LivePauseDialog>()!.Setup(static () => { });
}
