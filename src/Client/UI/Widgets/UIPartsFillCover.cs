namespace Velmo.UI;

/// <summary>Covers all of the canvas with one colour, whatever the window's shape.</summary>
public sealed class UIPartsFillCover : Component
{
    /// <summary>Reaches beyond the edges, so that no gap shows while something shakes.</summary>
    private const float Oversize = 1.1f;

    [Part] private readonly ColorFader fader = null!;
    [Part] private readonly CustomImage fillImage = null!;
    private ScreenManager? manager;

    public ColorFader Fader => fader;

    public Color FillColor
    {
        get => fader.CurrentColor;
        set => fader.Set(value);
    }

    /// <summary>Whether it catches touches.</summary>
    public bool EnableClick
    {
        get => fillImage.IsHitTarget;
        set => fillImage.IsHitTarget = value;
    }

    protected override void OnCreated()
    {
        if (!ScreenManager.ExistsInstance) return;
        manager = ScreenManager.Instance;
        manager.OnChangeScreenSize += Fit;
        Fit(default);
    }

    protected override void OnDestroyed()
    {
        if (manager is not null) manager.OnChangeScreenSize -= Fit;
    }

    private void Fit(ScreenSize size) => fillImage.RectTransform.Size = manager!.ContentSize * Oversize;
}
