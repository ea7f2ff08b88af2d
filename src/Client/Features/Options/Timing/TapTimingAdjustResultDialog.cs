using System.Globalization;

namespace Velmo;

/// <summary>Shows what was measured, and lets the player move it before it is taken.</summary>
public sealed class TapTimingAdjustResultDialog : Common2ButtonDialog
{
    private const int Most = 20;

    [Part] private readonly Text timingAdjustText = null!;
    [Part] private readonly CustomButton timingAdjustDown = null!;
    [Part] private readonly CustomButton timingAdjustUp = null!;
    [Part] private readonly CustomButton readjustButton = null!;
    private int timingAdjust;

    /// <summary>Gets the value that the player has settled on.</summary>
    public Action<int>? OnDecide { get; set; }

    public Action? OnReadjust { get; set; }

    /// <param name="timingAdjust">Sixtieths of a second.</param>
    public void Setup(int timingAdjust) => UpdateTimingAdjust(timingAdjust);

    public override void OnClickOK()
    {
        if (!IsLeaving) OnDecide?.Invoke(timingAdjust);
        base.OnClickOK();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        readjustButton.OnClick.Add(() => CallAndClose(OnReadjust));
        timingAdjustDown.OnClick.Add(() => UpdateTimingAdjust(timingAdjust - 1));
        timingAdjustUp.OnClick.Add(() => UpdateTimingAdjust(timingAdjust + 1));
    }

    private void UpdateTimingAdjust(int value)
    {
        timingAdjust = Math.Clamp(value, -Most, Most);
        timingAdjustText.Content = timingAdjust.ToString(CultureInfo.InvariantCulture);
    }
}
