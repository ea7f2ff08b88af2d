/*
 * Shows a bool option on a toggle and writes only when the two differ, so that a refresh through
 * ShowValue changes nothing.
 */
namespace Velmo;

/// <summary>On or off.</summary>
public sealed class DebugSwitch : DebugOptionControl
{
    [Part] private readonly Toggle toggle = null!;

    public override void ShowValue() => toggle.IsOn = (bool)Option.Value!;

    protected override void OnBind()
    {
        toggle.Interactable = !Option.IsReadOnly;
        toggle.OnValueChanged.Add(isOn =>
        {
            if (isOn != (bool)Option.Value!) Write(isOn);
        });
    }
}
