namespace Velmo.Engine;

/// <summary>Sets sizes or places of rectangles by rule, in every frame in which something has changed that the rule looks at.</summary>
public abstract class LayoutController : Component, INeedsRect
{
    private static bool isArranging;

    private bool isChanged = true;
    private Vector2 arrangedSize;

    public RectTransform RectTransform => (RectTransform)Transform;

    internal bool NeedsRebuild => isChanged || arrangedSize != RectTransform.Size;

    /// <summary>
    /// Arranges everything under the object now, inside the call. Afterwards the layout may be switched off, and its children move freely.
    /// </summary>
    public void Rebuild() => Rebuild(SceneObject);

    /// <summary>An object's wishes, or its children, have changed: the layouts that depend on them arrange again before drawing.</summary>
    internal static void MarkChanged(SceneObject at)
    {
        if (isArranging) return;
        MarkOwn(at);
        for (SceneObject? above = at.Parent; above is not null && MarkOwn(above); above = above.Parent)
        {
        }
    }

    /// <summary>Begins at the outermost layout that depends on this one.</summary>
    internal void RebuildAll()
    {
        SceneObject top = SceneObject;
        while (top.Parent?.GetComponent<LayoutController>() is { IsActiveAndEnabled: true }) top = top.Parent;
        Rebuild(top);
    }

    /// <param name="axis">0 settles widths, then 1 the heights, which may depend on them.</param>
    private protected abstract void Arrange(int axis);

    private protected void MarkChanged() => MarkChanged(SceneObject);

    private protected override void OnActiveChanged(bool isActive)
    {
        GameLoop.Current.Interface.Layouts.SetActive(this, isActive);
        MarkChanged();
    }

    private static bool MarkOwn(SceneObject at)
    {
        bool isController = false;
        foreach (Component component in at.ComponentList)
        {
            if (component is not LayoutController controller) continue;
            controller.isChanged = true;
            isController |= controller.Enabled;
        }

        return isController;
    }

    private static void Rebuild(SceneObject top)
    {
        isArranging = true;
        try
        {
            Arrange(top, 0);
            Arrange(top, 1);
        }
        finally
        {
            isArranging = false;
        }
    }

    private static void Arrange(SceneObject at, int axis)
    {
        // The own size first, then what lies in it.
        Arrange(at.GetComponent<SizeFitter>(), axis);
        Arrange(at.GetComponent<LayoutGroup>(), axis);
        foreach (SceneObject child in at.ChildList)
            if (child.ActiveSelf) Arrange(child, axis);
    }

    private static void Arrange(LayoutController? controller, int axis)
    {
        if (controller is not { Enabled: true }) return;
        controller.Arrange(axis);
        (controller.isChanged, controller.arrangedSize) = (false, controller.RectTransform.Size);
    }
}
