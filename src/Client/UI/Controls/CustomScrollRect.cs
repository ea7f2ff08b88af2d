namespace Velmo.UI;

/// <summary>The game's scroll area: follows one finger, and none while there are two.</summary>
public class CustomScrollRect : ScrollArea
{
    /// <summary>Follows fingers whatever else touches the screen.</summary>
    public bool AbsolutelyControl { get; set; }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        if (!AbsolutelyControl && !InputManager.Instance.EnableControledTouchCount()) return;
        InputManager.Instance.ControlPointerId = pointer.Id;
        base.OnBeginDrag(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (AbsolutelyControl || InputManager.Instance.EnableControledTouch(pointer)) base.OnDrag(pointer);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        if (AbsolutelyControl || InputManager.Instance.EnableControledTouch(pointer)) base.OnEndDrag(pointer);
    }
}
