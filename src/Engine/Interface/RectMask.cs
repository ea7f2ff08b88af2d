namespace Velmo.Engine;

/// <summary>Cuts everything under its object, drawing and touches, to the object's rectangle. It costs no draw call.</summary>
public sealed class RectMask : Component, INeedsRect
{
    private Vector2 fade;
    private (Vector2 Low, Vector2 High) spared;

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

    /// <summary>How much of the fade lies outside the edges, at left and bottom, and at right and top: where contents end, nothing fades.</summary>
    internal (Vector2 Low, Vector2 High) Spared
    {
        get => spared;
        set
        {
            if (spared == value) return;
            spared = value;
            Canvas.MarkAroundAndWithin(SceneObject);
        }
    }

    internal ClipArea Area
    {
        get
        {
            Rect rect = ((RectTransform)Transform).Rect;
            return new(Rect.FromCorners(rect.Min - spared.Low, rect.Max + spared.High), Transform.WorldToLocal, fade);
        }
    }

    private protected override void OnActiveChanged(bool isActive) => Canvas.MarkAroundAndWithin(SceneObject);
}
