using Velmo.Engine;

namespace Velmo;

/// <summary>
/// A button among the notes. It looks at the touches itself and counts when one begins and ends on it; keys that play lanes do not.
/// </summary>
public sealed class LiveSpriteButton : Component
{
    private const int DisableId = int.MinValue;

    private SpriteRenderer spriteRenderer = null!;
    private Action? onClick;
    private Camera? camera;
    private int touchId = DisableId;

    public void Setup(Action? onClick) => (this.onClick, touchId) = (onClick, DisableId);

    /// <summary>From now on it can be pressed, where this camera shows it.</summary>
    public void CalculateBounds(Camera camera) => this.camera = camera;

    protected override void OnCreated() => spriteRenderer = this.GetComponent<SpriteRenderer>()!;

    protected override void OnLateUpdate()
    {
        if (!camera.IsAlive()) return;
        foreach (Touch touch in Input.Touches)
        {
            if (!touch.IsPointer) continue;
            if (touch.Phase == TouchPhase.Began && touchId == DisableId && IsInside(touch.Position, camera))
            {
                touchId = touch.FingerId;
                break;
            }

            if (touch.Phase != TouchPhase.Ended || touch.FingerId != touchId) continue;
            touchId = DisableId;
            if (!IsInside(touch.Position, camera)) continue;
            onClick?.Invoke();
            break;
        }
    }

    // Worked out anew each time: the window may have changed while playing.
    private bool IsInside(Vector2 point, Camera camera)
    {
        Rect area = spriteRenderer.Area;
        Vector3 min = camera.WorldToScreen(spriteRenderer.Transform.TransformPoint(new Vector3(area.Min, 0)));
        Vector3 max = camera.WorldToScreen(spriteRenderer.Transform.TransformPoint(new Vector3(area.Max, 0)));
        return point.X >= min.X && point.X <= max.X && point.Y >= min.Y && point.Y <= max.Y;
    }
}
