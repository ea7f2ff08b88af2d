/*
 * Keeps a ticked state in step with an optional mark and an optional toggle. Only OnValueChanged
 * calls OnCheckValueChanged; the setter of Check does not call it itself.
 */
namespace Velmo.UI;

/// <summary>A box that can be ticked.</summary>
public sealed class UIPartsCheckBox : Component
{
    private bool check;

    public SceneObject? CheckObj { get; set; }

    public CustomToggle? Toggle { get; set; }

    public Action<bool>? OnCheckValueChanged { get; set; }

    public bool Check
    {
        get => check;
        set
        {
            check = value;
            CheckObj?.SetActive(value);
            if (Toggle is not null) Toggle.IsOn = value;
        }
    }

    /// <summary>To be bound to the toggle.</summary>
    public void OnValueChanged(bool isOn)
    {
        // Set before the callback, so a listener that reads Check finds the new state.
        Check = isOn;
        OnCheckValueChanged?.Invoke(isOn);
    }

    /// <summary>
    /// A toggle assigned beforehand wins over the one on this object.
    /// </summary>
    protected override void OnCreated() => Toggle ??= this.GetComponent<CustomToggle>();
}
