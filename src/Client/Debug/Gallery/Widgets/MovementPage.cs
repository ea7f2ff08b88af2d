using Velmo.Engine;
using Velmo.UI;

namespace Velmo;

/// <summary>What moves by itself and what follows a finger.</summary>
public sealed class MovementPage : GalleryPage
{
    [Part] private readonly EventSystemGestureListener touch = null!;
    [Part] private readonly CustomText gesture = null!;
    [Part] private readonly FixedFloatingJoystick stick = null!;
    [Part] private readonly RectTransform ball = null!;
    [Part] private readonly JumpButton jump = null!;
    [Part] private readonly Text height = null!;
    [Part] private readonly JumpTimeImageView jumpTime = null!;
    private Vector2 center;

    protected override void OnFirstFrame()
    {
        center = ball.AnchoredPosition;
        touch.OnSingleDrag.Add(_ => gesture.Content = "drag");
        touch.OnPinchScale.Add(_ => gesture.Content = "pinch");
        touch.OnFlick.Add(_ => gesture.Content = "flick");
        jump.OnClickJumpButton.Add(strength => height.Content = $"{strength * 100:0}%");
        Motion.Call(0.1f, Open).On(SceneObject);
    }

    protected override void OnUpdate() => ball.AnchoredPosition = center + stick.Direction * 80;

    private void Open()
    {
        jump.OpenButton();
        jumpTime.Open();
    }
}
