using System.Globalization;
using Velmo.Engine;

namespace Velmo.UI;

/// <summary>The game's slider.</summary>
public class CustomSlider : Slider
{
    [Part] private readonly Text? valueText = null;
    private float currentValue;

    /// <summary>On: it sounds when its value rises or falls.</summary>
    public bool IsUseExtension { get; set; }

    protected override void OnCreated()
    {
        currentValue = Value;
        OnValueChanged.Add(Show);
        Show(Value);
        if (IsUseExtension) OnValueChanged.Add(Sound);
    }

    private void Show(float value)
    {
        Span<char> text = stackalloc char[16];
        value.TryFormat(text, out int length, "0.#", CultureInfo.InvariantCulture);
        valueText?.SetContent(text[..length]);
    }

    private void Sound(float value)
    {
        SoundManager.Instance.PlaySEOneShot(value >= currentValue ? "SE_UI_GAUGE_SLIDER_UP" : "SE_UI_GAUGE_SLIDER_DOWN");
        currentValue = value;
    }
}
