namespace Velmo;

/// <summary>A picture on the note field that can be pressed. The touch has to begin and end on it.</summary>
public sealed class LiveSpriteButton : Component
{
    /// <summary>In place of a finger: nothing is held.</summary>
    public const int DisableId = int.MinValue;

    [Part] private readonly SpriteRenderer spriteRenderer = null!;
    private Action? onClick;
    private Camera? camera;
    private int touchId = DisableId;

    public void Setup(Action? onClick) => (this.onClick, touchId) = (onClick, DisableId);

    /// <summary>From now on it can be pressed where this camera shows it, also when the window changes.</summary>
    public void CalculateBounds(Camera camera) => this.camera = camera;

    protected override void OnLateUpdate()
    {
        if (!camera.IsAlive()) return;
        foreach (Touch touch in Input.Touches)
        {
            if (touch.Phase == TouchPhase.Began && touchId == DisableId && Contains(touch.Position))
            {
                touchId = touch.FingerId;
                return;
            }

            if (touch.Phase != TouchPhase.Ended || touch.FingerId != touchId) continue;
            touchId = DisableId;
            if (!Contains(touch.Position)) continue;
            onClick?.Invoke();
            return;
        }
    }

    private bool Contains(Vector2 pixel)
    {
        Rect area = spriteRenderer.Area;
        Vector3 low = ToScreen(area.Min), high = ToScreen(area.Max);
        return low.X <= pixel.X && pixel.X <= high.X && low.Y <= pixel.Y && pixel.Y <= high.Y;
    }

    private Vector3 ToScreen(Vector2 corner) =>
        camera!.WorldToScreen(Vector3.Transform(new Vector3(corner, 0), spriteRenderer.Transform.LocalToWorld));
}
