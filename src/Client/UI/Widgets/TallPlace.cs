namespace Velmo.UI;

/// <summary>Has another place and size in a window that is higher than usual, and lies between both on the way there.</summary>
public sealed class TallPlace : Component
{
    /// <summary>By which a 4 : 3 window is higher.</summary>
    private const float FullHeight = 360;

    private Vector2 usualPosition;
    private Vector3 usualScale;
    private ScreenManager? manager;

    public Vector2 TallPosition { get; set; }

    public float TallScale { get; set; } = 1;

    protected override void OnCreated()
    {
        if (!ScreenManager.ExistsInstance) return;
        (usualPosition, usualScale) = (((RectTransform)Transform).AnchoredPosition, Transform.LocalScale);
        manager = ScreenManager.Instance;
        manager.OnChangeScreenSize += Place;
        Place(default);
    }

    protected override void OnDestroyed()
    {
        if (manager is not null) manager.OnChangeScreenSize -= Place;
    }

    private void Place(ScreenSize size)
    {
        float tall = Math.Min(1, manager!.ExtraHeight / FullHeight);
        ((RectTransform)Transform).AnchoredPosition = Vector2.Lerp(usualPosition, TallPosition, tall);
        Transform.LocalScale = usualScale * float.Lerp(1, TallScale, tall);
    }
}
