namespace Velmo;

/// <summary>A button to press with the beats.</summary>
public sealed class TapTimingAdjustExecuteDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<TapTimingAdjustExecuteDialog>();
}
