namespace Velmo;

/// <summary>A ring of light where one has tapped on the ground.</summary>
public sealed class TapRing : Component
{
    private const float Time = 0.5f;

    [Part] private readonly Ellipse ring = null!;

    protected override void OnEnabled()
    {
        ring.Transform.LocalScale = Vector3.One * 0.3f;
        ring.RectTransform.ScaleTo(1, Time).With(Ease.OutCubic);
        ring.FadeTo(0, Time).With(Ease.InCubic).OnFinish(SceneObject.Destroy);
    }
}
