using Velmo.Engine;

namespace Velmo.UI;

/// <summary>The game's slider.</summary>
public class CustomSlider : Slider
{
    private float currentValue;

    /// <summary>On: it sounds when its value rises or falls.</summary>
    public bool IsUseExtension { get; set; }

    protected override void OnCreated()
    {
        currentValue = Value;
        if (IsUseExtension) OnValueChanged.Add(Sound);
    }

    private void Sound(float value)
    {
        SoundManager.Instance.PlaySEOneShot(value >= currentValue ? "SE_UI_GAUGE_SLIDER_UP" : "SE_UI_GAUGE_SLIDER_DOWN");
        currentValue = value;
    }
}
