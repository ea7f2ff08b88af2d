namespace Velmo.UI;

/// <summary>A key that clicks the button on which it lies, wherever a finger could touch that.</summary>
public sealed class ButtonKey : Component
{
    private CustomButton button = null!;

    public Key Key { get; set; } = Key.Enter;

    /// <summary>Escape clicks it as well: there is no other way out.</summary>
    public bool IsWayBack { get; set; }

    public static bool CanTouch(Control control) => control.IsUsable && Canvas.PlaceOf(control.RectTransform) is { } place && IsInFront(control, place);

    /// <summary>Not where a dialog, a calendar or anything else lies over it, nor beside the window, where hidden things wait.</summary>
    /// <param name="place">Its middle, in pixels.</param>
    public static bool IsInFront(Component part, Vector2 place) =>
        place.X >= 0 && place.Y >= 0 && place.X < Screen.Width && place.Y < Screen.Height
        && GameLoop.Current.PointerEvents.TryHit(place, out PointerHit hit) && hit.Object.IsWithin(part.SceneObject);

    protected override void OnCreated() => button = this.GetComponent<CustomButton>()!;

    protected override void OnUpdate()
    {
        if (!Input.WentDown(Key) && !(IsWayBack && Input.WentDown(Key.Escape))) return;
        if (!CanTouch(button)) return;
        if (CustomSelectableDefine.CheckPointerClickAction(button, button.Interval, button.SE)) button.OnClick.Invoke();
    }
}
