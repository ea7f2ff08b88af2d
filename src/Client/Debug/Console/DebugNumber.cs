/*
 * Shows a float option on a slider that counts steps: values are divided by the step on the way in
 * and multiplied on the way out.
 */
using System.Globalization;

namespace Velmo;

/// <summary>A number between two bounds, in steps.</summary>
public sealed class DebugNumber : DebugOptionControl
{
    [Part] private readonly Slider slider = null!;
    [Part] private readonly Text valueText = null!;

    public override void ShowValue()
    {
        float value = (float)Option.Value!;
        slider.Value = value / Option.About.Step;
        valueText.Content = value.ToString("0.###", CultureInfo.InvariantCulture);
    }

    protected override void OnBind()
    {
        // The slider counts steps, so that it stands on whole ones.
        (slider.WholeNumbers, slider.Interactable) = (true, !Option.IsReadOnly);
        (slider.MinValue, slider.MaxValue) = (Option.About.Min / Option.About.Step, Option.About.Max / Option.About.Step);
        // Runs before the handler is added, so this first move cannot write to the option.
        ShowValue();
        slider.OnValueChanged.Add(steps =>
        {
            float value = MathF.Round(steps * Option.About.Step, 3);
            // A refresh may move the slider too; an equal value stops here instead of going round
            // through Write and ShowValue again.
            if (value != (float)Option.Value!) Write(value);
        });
    }
}
