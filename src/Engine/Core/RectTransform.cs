namespace Velmo.Engine;

/// <summary>
/// A rectangle placed against its parent's rectangle. The anchors are points of the parent from (0, 0) bottom left to (1, 1) top
/// right. Apart, they stretch the rectangle with the parent, and <see cref="SizeOffset"/> says how much larger it is than that span.
/// </summary>
public class RectTransform : Transform
{
    private static readonly Vector2 Middle = new(0.5f);

    private Vector2 anchorMin = Middle;
    private Vector2 anchorMax = Middle;
    private Vector2 pivot = Middle;
    private Vector2 anchoredPosition;
    private Vector2 sizeOffset = new(100);
    private Vector2 size;
    private bool isSizeStale = true;

    internal RectTransform(SceneObject owner) : base(owner)
    {
    }

    public Vector2 AnchorMin { get => anchorMin; set => SetShape(ref anchorMin, value); }

    public Vector2 AnchorMax { get => anchorMax; set => SetShape(ref anchorMax, value); }

    /// <summary>The point of the rectangle that sits at the position, and about which it turns and grows.</summary>
    public Vector2 Pivot { get => pivot; set => SetShape(ref pivot, value); }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value) return;
            anchoredPosition = value;
            MarkMoved();
        }
    }

    public Vector3 AnchoredPosition3D
    {
        get => new(anchoredPosition, localPosition.Z);
        set
        {
            LocalPosition = LocalPosition with { Z = value.Z };
            AnchoredPosition = value.AsVector2();
        }
    }

    public Vector2 SizeOffset { get => sizeOffset; set => SetShape(ref sizeOffset, value); }

    /// <summary>From the lower anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeOffset * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeOffset * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The resulting size, right at once after any change. Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get
        {
            if (!isSizeStale) return size;
            isSizeStale = false;
            size = (anchorMax - anchorMin) * ParentSize + sizeOffset;
            return size;
        }
        set => SizeOffset = value - (anchorMax - anchorMin) * ParentSize;
    }

    /// <summary>The rectangle in its own space, where the pivot is the origin.</summary>
    public Rect Rect => new(-pivot * Size, Size);

    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + anchoredPosition, localPosition.Z);
        set
        {
            if (localPosition.Z != value.Z)
            {
                localPosition.Z = value.Z;
                MarkMoved();
            }

            AnchoredPosition = value.AsVector2() - AnchorPoint;
        }
    }

    private Vector2 ParentSize => (Parent as RectTransform)?.Size ?? Vector2.Zero;

    /// <summary>Where the anchors hold the pivot, in the parent's space.</summary>
    private Vector2 AnchorPoint => Parent is RectTransform parent
        ? (anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot) * parent.Size
        : Vector2.Zero;

    /// <summary>Fills the parent, less a border.</summary>
    public void Stretch(float border = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SetOffsets(new Vector2(border), new Vector2(-border));
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeOffset = max - min;
        AnchoredPosition = min + sizeOffset * pivot;
    }

    private void SetShape(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        MarkResized();
        MarkMoved();
        LayoutController.MarkChanged(SceneObject);
    }

    private void MarkResized()
    {
        if (isSizeStale) return;
        isSizeStale = true;
        foreach (SceneObject child in SceneObject.ChildList) (child.Transform as RectTransform)?.MarkResized();
    }
}
