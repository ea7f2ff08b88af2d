namespace Velmo;

/// <summary>A layer of a town's picture that slides along with the camera, so that it seems to be farther away or nearer.</summary>
public sealed class PanoramaAreaMultiScroller : Component
{
    private ScrollCameraBase? targetCamera;

    /// <summary>How far it goes against the camera's way: −1 moves with it like the sky, 0 stands still, above it hurries by.</summary>
    public float ScrollValue { get; set; }

    public void Setup(ScrollCameraBase camera)
    {
        targetCamera = camera;
        Follow();
    }

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        if (targetCamera.IsAlive()) Transform.LocalPosition = new Vector3(-targetCamera.Position.X * ScrollValue, 0, 0);
    }
}
