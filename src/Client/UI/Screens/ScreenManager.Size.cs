namespace Velmo;

/// <summary>Knows how large the canvas is, and follows the window.</summary>
public sealed partial class ScreenManager
{
    /// <summary>What every window shows at least, in interface units.</summary>
    public static readonly Vector2 BASE_SCREEN_SIZE = new(1920, 1080);

    private Camera? mainUICamera;
    private Camera? backUICamera;
    private ScreenSize screenSize;

    public event Action<ScreenSize>? OnChangeScreenSize;

    public Canvas RootCanvas { get; private set; } = null!;

    public Camera? RenderCamera => RootCanvas.Camera;

    /// <summary>The size of the canvas in interface units.</summary>
    public Vector2 ContentSize { get; private set; }

    /// <summary>How much higher the canvas is than in a usual window: room for whatever can grow.</summary>
    public float ExtraHeight => Math.Max(0, ContentSize.Y - BASE_SCREEN_SIZE.Y);

    /// <summary>Interface units for each pixel of the window.</summary>
    public Vector2 ScreenToUIRatio { get; private set; }

    public Vector2 BaseScreenToUIRatio => ContentSize / BASE_SCREEN_SIZE;

    public float RootScale => Transform.LocalScale.X;

    public float InverseRootScale => 1 / RootScale;

    /// <summary>A pixel of the window, as a place from the middle of the canvas.</summary>
    public Vector2 ToCanvas(Vector2 pixel) => (pixel - new Vector2(Screen.Width, Screen.Height) / 2) * ScreenToUIRatio;

    public Camera? GetCamera() => mainUICamera ??= SceneObject.FindByPath("UICamera")?.GetComponent<Camera>();

    public Camera? GetBackCamera() => backUICamera ??= SceneObject.FindByPath("UICameraBack")?.GetComponent<Camera>();

    private void SetupScreenSize()
    {
        RootCanvas = this.GetComponent<Canvas>()!;
        screenSize = new ScreenSize(Screen.Width, Screen.Height);
        ForceUpdateScreenResolution();
    }

    private void WatchScreenSize()
    {
        if (Screen.Width == screenSize.Width && Screen.Height == screenSize.Height) return;
        screenSize = new ScreenSize(Screen.Width, Screen.Height);
        ForceUpdateScreenResolution();
        OnChangeScreenSize?.Invoke(screenSize);
    }

    private void ForceUpdateScreenResolution()
    {
        RootCanvas.ForceUpdate();
        ContentSize = RootCanvas.RectTransform.Size;
        ScreenToUIRatio = ContentSize / new Vector2(screenSize.Width, screenSize.Height);
    }
}
