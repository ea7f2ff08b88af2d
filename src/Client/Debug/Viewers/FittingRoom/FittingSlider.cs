/*
 * Puts a caption with the current number beside a slider and passes each change on to its
 * listeners. Value goes straight to the slider, so there is no second copy to keep in step.
 */
using System.Globalization;

namespace Velmo;

/// <summary>A slider that says in words what it does, and how much.</summary>
public sealed class FittingSlider : Component
{
    [Part] private readonly Text captionText = null!;
    [Part] private readonly CustomSlider slider = null!;

    public string Caption { get; set; } = "";

    public float Value { get => slider.Value; set => slider.Value = value; }

    public Listeners<float> OnChanged { get; } = new();

    protected override void OnCreated()
    {
        slider.OnValueChanged.Add(Tell);
        // Called once by hand, so that the caption is there before the slider is first moved.
        Tell(slider.Value);
    }

    private void Tell(float value)
    {
        // At most two decimals, with a point in every language: 45 stays "45", 12.5 stays "12.5".
        captionText.Content = string.Create(CultureInfo.InvariantCulture, $"{Caption}{value:0.##}");
        OnChanged.Invoke(value);
    }
}
