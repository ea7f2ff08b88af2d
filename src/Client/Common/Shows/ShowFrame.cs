namespace Velmo;

/// <summary>A canvas in a show that is as wide as its camera's picture, so that texts hold on to the edges.</summary>
public sealed class ShowFrame : Component
{
    private const float High = 1080;

    private Camera? camera;

    protected override void OnCreated() => camera = Transform.Parent?.SceneObject.GetComponentInChildren<Camera>(includeInactive: true);

    protected override void OnLateUpdate()
    {
        if (camera is not null) ((RectTransform)Transform).Size = new Vector2(High * camera.Aspect, High);
    }
}
