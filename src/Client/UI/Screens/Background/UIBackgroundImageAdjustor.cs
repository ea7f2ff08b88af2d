namespace Velmo;

/// <summary>Gives a background picture the size that it was drawn for, and more where the canvas is wider.</summary>
public sealed class UIBackgroundImageAdjustor : Component
{
    public static readonly Vector2 BASE_SIZE = new(2338, 1440);

    private ScreenManager? manager;

    public Vector2 BaseSize { get; set; } = BASE_SIZE;

    /// <summary>Also more where the canvas is higher.</summary>
    public bool CoversHeight { get; set; }

    protected override void OnEnabled()
    {
        manager = ScreenManager.Instance;
        manager.OnChangeScreenSize += Adjust;
        Adjust(default);
    }

    protected override void OnDisabled()
    {
        if (manager is not null) manager.OnChangeScreenSize -= Adjust;
    }

    private void Adjust(ScreenSize size)
    {
        if (Transform is RectTransform rt) rt.Size = BaseSize;
        Vector2 needed = manager!.ContentSize / BaseSize;
        Transform.LocalScale = new Vector3(MathF.Max(1, CoversHeight ? MathF.Max(needed.X, needed.Y) : needed.X));
    }
}
