namespace Velmo;

/// <summary>What is right before the viewer keeps to an edge of the window. It was painted for a look of 1080 units around the height of 540.</summary>
public sealed class AreaForeground : Component
{
    private const float Half = 540;

    private ScrollCameraBase? targetCamera;

    public AreaEdge Edge { get; set; }

    public void Setup(ScrollCameraBase camera) => targetCamera = camera;

    protected override void OnLateUpdate()
    {
        if (!targetCamera.IsAlive()) return;
        float lower = targetCamera.OrthoSize * ScreenManager.Instance.ContentSize.Y / 2 - Half;
        Transform.LocalPosition = new Vector3(0, Half - targetCamera.Position.Y + (Edge == AreaEdge.Top ? lower : -lower), 0);
    }
}
