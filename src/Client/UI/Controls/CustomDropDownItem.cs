/*
 * Passes a click on to the option only if it is not too soon after the last one.
 */
namespace Velmo.UI;

/// <summary>An option of a <see cref="CustomDropDown"/>.</summary>
public sealed class CustomDropDownItem : DropDownItem
{
    public override void OnPointerClick(PointerEvent pointer)
    {
        if (CustomSelectableDefine.CheckPointerClickAction(this, InputManager.IntervalUseType.Use, SeType.Decide)) base.OnPointerClick(pointer);
    }
}
