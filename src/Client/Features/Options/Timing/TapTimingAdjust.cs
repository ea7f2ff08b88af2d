namespace Velmo;

/// <summary>Leads through the dialogs that find out by how much a hand is early or late.</summary>
public static class TapTimingAdjust
{
    private static ScreenManager Screens => ScreenManager.Instance;

    /// <param name="onDecide">Gets sixtieths of a second, for <see cref="LiveSettingData.TimingAdjustData"/>.</param>
    public static void Begin(Action<int> onDecide) => Screens.Show2ButtonDialog<TapTimingAdjustDescriptionDialog>(
        () => Measure(onDecide), null);

    private static void Measure(Action<int> onDecide)
    {
        if (Screens.Show1ButtonDialog<TapTimingAdjustExecuteDialog>() is { } dialog)
            dialog.OnFinish = measure => ShowResult(measure, onDecide);
    }

    private static void ShowResult(int measure, Action<int> onDecide)
    {
        var dialog = Screens.Show2ButtonDialog<TapTimingAdjustResultDialog>();
        if (dialog is null) return;
        (dialog.OnDecide, dialog.OnReadjust) = (onDecide, () => Measure(onDecide));
        dialog.Setup(measure);
    }
}
