using ControlState = Velmo.InputManager.ControlState;

namespace Velmo.UI;

/// <summary>The press of one control, as the <see cref="InputManager"/> allows it: one finger on one control.</summary>
/// <param name="onEnded">Runs once for each press: the finger was lifted or has left, or something else took the press away.</param>
internal sealed class ControlPress(Action onEnded)
{
    private ControlState controlState;

    private static InputManager Manager => InputManager.Instance;

    /// <param name="absolutely">Also beside other fingers and controls.</param>
    public bool CanBegin(bool absolutely = false)
    {
        if (controlState == ControlState.Press) return false;
        controlState = ControlState.NoControl;
        return absolutely || (Manager.EnableControledTouchCount() && !Manager.ControledSelectable);
    }

    public void Begin(PointerEvent pointer)
    {
        Manager.StartControlSelectable(End);
        Manager.ControlPointerId = pointer.Id;
        controlState = ControlState.Press;
    }

    /// <summary>Lifted where it was pressed: a click may follow.</summary>
    public void Lift(PointerEvent pointer)
    {
        if (!IsHeldBy(pointer)) return;
        Manager.FinishControlSelectable();
        controlState = ControlState.ClickCheck;
    }

    public void Leave(PointerEvent pointer)
    {
        if (IsHeldBy(pointer)) Manager.FinishControlSelectable();
    }

    public bool IsClick(PointerEvent pointer) => controlState == ControlState.ClickCheck && Manager.EnableControledTouch(pointer);

    /// <summary>The control was switched off or hidden.</summary>
    public void Cancel()
    {
        if (controlState == ControlState.Press) Manager.FinishControlSelectable();
    }

    private bool IsHeldBy(PointerEvent pointer) => controlState == ControlState.Press && Manager.EnableControledTouch(pointer);

    private void End()
    {
        if (controlState != ControlState.Press) return;
        controlState = ControlState.NoControl;
        onEnded();
    }
}
