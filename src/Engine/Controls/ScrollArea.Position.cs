namespace Velmo.Engine;

public partial class ScrollArea
{
    /// <summary>A float tells thousandths of a unit apart up to here.</summary>
    private const double OriginStep = 8192;

    private ScrollPosition position;
    private ScrollPosition origin;
    private Vector2 shown;

    /// <summary>
    /// On: however far it has scrolled, the content stays near, and its children move in its place. For lists so long that a float
    /// cannot tell two pixels apart at their end. Such children are placed with <see cref="ChildPosition"/>, not by a layout.
    /// </summary>
    public bool KeepsContentNear { get; set; }

    /// <summary>The content's anchored position. Setting it moves the content at once, also beyond its ends.</summary>
    public ScrollPosition Position
    {
        get
        {
            if (Content is null) return default;
            // Other code may have moved the content by itself.
            return Content.AnchoredPosition == shown ? position : origin + Content.AnchoredPosition;
        }
        set
        {
            if (Content is null) return;
            position = value;
            if (KeepsContentNear) MoveOrigin();
            shown = (Vector2)(position - origin);
            Content.AnchoredPosition = shown;
        }
    }

    /// <summary>The anchored position of a child that stands at a place of the content.</summary>
    public Vector2 ChildPosition(double x, double y) => (Vector2)(new ScrollPosition(x, y) + origin);

    private void MoveOrigin()
    {
        ScrollPosition from = origin;
        for (int axis = 0; axis < 2; axis++)
        {
            if (Math.Abs(position[axis] - origin[axis]) <= OriginStep) continue;
            origin = origin.With(axis, Math.Round(position[axis] / OriginStep) * OriginStep);
        }

        if (origin == from) return;
        foreach (SceneObject child in Content!.SceneObject.ChildList)
            if (child.Transform is RectTransform rect) rect.AnchoredPosition = (Vector2)(rect.AnchoredPosition + (origin - from));
    }

    /// <summary>Between which positions the content covers the viewport. One that is smaller stays where its pivot holds it.</summary>
    private ScrollRange RangeOf(int axis)
    {
        RectTransform content = Content!;
        Rect view = Viewport.Rect;
        double anchor = axis == 0 ? content.LocalPosition.X : content.LocalPosition.Y;
        double length = (double)content.Size[axis] * (axis == 0 ? content.LocalScale.X : content.LocalScale.Y);
        double pivot = content.Pivot[axis], room = view.Size[axis] - length;
        double atStart = view.Min[axis] + pivot * length - (anchor - content.AnchoredPosition[axis]);
        return room >= 0
            ? new ScrollRange(atStart + room * pivot, atStart + room * pivot, view.Size[axis], Movement)
            : new ScrollRange(atStart + room, atStart, view.Size[axis], Movement);
    }

    /// <summary>Only where there is more to see, the content fades out.</summary>
    private void SpareEnds(RectMask mask)
    {
        Vector2 low = default, high = default;
        for (int axis = 0; axis < 2; axis++)
        {
            if (!(axis == 0 ? Horizontal : Vertical) || Movement == ScrollMovement.Free) continue;
            ScrollRange range = RangeOf(axis);
            double at = Position[axis], fade = mask.Fade[axis];
            low[axis] = (float)(fade - Math.Clamp(range.High - at, 0, fade));
            high[axis] = (float)(fade - Math.Clamp(at - range.Low, 0, fade));
        }

        mask.Spared = (low, high);
    }

    private float Normalized(int axis)
    {
        if (Content is null) return axis;
        ScrollRange range = RangeOf(axis);
        return range.High > range.Low ? (float)((range.High - Position[axis]) / (range.High - range.Low)) : axis;
    }

    private void SetNormalized(int axis, float value)
    {
        // The float on the way out must not move the content when it comes back.
        if (Content is null || value == Normalized(axis)) return;
        ScrollRange range = RangeOf(axis);
        Position = Position.With(axis, double.Lerp(range.High, range.Low, value));
    }
}
