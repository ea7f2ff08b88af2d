namespace Velmo;

/// <summary>
/// Lets the camera beside it film for the screens of a stage. It may see those screens itself: they show its last picture while it takes the next.
/// </summary>
public sealed class MonitorCamera : Component
{
    private const int Width = 256, Height = 128;

    private RenderTexture next = new(Width, Height) { Samples = 4 }, last = new(Width, Height) { Samples = 4 };
    private Camera camera = null!;

    protected override void OnCreated()
    {
        camera = this.GetComponent<Camera>()!;
        camera.Target = next;
        camera.Drawn += Swap;
    }

    protected override void OnDestroyed()
    {
        camera.Drawn -= Swap;
        if (LiveMonitor.SubCameraRenderTexture == last) LiveMonitor.SubCameraRenderTexture = null;
        next.DestroyImmediate();
        last.DestroyImmediate();
    }

    private void Swap(Camera filmed)
    {
        (next, last) = (last, next);
        (filmed.Target, LiveMonitor.SubCameraRenderTexture) = (next, last);
    }
}
