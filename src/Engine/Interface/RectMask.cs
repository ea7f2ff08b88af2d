namespace Velmo.Engine;

/// <summary>Cuts everything under its object, drawing and touches, to the object's rectangle. It costs no draw call.</summary>
public sealed class RectMask : Component, INeedsRect
{
    private Vector2 fade;

    /// <summary>Widths inside the edges over which the contents fade out: at left and right, at top and bottom.</summary>
    public Vector2 Fade
    {
        get => fade;
        set
        {
            if (fade == value) return;
            fade = value;
            Canvas.MarkAroundAndWithin(SceneObject);
        }
    }

    internal ClipArea Area => new(((RectTransform)Transform).Rect, Transform.WorldToLocal, fade);

    private protected override void OnActiveChanged(bool isActive) => Canvas.MarkAroundAndWithin(SceneObject);
}
