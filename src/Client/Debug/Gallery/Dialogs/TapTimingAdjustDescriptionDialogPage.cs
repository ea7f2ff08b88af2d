namespace Velmo;

/// <summary>Tells how to press with the beats.</summary>
public sealed class TapTimingAdjustDescriptionDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => TapTimingAdjust.Begin(static _ => { });
}
