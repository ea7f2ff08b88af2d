/*
 * Lets a click reach the list only if the shared interval check accepts it, and sounds again when
 * the chosen value changes.
 */
namespace Velmo.UI;

/// <summary>The game's choice from a list that opens.</summary>
public sealed class CustomDropDown : DropDown
{
    public override void OnPointerClick(PointerEvent pointer)
    {
        if (CustomSelectableDefine.CheckPointerClickAction(this, InputManager.IntervalUseType.Use, SeType.Decide)) base.OnPointerClick(pointer);
    }

    protected override void OnCreated() => OnValueChanged.Add(static _ => SoundManager.Instance.PlaySEOneShot("SE_DECIDE1"));
}
