namespace Velmo.Engine;

/// <summary>
/// Moves a content behind the rectangle in which it lies: by drag, by glide, by wheel or by scrollbar. Switched off, it leaves drags to
/// what lies around it.
/// </summary>
public partial class ScrollArea : Component
{
    private ScrollPosition told;

    /// <summary>Told once a frame in which the content has moved, before drawing.</summary>
    public Listeners<Vector2> OnValueChanged { get; } = new();

    public RectTransform? Content { get; set; }

    /// <summary>The rectangle in which the content lies.</summary>
    public RectTransform Viewport => Content?.Parent as RectTransform ?? RectTransform;

    public RectTransform RectTransform => (RectTransform)Transform;

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    public ScrollMovement Movement { get; set; }

    /// <summary>Off: the content stops where the finger lets go.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>The share of its speed that a gliding content has left after a second.</summary>
    public float SpeedLeft { get; set; } = 0.135f;

    /// <summary>Seconds after which an elastic content is about back from beyond its end.</summary>
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>Units for each line that the wheel turns.</summary>
    public float WheelStep { get; set; } = 120;

    public Scrollbar? HorizontalScrollbar { get; set; }

    public Scrollbar? VerticalScrollbar { get; set; }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>0 is the left and lower end of the content, 1 the right and upper end.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(Normalized(0), Normalized(1));
        set
        {
            SetNormalized(0, value.X);
            SetNormalized(1, value.Y);
        }
    }

    protected override void OnLateUpdate()
    {
        if (!Content.IsAlive()) return;
        TakeBar(HorizontalScrollbar, 0);
        TakeBar(VerticalScrollbar, 1);
        if (held is not null) Trace(held);
        else Move(Math.Clamp(Time.RealtimeSinceStartup - releaseTime, 0, Time.UnscaledDeltaTime)); // The glide began between two frames.
        ShowBar(HorizontalScrollbar, 0);
        ShowBar(VerticalScrollbar, 1);

        if (Viewport.SceneObject.GetComponent<RectMask>() is { } mask && mask.Fade != Vector2.Zero) SpareEnds(mask);
        ScrollPosition now = Position;
        if (now == told) return;
        told = now;
        OnValueChanged.Invoke(NormalizedPosition);
    }
}
