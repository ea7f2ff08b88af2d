namespace Velmo;

/// <summary>A belt across the screen. What lies at its right comes and goes on its own.</summary>
public sealed class ScreenLayerBeltBackground : ScreenLayer
{
    [Part] private readonly RectTransform rightContentRoot = null!;

    private static Vector3 Outside => new(1.2f * ScreenManager.Instance.ContentSize.X, 0, 0);

    protected override void OnScreenStart() => CreateSlideAnimation(rightContentRoot.SceneObject, Outside, Vector3.Zero).Play(null);

    protected override void OnExitStart() => CreateSlideAnimation(rightContentRoot.SceneObject, Vector3.Zero, Outside).Play(null);
}
