namespace Velmo;

/// <summary>The measure of a hand that is a little early.</summary>
public sealed class TapTimingAdjustResultDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<TapTimingAdjustResultDialog>()!.Setup(3);
}
