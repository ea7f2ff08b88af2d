namespace Velmo;

/// <summary>The price of going on with a live that was lost.</summary>
public sealed class LiveContinueDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<LiveContinueDialog>()!.Setup(LivePlayMode.Free);
}
