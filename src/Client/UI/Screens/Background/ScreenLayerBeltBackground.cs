namespace Velmo;

/// <summary>A belt across the screen. What lies at its right comes and goes on its own.</summary>
public sealed class ScreenLayerBeltBackground : ScreenLayer
{
    [Part] private readonly RectTransform rightContentRoot = null!;

    protected override void OnScreenStart() => SlideIn(rightContentRoot);

    protected override void OnExitStart() => SlideOut(rightContentRoot);
}
