/*
 * Turns a pointer's place on the track into a share, and a share into the handle's anchors.
 * Presses and drags pass through TryFindShare to the subclass's Share setter, which clamps and
 * stores the value and calls Place. One pointer holds the control, from its press until its
 * release or until the control is disabled.
 */
namespace Velmo.Engine;

/// <summary>What sliders and scrollbars have in common: a handle that is drawn along the rectangle in which it lies.</summary>
public abstract class SlideControl : Control, IDragHandler
{
    private SlideDirection direction;
    private RectTransform? handle;
    private PointerEvent? held;
    private float grip;

    public Listeners<float> OnValueChanged { get; } = new();

    public SlideDirection Direction
    {
        get => direction;
        set
        {
            direction = value;
            Place();
        }
    }

    /// <summary>Its parent is the track.</summary>
    public RectTransform? Handle
    {
        get => handle;
        set
        {
            handle = value;
            Place();
        }
    }

    /// <summary>0 is one end of the track, 1 the other.</summary>
    private protected abstract float Share { get; set; }

    /// <summary>How much of the track the handle covers by itself.</summary>
    private protected virtual float Coverage => 0;

    private protected RectTransform Track => handle?.Parent as RectTransform ?? RectTransform;

    /// <summary>
    /// Relies on the enum's order: both horizontal directions come before the vertical ones.
    /// </summary>
    private int Axis => direction <= SlideDirection.RightToLeft ? 0 : 1;

    private bool IsReversed => direction is SlideDirection.RightToLeft or SlideDirection.TopToBottom;

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (held is not null || !IsUsable || !TryFindShare(pointer, out float share)) return;
        held = pointer;
        bool isOnHandle = handle is not null && pointer.TryPointIn(handle, out Vector2 point) && handle.Rect.Contains(point);
        // Keeps the handle from jumping under the finger: pressed at 0.55 while Share is 0.5, grip
        // is 0.05, and a drag to 0.65 sets 0.6.
        grip = isOnHandle ? share - Share : 0;
        if (!isOnHandle) Share = share;
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (held == pointer) held = null;
    }

    public virtual void OnDragPossible(PointerEvent pointer) => pointer.DragsAtOnce = true;

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (held == pointer && IsUsable && TryFindShare(pointer, out float share)) Share = share - grip;
    }

    protected override void OnDisabled() => held = null;

    private protected float LengthOfTrack => Track.Size[Axis];

    private protected void Place()
    {
        // The handle's own length is no way to go: with Coverage 0.2, a share of 0.5 spans 0.4 to
        // 0.6, and 1 ends exactly at the track's end.
        float start = Share * (1 - Coverage);
        SetSpan(handle, start, start + Coverage);
    }

    /// <summary>Anchors a part between two places of the track.</summary>
    private protected void SetSpan(RectTransform? part, float from, float to)
    {
        if (part is null) return;
        // Only the track's axis changes. Reversed, both ends are mirrored and swapped so that min
        // stays below max: 0.1 to 0.3 becomes 0.7 to 0.9.
        Vector2 min = part.AnchorMin, max = part.AnchorMax;
        (min[Axis], max[Axis]) = IsReversed ? (1 - to, 1 - from) : (from, to);
        (part.AnchorMin, part.AnchorMax) = (min, max);
    }

    private bool TryFindShare(PointerEvent pointer, out float share)
    {
        share = 0;
        float free = 1 - Coverage;
        if (free <= 0 || LengthOfTrack <= 0 || !pointer.TryPointIn(Track, out Vector2 point)) return false;
        float along = (point[Axis] - Track.Rect.Min[Axis]) / LengthOfTrack;
        // Undoes Place, taking the pointer as the handle's middle: with Coverage 0.2, 0.5 along
        // gives (0.5 − 0.1) / 0.8 = 0.5. Near the ends the result leaves 0 to 1; it stays
        // unclamped here so that grip is subtracted first.
        share = ((IsReversed ? 1 - along : along) - Coverage / 2) / free;
        return true;
    }
}
