/*
 * Writes the slider's value into an optional label, covers the slider while it is off and can
 * sound on each change. OnCreated binds the listeners, and reads IsUseExtension only there, so it
 * must be set before.
 */
using System.Globalization;

namespace Velmo.UI;

/// <summary>The game's slider.</summary>
public class CustomSlider : Slider
{
    [Part] private readonly Text? valueText = null;
    /// <summary>
    /// The value at the last sound, against which Sound tells a rise from a fall.
    /// </summary>
    private float currentValue;

    /// <summary>Lies over the handle while the slider is switched off.</summary>
    public Graphic? CoverImage { get; set; }

    /// <summary>What else is covered then.</summary>
    public Graphic[] OptionalCoverImages { get; set; } = [];

    public Color DisableColor { get; set; } = new(0, 0, 0, 0.5f);

    /// <summary>On: it sounds when its value rises or falls.</summary>
    public bool IsUseExtension { get; set; }

    protected override void OnCreated()
    {
        currentValue = Value;
        OnValueChanged.Add(Show);
        // Called once by hand, so that the label is right before the first change.
        Show(Value);
        if (IsUseExtension) OnValueChanged.Add(Sound);
        if (!Enabled) ControlCovers.Show(CoverImage, OptionalCoverImages, DisableColor);
    }

    protected override void OnEnabled() => ControlCovers.Hide(CoverImage, OptionalCoverImages);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ControlCovers.Show(CoverImage, OptionalCoverImages, DisableColor);
    }

    private void Show(float value)
    {
        Span<char> text = stackalloc char[16];
        // One decimal at most, and none if it is zero: 2.5 gives "2.5" and 3.04 gives "3".
        value.TryFormat(text, out int length, "0.#", CultureInfo.InvariantCulture);
        valueText?.SetContent(text[..length]);
    }

    private void Sound(float value)
    {
        // An equal value counts as a rise.
        SoundManager.Instance.PlaySEOneShot(value >= currentValue ? "SE_UI_GAUGE_SLIDER_UP" : "SE_UI_GAUGE_SLIDER_DOWN");
        currentValue = value;
    }
}
