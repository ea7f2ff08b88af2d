namespace Velmo.Engine;

/// <summary>Places the active children of its object side by side and sizes those that tell how large they want to be.</summary>
public abstract class LayoutGroup : LayoutController, ILayoutSize
{
    private Padding padding;
    private TextAlignment alignment;

    public Padding Padding { get => padding; set => Set(ref padding, value); }

    /// <summary>Where the children stand when they leave room.</summary>
    public TextAlignment Alignment { get => alignment; set => Set(ref alignment, value); }

    public float PreferredWidth => Measure(0).Preferred;

    public float PreferredHeight => Measure(1).Preferred;

    public float MinWidth => Measure(0).Min;

    public float MinHeight => Measure(1).Min;

    /// <summary>The children that take part, in their order. Valid until the next call.</summary>
    private protected List<RectTransform> Children { get; } = [];

    internal abstract LayoutSize Measure(int axis);

    private protected void CollectChildren()
    {
        Children.Clear();
        foreach (SceneObject child in SceneObject.ChildList)
        {
            if (child is not { ActiveSelf: true, Transform: RectTransform rect }) continue;
            if (child.GetComponent<LayoutElement>() is not { Enabled: true, IgnoresLayout: true }) Children.Add(rect);
        }
    }

    /// <summary>How much of the free room lies before the children: 0, a half or all.</summary>
    private protected float Before(int axis) => (axis == 0 ? (int)alignment % 3 : (int)alignment / 3) / 2f;

    /// <summary>The room inside the padding.</summary>
    private protected float Inner(int axis) => RectTransform.Size[axis] - padding.Size[axis];

    /// <summary>Gives a child its place along one axis.</summary>
    /// <param name="start">From the left or upper edge of the padding's inside.</param>
    private protected void Place(RectTransform child, int axis, float start, float size)
    {
        Vector2 wanted = child.Size, anchorMin = child.AnchorMin, anchorMax = child.AnchorMax;
        anchorMin[axis] = anchorMax[axis] = axis;
        wanted[axis] = size;
        (child.AnchorMin, child.AnchorMax, child.Size) = (anchorMin, anchorMax, wanted);

        Vector2 position = child.AnchoredPosition;
        position[axis] = axis == 0 ? padding.Left + start + size * child.Pivot.X : -(padding.Top + start + size * (1 - child.Pivot.Y));
        child.AnchoredPosition = position;
    }

    private protected void Set<T>(ref T field, T value)
    {
        field = value;
        MarkChanged();
    }
}
