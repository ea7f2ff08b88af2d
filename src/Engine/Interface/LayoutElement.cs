namespace Velmo.Engine;

/// <summary>Settles what a layout may do with its object. Sizes below 0 are left to the object's other components.</summary>
public sealed class LayoutElement : Component
{
    private float minWidth = -1, minHeight = -1, preferredWidth = -1, preferredHeight = -1, flexibleWidth, flexibleHeight;
    private bool ignoresLayout;

    public float MinWidth { get => minWidth; set => Set(ref minWidth, value); }

    public float MinHeight { get => minHeight; set => Set(ref minHeight, value); }

    public float PreferredWidth { get => preferredWidth; set => Set(ref preferredWidth, value); }

    public float PreferredHeight { get => preferredHeight; set => Set(ref preferredHeight, value); }

    /// <summary>Its share of the room that is left: of two with 1 and 2, the second gets twice as much.</summary>
    public float FlexibleWidth { get => flexibleWidth; set => Set(ref flexibleWidth, value); }

    public float FlexibleHeight { get => flexibleHeight; set => Set(ref flexibleHeight, value); }

    /// <summary>On: the object is placed freely, like a badge on a corner.</summary>
    public bool IgnoresLayout { get => ignoresLayout; set => Set(ref ignoresLayout, value); }

    private protected override void OnActiveChanged(bool isActive) => LayoutController.MarkChanged(SceneObject);

    private void Set<T>(ref T field, T value)
    {
        field = value;
        LayoutController.MarkChanged(SceneObject);
    }
}
